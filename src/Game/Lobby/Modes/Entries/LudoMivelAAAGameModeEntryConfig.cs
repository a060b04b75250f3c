namespace LudoMivel.Game;

/// <summary>The Classic entries of one load, cheapest first.</summary>
/// <param name="Message">Why there are none; empty when there are some.</param>
public sealed record LudoMivelAAAGameModeEntryConfig(
    IReadOnlyList<MatchTemplateEntry> DuelTemplates, IReadOnlyList<MatchTemplateEntry> ArenaTemplates,
    int[] DuelFees, int[] ArenaFees, float PlatformFeePercent, float ArenaFirstPercent, float ArenaSecondPercent,
    int DuelMatchTimeSeconds, int DuelTurnTimeSeconds, int ArenaMatchTimeSeconds, int ArenaTurnTimeSeconds,
    string Message)
{
    /// <summary>The backend gave none, and may do so later.</summary>
    public bool IsUnanswered { get; init; }

    public bool HasTemplates => DuelTemplates.Count + ArenaTemplates.Count > 0;

    public static LudoMivelAAAGameModeEntryConfig Empty(string? message) =>
        new([], [], [], [], 0, 65, 35, 0, 0, 0, 0, message ?? "");
}
