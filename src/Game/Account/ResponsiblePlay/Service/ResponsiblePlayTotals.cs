namespace LudoMivel.Game;

/// <summary>Whole amounts of today, this week and this month.</summary>
public readonly record struct ResponsiblePlayTotals(int Daily, int Weekly, int Monthly);
