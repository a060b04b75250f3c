namespace LudoMivel.Operator;

/// <summary>What home's hero and its winner announcements are told.</summary>
public sealed class Spotlights : IArea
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
}
