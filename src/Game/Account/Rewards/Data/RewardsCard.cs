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
    public (string Reward, string State)[] Days { get; init; } = [.. Enumerable.Repeat(("—", "upcoming"), Week)];
    public Dictionary<string, MissionPresentation> Missions { get; init; } = [];
    public HistoryPresentation[] History { get; init; } = [];

    /// <summary>The reply without its lists, in which the older centre finds a few words more.</summary>
    public string Said { get; init; } = "";

    public string StreakText => StreakDay == 1 ? "1 day" : $"{StreakDay} days";

    /// <summary>How long until the next claim, or what it will bring.</summary>
    public string NextClaimText => (NextClaimAt - App.Clock.UtcNow) switch
    {
        null => NextRewardLabel == "—" && ClaimedToday ? "Tomorrow" : NextRewardLabel,
        { TotalSeconds: <= 0 } => "Ready",
        { TotalHours: >= 1 } left => $"{(int)left.TotalHours}h {left.Minutes}m",
        { } left => $"{left.Minutes}m {left.Seconds}s",
    };

    public static string FormatCoins(int coins) => FormattableString.Invariant($"{Math.Max(0, coins):N0} WC");
}
