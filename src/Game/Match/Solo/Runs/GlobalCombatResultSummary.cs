namespace LudoMivel.Game;

/// <summary>The player's standing in Global Combat.</summary>
public sealed record GlobalCombatResultSummary : SoloResultSummary;
