namespace LudoMivel.Operator;

/// <summary>What the academy gives away. Amounts are in the player's own currency.</summary>
public sealed record AcademyRules
{
    public int Games { get; init; } = 50;
    public decimal Reward { get; init; } = 1;

    /// <summary>On a graduate's first deposit of at least <see cref="BonusFrom"/>.</summary>
    public int BonusPercent { get; init; } = 20;
    public decimal BonusFrom { get; init; } = 100;
    public decimal BonusUpTo { get; init; } = 1000;
}
