/*
 * Holds one reading of the backend's rewards reply, with the wording that screens derive from it.
 * RewardsReply fills it, and also takes its blank days and its default week and milestone titles
 * from a new card. Day numbers passed in start at 1, while Days is indexed from 0. The time texts
 * are worked out from App.Clock at each read, so they change while the card does not.
 */
namespace LudoMivel.Game;

/// <summary>What the backend says of a player's rewards today.</summary>
public sealed record RewardsCard
{
    public const int Week = 7;

    public bool IsClaimable { get; init; }
    public bool ClaimedToday { get; init; }
    public int StreakDay { get; init; }

    /// <summary>Today's place in the cycle, from 1.</summary>
    public int CurrentRewardDayNumber { get; init; } = 1;

    public int WeeklyProgressDay { get; init; }
    public int CycleLength { get; init; } = Week;
    public int TotalEarnedCoins { get; init; }
    public int OffersCount { get; init; }
    public string TodayRewardLabel { get; init; } = "—";
    public string NextRewardLabel { get; init; } = "—";
    public string WalletLabel { get; init; } = "";
    public string WeekLabel { get; init; } = "WEEK 1";
    public string MilestoneTitle { get; init; } = "7-Day Streak Milestone";
    public string MilestoneRewardLabel { get; init; } = "—";
    public DateTime? NextClaimAt { get; init; }
    /// <summary>
    /// The initialiser runs anew for each card, so RewardsReply can write into a new card's array
    /// without touching another card.
    /// </summary>
    public (string Reward, string State)[] Days { get; init; } = [.. Enumerable.Repeat(("—", "upcoming"), Week)];
    public Dictionary<string, MissionPresentation> Missions { get; init; } = [];
    public HistoryPresentation[] History { get; init; } = [];

    /// <summary>The reply without its lists, in which the older centre finds a few words more.</summary>
    public string Said { get; init; } = "";

    public string StreakText => StreakDay == 1 ? "1 day" : $"{StreakDay} days";

    /// <summary>How long until the next claim, or what it will bring.</summary>
    public string NextClaimText => IsClaimable || NextClaimAt is null
        ? NextRewardLabel == "—" && ClaimedToday ? "Tomorrow" : NextRewardLabel
        : TimeLeft;

    /// <summary>Until the next day begins; empty while that is unknown.</summary>
    public string TimeLeft => (NextClaimAt - App.Clock.UtcNow) switch
    {
        null => "",
        { TotalSeconds: <= 0 } => "Ready",
        { TotalHours: >= 1 } left => $"{(int)left.TotalHours}h {left.Minutes}m",
        { } left => $"{left.Minutes}m {left.Seconds}s",
    };

    /// <param name="day">From 1.</param>
    public string GetDayRewardLabel(int day) => Days.ElementAtOrDefault(day - 1).Reward ?? "—";

    /// <summary>
    /// A day outside the array, such as 0 or 8 of seven, yields a default pair with null texts,
    /// which becomes "locked" here.
    /// </summary>
    public string GetDayState(int day) => Days.ElementAtOrDefault(day - 1).State ?? "locked";

    /// <summary>
    /// RewardsReply.Missions stores its keys after Word(), so the lookup must put its key through
    /// the same step.
    /// </summary>
    public MissionPresentation? TryGetMission(string key) => Missions.GetValueOrDefault(key.Word());

    public string GetMissionTitle(string key, string fallback) => (TryGetMission(key)?.Title).Or(fallback);

    public string GetMissionSubtitle(string key, string fallback) => (TryGetMission(key)?.Subtitle).Or(fallback);

    public string GetMissionActionLabel(string key, string fallback) => (TryGetMission(key)?.ActionLabel).Or(fallback);

    public int GetMissionProgress(string key) => TryGetMission(key)?.Progress ?? 0;

    /// <summary>
    /// An unknown mission gets 1, the least target RewardsReply.Missions allows, so progress can be
    /// divided by it.
    /// </summary>
    public int GetMissionTarget(string key) => TryGetMission(key)?.Target ?? 1;

    public bool IsMissionCompleted(string key) => TryGetMission(key) is { Completed: true };

    /// <summary>
    /// Grouped in the invariant culture whatever the device's language: 12500 gives "12,500 MVC",
    /// and a negative amount "0 MVC".
    /// </summary>
    public static string FormatCoins(int coins) => FormattableString.Invariant($"{Math.Max(0, coins):N0} MVC");
}
