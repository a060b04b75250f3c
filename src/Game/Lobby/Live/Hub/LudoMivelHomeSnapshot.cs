/*
 * Holds the lobby's figures as text ready to be shown, with the rules that make them presentable.
 * Normalize replaces blanks and placeholders by default wording and copies the fee lists, and the
 * hub stores only normalized values. Comparing two snapshots by content relies on that, as both
 * must have fee lists that are not null. Being a struct, a default one has null texts and lists
 * until it is normalized.
 */
namespace LudoMivel.Game;

/// <summary>The lobby's figures, as they are shown.</summary>
public record struct LudoMivelHomeSnapshot
{
    const string Unknown = "—";

    public string PlayerName, AvatarInitial, CurrencyCode, WalletBalance, WyvornCoins, NotificationCount;
    public string OnlineNow, LiveMatches, PaidToday;
    public string CombatTitle, CombatSubtitle, CombatPrizePool;
    public string CombatEntryLabel, CombatJoinedLabel, CombatLeftLabel, CombatTimerLabel;
    public bool CombatEnabled, DuelEnabled, ArenaEnabled, PracticeEnabled, RideroVarEnabled, DailyBonusAvailable;
    public string DailyBonusTitle, DailyBonusSubtitle;
    public int[] DuelEntryFees, ArenaEntryFees;
    public float PlatformFeePercent, ArenaFirstPercent, ArenaSecondPercent;

    /// <summary>
    /// The initial is given outright, for otherwise it would be taken from the placeholder name
    /// "Loading..." and read "L".
    /// </summary>
    public static LudoMivelHomeSnapshot Loading => new LudoMivelHomeSnapshot { AvatarInitial = "P" }.Normalize();

    /// <summary>Offered, as are the next two: the modes read their own fees.</summary>
    public readonly bool HasDuelFees => DuelEntryFees is { Length: > 0 };
    public readonly bool HasArenaFees => ArenaEntryFees is { Length: > 0 };

    /// <summary>
    /// Only "arena", in whatever case and with spaces around it, picks the arena fees. Null and
    /// other keys get the duel fees.
    /// </summary>
    public readonly int[] GetFeesForMode(string? modeKey) =>
        "arena".Equals(modeKey?.Trim(), StringComparison.OrdinalIgnoreCase) ? ArenaEntryFees : DuelEntryFees;

    /// <summary>
    /// Takes a whole text element rather than one char, so a letter with a combining accent or an
    /// emoji is not cut in half. A blank name gives "P".
    /// </summary>
    public static string MakeInitial(string? name) => string.IsNullOrWhiteSpace(name)
        ? "P"
        : System.Globalization.StringInfo.GetNextTextElement(name.Trim()).ToUpperInvariant();

    /// <summary>
    /// Trims, and treats nothing, "-" and "null" in whatever case as missing: " 12 " gives "12" and
    /// "NULL" gives the fallback. The long dash used for unknown values passes unchanged, so
    /// normalizing twice does no harm.
    /// </summary>
    public static string Clean(string? value, string fallback) =>
        value?.Trim() is { Length: > 0 } text and not "-" && !text.Equals("null", StringComparison.OrdinalIgnoreCase)
            ? text
            : fallback;

    /// <summary>A copy without blanks and placeholders, and with fee lists of its own.</summary>
    public readonly LudoMivelHomeSnapshot Normalize()
    {
        // Cleaned first, because a missing initial is taken from the name that will be shown.
        var name = Clean(PlayerName, "Loading...");
        // The default split is used only when both shares are zero or less; 70 and 0 stay as they
        // are.
        var noSplit = ArenaFirstPercent <= 0 && ArenaSecondPercent <= 0;
        // The lists are copied, so a caller that later changes its own array does not alter a
        // stored snapshot unannounced.
        return this with
        {
            PlayerName = name,
            AvatarInitial = Clean(AvatarInitial, MakeInitial(name)),
            CurrencyCode = Clean(CurrencyCode, Unknown),
            WalletBalance = Clean(WalletBalance, "Loading"),
            WyvornCoins = Clean(WyvornCoins, "Loading"),
            NotificationCount = Clean(NotificationCount, "0"),
            OnlineNow = Clean(OnlineNow, Unknown),
            LiveMatches = Clean(LiveMatches, Unknown),
            PaidToday = Clean(PaidToday, Unknown),
            CombatTitle = Clean(CombatTitle, "Loading..."),
            CombatSubtitle = Clean(CombatSubtitle, "Loading tournament data..."),
            CombatPrizePool = Clean(CombatPrizePool, Unknown),
            CombatEntryLabel = Clean(CombatEntryLabel, Unknown),
            CombatJoinedLabel = Clean(CombatJoinedLabel, Unknown),
            CombatLeftLabel = Clean(CombatLeftLabel, Unknown),
            CombatTimerLabel = Clean(CombatTimerLabel, Unknown),
            DailyBonusTitle = Clean(DailyBonusTitle, ""),
            DailyBonusSubtitle = Clean(DailyBonusSubtitle, ""),
            DuelEntryFees = [.. DuelEntryFees ?? []],
            ArenaEntryFees = [.. ArenaEntryFees ?? []],
            ArenaFirstPercent = noSplit ? 65 : ArenaFirstPercent,
            ArenaSecondPercent = noSplit ? 35 : ArenaSecondPercent,
        };
    }

    // A record compares arrays by identity, so the fees are compared apart.
    internal readonly bool SaysTheSameAs(LudoMivelHomeSnapshot other) =>
        DuelEntryFees.SequenceEqual(other.DuelEntryFees) && ArenaEntryFees.SequenceEqual(other.ArenaEntryFees)
        && this == other with { DuelEntryFees = DuelEntryFees, ArenaEntryFees = ArenaEntryFees };
}
