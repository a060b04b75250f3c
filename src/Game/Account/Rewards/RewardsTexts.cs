/*
 * Turns the backend's state and its rewards card into the texts, mission rows and history rows of
 * the rewards centre. The card and the loaded flag are taken once on construction, while State,
 * DailyStatusMessage and CanClaimDaily are read from the backend whenever a text is asked for. All
 * gathers the named texts and draws on Daily and History; Missions gives the mission rows. Figures
 * that mean nothing before loading pass through Known, which puts a placeholder in their stead.
 * TimeLeft and CoinBalance use only their argument.
 */
using static LudoMivel.Game.RewardsState;

namespace LudoMivel.Game;

/// <summary>What the rewards centre says, by the names of its objects below "RewardsCenterV3".</summary>
sealed class RewardsTexts(LudoMivelAAARewardsCenterPanelBackendBinder backend)
{
    const string NoMilestone = "Milestone data loads from the server.";

    /// <summary>
    /// An empty card stands in for a missing one, so the members below read it without null checks.
    /// </summary>
    readonly RewardsCard card = backend.Card ?? new();
    /// <summary>
    /// Fixed at construction: an instance made before the daily state arrived keeps giving
    /// placeholders, so a new one is needed after loading.
    /// </summary>
    readonly bool loaded = backend.HasBackendDailyState;

    /// <summary>
    /// The switch runs again on each access. The last arm takes the states not named above it; it
    /// shares the backend's message with Failed but differs in title and pill.
    /// </summary>
    public (string Title, string Subtitle, string Status, string Claim, string Pill) Daily => backend.State switch
    {
        Claiming => ("Claim in progress", "Please wait while the server confirms your reward.", "CLAIMING",
            "CLAIMING...", "CLAIMING"),
        SignedOut => ("Sign in to load rewards", backend.DailyStatusMessage, "SIGN IN", "SIGN IN", "SIGN IN"),
        Checking => ("Checking daily reward", "Loading reward eligibility from the server.", "CHECKING", "CHECKING",
            "CHECKING"),
        Failed => ("Rewards could not load", backend.DailyStatusMessage, "UNAVAILABLE", "UNAVAILABLE", "UNAVAILABLE"),
        Claimable => ($"Day {card.CurrentRewardDayNumber} reward is ready", "Claim today to keep your streak active.",
            "CLAIMABLE", "CLAIM " + card.TodayRewardLabel, "REWARD READY"),
        Claimed => ("Today's reward is claimed", "Come back after the next server reset.", "CLAIMED", "CLAIMED",
            "CLAIMED TODAY"),
        _ => ("Daily reward is unavailable", backend.DailyStatusMessage, "UNAVAILABLE", "UNAVAILABLE", "CHECKED"),
    };

    /// <summary>
    /// Texts that skip Known, such as DailyTodayText and the offers badge, show the card's own
    /// value even before loading.
    /// </summary>
    public IEnumerable<(string Name, string Text)> All() =>
    [
        ("DailyTitle", Daily.Title), ("DailySubtitle", Daily.Subtitle), ("DailyStatusText", Daily.Status),
        ("ReadyPillText", Daily.Pill), ("WeekPillText", Known(card.WeekLabel, "CHECKING")),
        ("ClaimableText", backend.CanClaimDaily ? card.TodayRewardLabel : "—"),
        ("StreakText", Known(card.StreakText)), ("TotalEarnedText", Earned), ("HistoryTotalText", Earned + " earned"),
        ("DailyPageTitle", card.StreakDay < 1 ? "Your reward cycle" : card.StreakText + " streak"),
        ("DailyTodayText", card.TodayRewardLabel), ("DailyDay7Text", card.MilestoneRewardLabel),
        ("MilestoneTitle", card.MilestoneTitle), ("MilestoneButton/Title", card.MilestoneTitle),
        ("MilestoneSubtitle",
            Known($"Complete the active reward cycle to unlock {card.MilestoneRewardLabel}.", NoMilestone)),
        ("MilestoneButton/Subtitle", Known($"Unlock {card.MilestoneRewardLabel}.", NoMilestone)),
        ("WeeklyProgressText", Known(Progress + " days", "Checking")), ("MilestoneProgressText", Known(Progress)),
        ("MilestoneRemainingText", Known(DaysLeft)),
        ("OffersButton/Badge/Label", $"{card.OffersCount}"),
        ("OffersButton/Subtitle", Known(card.OffersCount switch
        {
            0 => "No active reward offers right now.",
            1 => "1 active reward offer.",
            var count => $"{count} active reward offers.",
        }, "Offers load from the server.")),
        .. History().Index().SelectMany(row => ((string, string)[])
        [
            ($"HistoryRow{row.Index + 1}Title", row.Item.Title),
            ($"HistoryRow{row.Index + 1}Subtitle", row.Item.Subtitle),
            ($"HistoryRow{row.Index + 1}Value", row.Item.Value),
        ]),
    ];

