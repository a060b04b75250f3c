using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>What the academy gives away.</summary>
public sealed record AcademyRules
{
    public int Games { get; init; } = 50;

    /// <summary>On a graduate's first deposit that is large enough.</summary>
    public int BonusPercent { get; init; } = 20;

    /// <summary>Of about the same worth in each currency, since a reward can be withdrawn.</summary>
    public IReadOnlyDictionary<string, AcademyAmounts> Amounts { get; init; } = new Dictionary<string, AcademyAmounts>
    {
        ["GMD"] = new(Reward: 1, BonusFrom: 100, BonusUpTo: 1000),
        ["NGN"] = new(Reward: 20, BonusFrom: 2000, BonusUpTo: 20_000),
        ["USD"] = new(Reward: 0.02m, BonusFrom: 5, BonusUpTo: 20),
    };

    public DepositBonus BonusIn(string currency) =>
        new(BonusPercent, Amounts[currency].BonusFrom, Amounts[currency].BonusUpTo);
}
