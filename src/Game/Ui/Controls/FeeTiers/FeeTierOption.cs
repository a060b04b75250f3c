namespace LudoMivel.Game;

/// <summary>One entry fee to choose; without a label its amount is shown.</summary>
public sealed record FeeTierOption(
    int Amount, string? Label = null, string? PrizeLabel = null, bool IsHot = false, bool IsDefault = false);
