namespace LudoMivel.Game;

/// <summary>Judges the texts in which a prize is named.</summary>
static class CashLabels
{
    /// <summary>Blank, a dash or nothing to win: a placeholder, and no amount to keep.</summary>
    public static bool IsMissing(string? label) => (label?.Trim() ?? "") is "" or "-" or "—" or "0" or "0.00";
}
