namespace LudoMivel.Game;

/// <summary>Runs a Local Cup run on the board.</summary>
public sealed class LocalCupSoloGameplayController() : SoloRunController(SoloContest.LocalCup);
