namespace LudoMivel.Operator;

/// <summary>What home's hero and its winner announcements are told.</summary>
public sealed class Spotlights(Database database, TimeProvider clock, Players players) : IArea
{
    /// <summary>Each contest's area sets its own in its <c>Map</c>; one that does not has no event.</summary>
    public Func<Player, Spotlight> LocalCup { get; set; } = _ => Spotlight.None;

    public Func<Player, Spotlight> GlobalCombat { get; set; } = _ => Spotlight.None;

    public void Map(Desk desk)
    {
        desk.Get("home/get-home-hero-slider.php",
            ask => new { local_cup_prize_label = LocalCup(ask.Player).PrizeLabel });
        desk.Get("home/get-home-contest-spotlights.php", ask => new
        {
            country_code = ask.Player.Market,
            local_cup = Told(ask, LocalCup(ask.Player)),
            global_combat = Told(ask, GlobalCombat(ask.Player)),
            match_of_the_day = Told(ask, MatchOfTheDay(ask.Player)),
        });
    }

    static object Told(Ask ask, Spotlight spotlight) => new
    {
        state = spotlight.State,
        event_id = spotlight.EventId,
        event_title = spotlight.Title,
        prize_pool_label = spotlight.PrizeLabel,
        winner = spotlight.Winner is not { } winner ? null : new
        {
            available = true,
            player_name = winner.Player.Name,
            country_code = winner.Player.Country,
            avatar = winner.Player.Avatar,
            avatar_url = ask.AddressOf(winner.Player),
            score = winner.Score,
            reward_label = winner.RewardLabel,
        },
        next_event = new { available = spotlight.Next != null, event_title = spotlight.Next ?? "" },
    };

    /// <summary>Yesterday's best winning score in the player's market. Today's could still be beaten.</summary>
    Spotlight MatchOfTheDay(Player player)
    {
        var today = new DateTimeOffset(clock.GetUtcNow().UtcDateTime.Date);
        var best = database.One<Seat>($"""
            SELECT seat.* FROM match JOIN seat ON match.id=match_id JOIN player ON player.id=player_id
            WHERE currency={player.Currency} AND ended_at>={today.AddDays(-1)} AND ended_at<{today}
              AND rank=1 AND prize>0 AND NOT is_house
            ORDER BY score DESC, match_id LIMIT 1
            """);
        return best is null ? Spotlight.None : new("settled", best.MatchId)
        {
            Winner = new(players.WithId(best.PlayerId), best.Score, $"{player.Currency} {Wallets.Exact(best.Prize)}"),
        };
    }
}
