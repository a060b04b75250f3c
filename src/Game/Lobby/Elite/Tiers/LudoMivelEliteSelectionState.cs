namespace LudoMivel.Game;

/// <summary>The Elite tier that the player last committed to, for as long as the app runs.</summary>
public static class LudoMivelEliteSelectionState
{
    static readonly PerRun<(string Mode, float Amount, int Id, long At)> Last = new(() => ("duel", 1, 0, 0));

    public static string ModeKey => Last.Value.Mode;
    public static float EntryEquivalent => Last.Value.Amount;
    public static int EliteEntryFeeId => Last.Value.Id;

    /// <summary>Offered: when that was.</summary>
    public static long SelectedAtUnix => Last.Value.At;

    public static bool HasActiveSelection => EliteEntryFeeId > 0;

    public static void Set(string? modeKey, float entryEquivalent, int eliteEntryFeeId) =>
        Last.Value = (KeyOf(modeKey), Math.Max(0.01f, entryEquivalent), Math.Max(0, eliteEntryFeeId),
            new DateTimeOffset(App.Clock.UtcNow, TimeSpan.Zero).ToUnixTimeSeconds());

    public static bool Matches(string? modeKey, int entryFeeId, int templateId, int entryAmount) =>
        HasActiveSelection && KeyOf(modeKey).Word() == ModeKey.Word()
        && (entryFeeId == EliteEntryFeeId || templateId == EliteEntryFeeId
            || MathF.Round(EntryEquivalent) == Math.Max(0, entryAmount));

    static string KeyOf(string? modeKey) => modeKey.IsBlank() ? "duel" : modeKey!.Trim();
}
