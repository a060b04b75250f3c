namespace LudoMivel.Game;

/// <summary>Runs a Global Combat run on the board.</summary>
public sealed class GlobalCombatGameplayController() : SoloRunController(SoloContest.GlobalCombat);
