namespace LudoMivel.Game;

/// <summary>A list of entry fees that several selectors can share.</summary>
public sealed record FeeTierData(params FeeTierOption?[] Tiers);
