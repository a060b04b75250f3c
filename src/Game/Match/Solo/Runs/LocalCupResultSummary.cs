namespace LudoMivel.Game;

/// <summary>The player's standing in a Local Cup.</summary>
public sealed record LocalCupResultSummary : SoloResultSummary;
