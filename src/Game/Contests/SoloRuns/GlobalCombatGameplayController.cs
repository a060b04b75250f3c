using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>Runs a Global Combat run on the board.</summary>
public sealed class GlobalCombatGameplayController : Component;