    /// <summary>By the row's name; in the backend's words where it sends some.</summary>
    public IEnumerable<(string Row, MissionPresentation Mission)> Missions()
    {
        // The first match wins: not loaded comes before claimable, and claimable before claimed. A
        // loaded card that is neither claimable nor claimed gets the backend's message and LOCKED.
        var (line, action) = !loaded ? ("Checking server eligibility.", "WAIT")
            : backend.CanClaimDaily ? ("Your daily reward is ready.", "CLAIM")
            : card.ClaimedToday ? ("Completed today.", "DONE") : (backend.DailyStatusMessage, "LOCKED");
        // TenMatches passes a count where the others pass a verb, and Known turns it into a dash
        // until loaded.
        return
        [
            Mission("DailyClaim", "daily_claim", "Claim today's login reward", line, action),
            Mission("Practice", "practice_win", "Win one Play Free game", "Win a Play Free match today.",
                "PLAY"),
            Mission("Refer", "invite_friend", "Invite a friend", "Share your referral invite this week.", "SHARE"),
            Mission("TenMatches", "ten_matches", "Enter ten paid matches",
                "Eligible entries are tracked by the server.",
                Known("0/10")),
            Mission("MivelPay", "mivelpay_once", "Use MivelPay once", "Complete one eligible MivelPay order this week.",
                "OPEN"),
        ];
    }

    /// <summary>Empty while the end of the day is unknown.</summary>
    public static string TimeLeft(RewardsCard? card) => card is not { TimeLeft: { Length: > 0 } left } ? ""
        : card.IsClaimable ? $"Time left today: {left}" : $"Next reward in {left}";

    /// <summary>
    /// "250 wc" loses its last two letters and becomes "250 MVC", plain "250" becomes the same, and
    /// "250 mvc" is only trimmed. The trim before the cut keeps a trailing blank from being cut in
    /// place of a letter. The later arms use coins without a null check, so they rely on Word
    /// giving null one of the first arm's words.
    /// </summary>
    public static string CoinBalance(string? coins) => coins.Word() switch
    {
        "" or "—" or "-" or "loading" or "loading..." => "—",
        var word when word.EndsWith("mvc") => coins!.Trim(),
        var word => (word.EndsWith("wc") ? coins!.Trim()[..^2] : coins!).Trim() + " MVC",
    };

    string Earned => Known(RewardsCard.FormatCoins(card.TotalEarnedCoins));

    /// <summary>
    /// Day 6 in a cycle of 7 leaves "1 day", day 4 leaves "3 days"; the pattern only names the
    /// difference for both arms.
    /// </summary>
    string DaysLeft => card.CycleLength - card.WeeklyProgressDay is var left && left == 1 ? "1 day" : $"{left} days";

    string Progress => $"{card.WeeklyProgressDay} / {card.CycleLength}";

    /// <summary>
    /// The text is an argument and so is built before the check; building it must work on an empty
    /// card too.
    /// </summary>
    string Known(string text, string otherwise = "—") => loaded ? text : otherwise;

    (string, MissionPresentation) Mission(string row, string key, string title, string line, string action) =>
        ($"Mission{row}Button", new(card.GetMissionTitle(key, title), card.GetMissionSubtitle(key, line),
            card.GetMissionProgress(key), card.GetMissionTarget(key), card.IsMissionCompleted(key),
            card.GetMissionActionLabel(key, action)));

    /// <summary>
    /// Gives at least three rows in every case; All numbers them from 1 in the order returned here.
    /// </summary>
    IEnumerable<HistoryPresentation> History()
    {
        HistoryPresentation waiting = new("Reward history", "Waiting for server.", "—");
        // After a failure the first row repeats the daily title, so it does not claim to be
        // loading still.
        var loading = backend.State == Failed ? Daily.Title : "Loading reward history";
        if (!loaded) return [new(loading, backend.DailyStatusMessage, "—"), waiting, waiting];
        // Claimable is asked before claimed, the same order as in Missions, so both lists agree.
        var (title, line) = backend.CanClaimDaily ? ("Daily reward available", "Ready to claim")
            : card.ClaimedToday ? ("Daily reward claimed", "Successfully claimed today")
            : ("Daily reward", "Waiting for eligibility");
        HistoryPresentation[] unsaid =
        [
            new(title, line, card.TodayRewardLabel), new("Referral rewards", "No recorded reward yet", "—"),
            new("Mission rewards", "No recorded reward yet", "—"),
        ];
        return card.History.Concat(unsaid.Skip(card.History.Length));
    }
}
