namespace LudoMivel.Game;

/// <summary>One line of the summary.</summary>
public readonly record struct LudoMivelAAAResultSummaryRow(string Label, string Value, bool HighlightGold = false);
