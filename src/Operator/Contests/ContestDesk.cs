namespace LudoMivel.Operator;

/// <summary>The addresses of the Local Cup and of Global Combat, through which the MivelCup's runs go too.</summary>
public sealed class ContestDesk(
    ContestCalendar calendar, ContestEntries entries, ContestReplies replies, Wallets wallets) : IArea
{
    static readonly Contest[] Cup = [Contest.LocalCup], Worldwide = [Contest.GlobalCombat, Contest.MivelCup];

    public void Map(Desk desk)
    {
        foreach (var (folder, contests) in new[] { ("local-cup", Cup), ("global-combat", Worldwide) })
        {
            desk.Get($"{folder}/get-active-event.php", ask => Active(contests[0], ask.Player));
            desk.Get($"{folder}/get-leaderboard.php", ask => replies.Leaderboard(Named(ask, contests), ask.Player));
            desk.Get($"{folder}/get-my-result.php", ask => replies.Result(Named(ask, contests), ask.Player));
        }
        desk.Post("local-cup/join.php", ask => Join(ask, Contest.LocalCup));
        desk.Post("local-cup/start-run.php", StartCupRun);
        desk.Post("global-combat/join-event.php", ask => Join(ask, Contest.GlobalCombat));
        desk.Get("global-combat/get-session.php", Session);
        desk.Get("home/get-global-combat-home.php",
            ask => new { wyvorn_coins = Wallets.Exact(wallets.Coins(ask.Player)) });
    }

    ContestEvent Named(Ask ask, params Contest[] contests) => calendar.Named(ask.Int("event_id"), ask.Player, contests);

    object Active(Contest contest, Player player) => new
    {
        @event = replies.Event(calendar.Current(contest, player), player),
        upcoming_event = replies.Event(calendar.Upcoming(contest, player), player),
        result_event = replies.Event(calendar.Previous(contest, player), player),
    };

    object Join(Ask ask, Contest contest)
    {
        var round = Named(ask, contest);
        return new
        {
            message = "You are in.",
            event_id = round.Id,
            entry_id = entries.Join(round, ask.Player, ask.Flag("new_entry")).Id,
            player = replies.Standing(round, ask.Player),
        };
    }

    object StartCupRun(Ask ask)
    {
        var round = Named(ask, Cup);
        if (entries.Of(round, ask.Player).Held is { } held) return Start(ask.Player, held);
        throw calendar.StageOf(round) > EventStage.Live
            ? ContestEntries.Over()
            : new Refusal(409, "NO_UNUSED_ENTRY", "You have no entry to play. Please join again.");
    }

    object Session(Ask ask)
    {
        var entry = entries.Named(ask.Int("entry_id"), ask.Player);
        calendar.Named(entry.EventId, ask.Player, Worldwide);
        return Start(ask.Player, entry);
    }

    object Start(Player player, ContestEntry entry)
    {
        var (run, round) = (entries.Start(entry, player), calendar.WithId(entry.EventId)!);
        return new
        {
            run_id = run.Id,
            run_token = run.Token,
            entry_id = entry.Id,
            event_id = round.Id,
            title = round.Title,
            allowed_moves = run.AllowedMoves,
            prize_pool_label = round.Terms.PoolLabel(player),
            scene_name = "GameplayClean",
            player = replies.Standing(round, player),
        };
    }
}
