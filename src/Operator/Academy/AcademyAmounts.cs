namespace LudoMivel.Operator;

/// <summary>In one currency: what a win pays, and from and up to what deposit the bonus counts.</summary>
public sealed record AcademyAmounts(decimal Reward, decimal BonusFrom, decimal BonusUpTo);
