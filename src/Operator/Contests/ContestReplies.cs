using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>
/// An event as the app is told it. The app takes the first of a key at any depth, so an object's own values stand
/// before what is nested in it, and no key is left out when it is empty.
/// </summary>
public sealed class ContestReplies(
    ContestCalendar calendar, ContestEntries entries, Standings standings, Players players, Wallets wallets)
{
    public const int Shown = 50;

    const int Seats = 1000;

    public object? Event(ContestEvent? round, Player player)
    {
        if (round is null) return null;
        var (terms, places) = (round.Terms, standings.Of(round));
        var joined = entries.Joined(round, places);
        return new
        {
            event_id = round.Id,
            title = round.Title,
            status = calendar.StatusOf(round),
            starts_at = Stamp(round.StartsAt),
            ends_at = Stamp(round.EndsAt),
            entry_label = terms.FeeLabel(player),
            entry_wyvorn_coins = terms.EntryCoins,
            prize_pool_label = terms.PoolLabel(player),
            local_prize_pool_label = terms.PoolLabel(player),
            joined_count = joined,
            remaining_count = (joined / Seats + 1) * Seats - joined,
            allowed_moves = Contest.Moves,
            max_attempts = terms.MostAttempts,
            sponsor_name = "",
            counting_rule = "Best score",
            player = Standing(round, player, places.Find(place => place.PlayerId == player.Id)),
            prize_tiers = terms.Tiers.Select(tier => new
            {
                rank_start = tier.First,
                rank_end = tier.Last,
                amount_label = terms.PrizeLabel(tier.First, player),
            }),
            rules = Rules(terms).Select(rule => new { title = rule.Title, body = rule.Body }),
        };
    }

    public object Standing(ContestEvent round, Player player) => Standing(round, player, standings.Of(round, player));

    object Standing(ContestEvent round, Player player, Standings.Place? own)
    {
        var attempts = entries.Of(round, player);
        var stage = calendar.StageOf(round);
        var held = stage <= EventStage.Live ? attempts.Held : null;
        return new
        {
            entry_id = held?.Id ?? 0,
            user_joined = attempts.Entries.Count > 0,
            has_unused_entry = held != null,
            primary_action = stage > EventStage.Live ? "results"
                : held != null ? stage == EventStage.Live ? "play" : "joined"
                : attempts.Used > 0 ? "join_again"
                : "join",
            max_attempts = round.Terms.MostAttempts,
            attempts_used = attempts.Used,
            attempts_remaining = attempts.Left,
            entry_limit_reached = attempts.Left < 1,
            best_score = own?.Score ?? 0,
            best_rank = own?.Rank ?? 0,
            effective_entry_label = attempts.FreeLeft > 0 ? $"{attempts.FreeLeft} Free" : round.Terms.FeeLabel(player),
            entry_payment_source = attempts.NextSource,
            next_entry_free = attempts.FreeLeft > 0,
            free_entries_remaining = attempts.FreeLeft,
            free_attempts = SellsForCoins(round, player, attempts) ? null : FreeAttempts(round.Terms, attempts),
        };
    }

    public object Leaderboard(ContestEvent round, Player player)
    {
        var places = standings.Of(round);
        var own = places.Find(place => place.PlayerId == player.Id);
        return new
        {
            my_rank = own?.Rank ?? 0,
            my_best_score = own?.Score ?? 0,
            prize_label = round.Terms.PoolLabel(player),
            @event = new
            {
                event_id = round.Id,
                title = round.Title,
                status = calendar.StatusOf(round),
                leaderboard_size = places.Count,
                local_prize_pool_label = round.Terms.PoolLabel(player),
            },
            leaderboard = Leaders(places).Select(row => new
            {
                rank = row.Place.Rank,
                user_id = row.Player.Id,
                display_name = row.Player.Name,
                country_code = row.Player.Country,
                avatar_id = row.Player.Portrait,
                avatar_url = row.Player.PhotoPath,
                best_score = row.Place.Score,
            }),
        };
    }

    public object Result(ContestEvent round, Player player)
    {
        var (attempts, own) = (entries.Of(round, player), standings.Of(round, player));
        var finalRank = round.SettledAt is null ? 0 : own?.Rank ?? 0;
        var prize = round.Terms.Prize(finalRank, player);
        return new
        {
            event_status = calendar.StatusOf(round),
            summary = new
            {
                attempts_used = attempts.Used,
                max_attempts = round.Terms.MostAttempts,
                attempts_remaining = attempts.Left,
                best_score = own?.Score ?? 0,
                best_rank = own?.Rank ?? 0,
                final_rank = finalRank,
                best_reward_amount = round.Terms.PrizeLabel(own?.Rank ?? 0, player),
                reward_amount = Wallets.Exact(prize),
                reward_label = round.Terms.PrizeLabel(finalRank, player),
                reward_status = round.SettledAt is null ? "pending" : prize > 0 ? "paid" : "none",
                currency_code = player.Currency,
            },
        };
    }

    public IEnumerable<(Standings.Place Place, Player Player)> Leaders(IEnumerable<Standings.Place> places) =>
        places.Take(Shown).Select(place => (place, players.WithId(place.PlayerId)));

    public static string Stamp(DateTimeOffset time) => $"{time.UtcDateTime:s}Z";

    /// <summary>For a text: the month has its name, since players read 02/03 in two ways.</summary>
    public static string Moment(DateTimeOffset time) =>
        FormattableString.Invariant($"{time.UtcDateTime:d MMM, HH:mm}");

    static object FreeAttempts(Contest terms, Attempts attempts) => new
    {
        next_entry_source = attempts.NextSource,
        launch_free_entries_per_user = terms.FreeAttempts,
        launch_free_entries_used = attempts.From(ContestEntry.Launch),
        launch_free_entries_remaining = attempts.LaunchLeft,
        referral_free_entries_enabled = terms.ReferralAttempts > 0,
        max_referral_free_entries_per_user = terms.ReferralAttempts,
        referral_free_entries_used_this_event = attempts.From(ContestEntry.Referral),
        referral_free_entries_available_this_event = attempts.ReferralLeft,
        referral_credit_balance = attempts.Credit,
    };

    /// <summary>
    /// An app that is told of the free attempts counts no others, and asks for a friend once they are used up. So it
    /// hears of them only while a friend has earned one, or would help a player who cannot pay.
    /// </summary>
    bool SellsForCoins(ContestEvent round, Player player, Attempts attempts)
    {
        if (round.Terms.EntryCoins == 0) return false;
        // The app would take another event's figures for those that the live one leaves out.
        if (calendar.StageOf(round) != EventStage.Live || attempts.Held != null || attempts.LaunchLeft > 0) return true;
        var friendHelps = !attempts.AreAllBought && wallets.Coins(player) < round.Terms.EntryCoins
            && attempts.From(ContestEntry.Referral) < round.Terms.ReferralAttempts;
        return attempts.FreeLeft < 1 && !friendHelps;
    }

    static (string Title, string Body)[] Rules(Contest terms) =>
    [
        ("Join", $"Each entry is one run. You have up to {terms.MostAttempts} attempts in an event."),
        ("Score run", $"Score as much as you can in {Contest.Moves} moves. Your best run counts. {RunRuleTexts.House}"),
        ("Quitting", RunRuleTexts.Quit),
        ("Prizes", "Prizes reach your wallet after the event ends. Entries that you never played are refunded."),
    ];
}
