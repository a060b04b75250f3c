/*
 * Builds a RewardsCard from a reply that may hold nested objects, flat fields or both. Read checks
 * the body with Accepts, and the constructor then prepares two views: the typed records in nested,
 * and flat, a text searched by key. Card settles the claim state, the streak and today's day
 * first, since Days and the weekly progress depend on them. Where several keys may name one value,
 * their order decides which wins.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>Reads the rewards centre's reply, nested or flat, and works out what it leaves unsaid.</summary>
public sealed partial class RewardsReply
{
    readonly RewardsCenterResponse? nested;

    // The daily card's own fields, then all others outside the lists: one day's "state" is not the card's.
    readonly string flat;

    RewardsReply(string body)
    {
        nested = Json.Read<RewardsCenterResponse>(body);
        var listless = Lists().Replace(body, "[]");
        flat = ReplyObjects.Named(listless, "daily") + listless;
    }

    /// <summary>Null for a refusal, and for what is no JSON object at all.</summary>
    public static RewardsCard? Read(string body) => Accepts(body) ? new RewardsReply(body).Card() : null;

    /// <summary>
    /// A reply without a success flag passes; an explicit false is refused.
    /// </summary>
    public static bool Accepts(string body) =>
        Json.Read<RewardsCenterResponse>(body) is not null && JsonScan.Flag(body, "success") != false;

    /// <summary>
    /// Matches an array that has no array inside it. Quoted strings are taken whole, so the bracket
    /// in "a]b" does not end the match.
    /// </summary>
    [GeneratedRegex("""\[(?>"(?:\\.|[^"\\])*"|[^\[\]"]+)*\]""")]
    private static partial Regex Lists();

    /// <summary>
    /// Blank and "locked" both become "upcoming", the state that Days takes as not stated by the
    /// backend.
    /// </summary>
    static string DayState(string? word) => word.Word() switch
    {
        "done" => "claimed",
        "today" => "claimable",
        "" or "locked" => "upcoming",
        var other => other,
    };

    RewardsCard Card()
    {
        // With a nested daily card, "state" and "status" are not consulted, only "card_state".
        var state = nested?.daily is null ? Text("card_state", "state", "status").Word() : Text("card_state").Word();
        var claimed =
            Flag("claimed_today", "already_claimed", "is_claimed_today") || state is "claimed" or "claimed_today";
        // Claimed outweighs claimable: a reply with both claimed_today and can_claim set is not
        // claimable.
        var claimable = !claimed && (Flag("claimable", "can_claim", "bonus_available", "daily_bonus_available")
            || state is "claimable" or "available" or "ready" or "daily_bonus"
            || Text("action", "button_action").Word() is "claim" or "claim_bonus");
        // Count passes over zeros, so streak_day 0 beside current_streak 4 gives 4.
        var streak = Count("streak_day", "current_streak", "login_streak", "day_streak", "streak", "day",
            "current_day");
        // At least 1, because the milestone's fallback below indexes days with the length less
        // one.
        var length = nested?.daily is null ? RewardsCard.Week : Math.Max(1, Count("cycle_length"));
        // Without a day number the streak stands in, held within the week: streak 0 gives day 1
        // and streak 9 gives day 7.
        var today = Math.Clamp(
            Count("reward_day_number", "cycle_day") is > 0 and var day ? day : streak, 1, RewardsCard.Week);
        var days = Days(today, claimed ? "claimed" : claimable ? "claimable" : "upcoming");
        var blank = new RewardsCard();
        // Progress the reply does not state follows the claim: on day 4 it is 4 once claimed, 3
        // while claimable, and otherwise the streak, capped at the cycle's length. A milestone
        // without a real label takes the reward of the cycle's last day, at most day 7.
        return new()
        {
            IsClaimable = claimable,
            ClaimedToday = claimed,
            StreakDay = streak,
            CurrentRewardDayNumber = today,
            CycleLength = length,
            WeeklyProgressDay = Math.Min(length,
                Count("progress_day") is > 0 and var done ? done : claimed ? today : claimable ? today - 1 : streak),
            TotalEarnedCoins = Count("total_earned_coins", "total_reward_coins", "earned_wyvorn_coins"),
            OffersCount = Math.Max(nested?.offers?.count ?? 0,
                Count("offers_count", "active_offers_count", "reward_offers_count")),
            TodayRewardLabel = Text("reward_label", "reward_amount_label", "bonus_amount_label", "amount_label")
                .Or(Coins("reward_wyvorn_coins", "bonus_wyvorn_coins", "wyvorn_coins_reward", "reward_amount")),
            NextRewardLabel = Text("next_reward_label", "next_bonus_label")
                .Or(Coins("next_reward_wyvorn_coins", "next_bonus_wyvorn_coins")),
            WalletLabel = Text("wallet_label"),
            WeekLabel = Text("week_label").Or(blank.WeekLabel),
            MilestoneTitle = (nested?.milestone?.title).Or(blank.MilestoneTitle),
            MilestoneRewardLabel = (nested?.milestone?.reward_label).Or("-") is not ("-" or "—" or "N/A") and var own
                ? own
                : days[Math.Min(length, RewardsCard.Week) - 1].Reward,
            NextClaimAt = NextClaimAt(),
            Days = days,
            Said = flat,
            Missions = Missions(),
            History =
            [
                .. (nested?.history ?? []).Take(3).OfType<RewardsCenterResponse.History>().Select(row =>
                    new HistoryPresentation(row.title.Or("Reward"), Words.FirstNonEmpty(row.subtitle,
                        HistoryFormats.FormatDetailDateTime(row.created_at), "Recorded by the server"),
                        row.value.Or("—"))),
            ],
        };
    }

    (string Reward, string State)[] Days(int today, string todaysState)
    {
        var days = new RewardsCard().Days;
        // The daily card's own days win over the outer list. Position 3 fills slot 2; without a
        // position the list index is the slot, and slots past the week are dropped.
        foreach (var (index, day) in (nested?.daily?.days is { Length: > 0 } own ? own : nested?.days ?? []).Index())
            if (day is not null && (day.position > 0 ? day.position - 1 : index) is < RewardsCard.Week and var slot)
                days[slot] = (day.reward_label.Or("—"), DayState(day.state));
        // Taken before the loop, which changes the states it tests. If no day has a state of its
        // own, they are derived: with today 3 and claimable, days 1 and 2 become claimed, day 3
        // claimable and the rest stay upcoming.
        var isUnsaid = days.All(day => day.State == "upcoming");
        for (var day = 1; day <= days.Length; day++)
        {
            // Flat fields per day replace the nested label; a dash means none was found, and the
            // earlier label stays.
            var reward = Text($"day_{day}_amount_label", $"day_{day}_reward_label")
                .Or(Coins($"day_{day}_wyvorn_coins", $"day_{day}_reward_coins", $"day_{day}_amount"));
            if (reward != "—") days[day - 1].Reward = reward;
            if (isUnsaid && day <= today) days[day - 1].State = day < today ? "claimed" : todaysState;
        }
        return days;
    }

    Dictionary<string, MissionPresentation> Missions()
    {
        var missions = new Dictionary<string, MissionPresentation>();
        // Rows without a key are skipped, and of two rows with the same key the later one stays.
        foreach (var row in nested?.missions ?? [])
            if (row is not null && !row.key.IsBlank())
                missions[row.key.Word()] = new(row.title, row.subtitle, Math.Max(0, row.progress),
                    Math.Max(1, row.target), row.completed, row.action_label);
        return missions;
    }

    DateTime? NextClaimAt()
    {
        var seconds = Count("reset_in_seconds", "seconds_until_reset", "next_claim_in_seconds", "countdown_seconds",
            "seconds_until_next_claim");
        // A countdown wins over a date and is counted from the moment of reading.
        if (seconds > 0) return App.Clock.UtcNow.AddSeconds(seconds);
        // A time without an offset is read as UTC. One that cannot be parsed gives null, which
        // leaves the card's TimeLeft empty.
        return DateTimeOffset.TryParse(Text("next_claim_at", "next_reset_at", "reset_at"), CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal, out var at) ? at.UtcDateTime : null;
    }

    string Text(params ReadOnlySpan<string> keys) => JsonScan.Text(flat, keys);

    /// <summary>
    /// A flag that is false counts the same as a missing one, so a later key can still answer true.
    /// </summary>
    bool Flag(params string[] keys) => keys.Any(key => JsonScan.Flag(flat, key) == true);

    /// <summary>The first that is above 0.</summary>
    int Count(params string[] keys) => keys.Select(key => ReplyObjects.Whole(flat, key)).FirstOrDefault(n => n > 0);

    string Coins(params string[] keys) => Count(keys) is > 0 and var coins ? RewardsCard.FormatCoins(coins) : "—";
}
