namespace LudoMivel.Operator;

/// <summary>Who is here and what was won today. The house's players count for nothing.</summary>
public sealed class LiveFigures(Database database, Sessions sessions, TimeProvider clock) : IArea
{
    /// <summary>Home asks once a minute; who has missed two turns has left.</summary>
    static readonly TimeSpan Lingering = TimeSpan.FromSeconds(150);

    public void Map(Desk desk) => desk.Get("home/get-live-player-counts.php", ask =>
        ask.Session != null ? Counts(ask.Player) : ask.Bearer == "" ? ModeCounts() : throw sessions.Refuse(ask.Bearer),
        Access.Public);

    public void Forget(Player player) => database.Run($"DELETE FROM presence WHERE player_id={player.Id}");

    /// <summary>For the older mode cards, which ask without a sign-in.</summary>
    object ModeCounts() => new
    {
        counts = new
        {
            duel_live = Seated(2),
            arena_live = Seated(4),
            combat_live = database.One<int>($"""
                SELECT count(DISTINCT player_id) FROM contest_entry JOIN contest_event ON contest_event.id=event_id
                WHERE contest={Contest.GlobalCombat.Key} AND ends_at>{clock.GetUtcNow()}
                """),
        },
    };

    int Seated(int seats) => database.One<int>($"""
        SELECT count(*) FROM match JOIN seat ON match.id=match_id JOIN player ON player.id=player_id
        WHERE state='Live' AND left_by='' AND NOT is_house
          AND (SELECT count(*) FROM seat AS other WHERE other.match_id=match.id)={seats}
        """);

    object Counts(Player player)
    {
        var now = clock.GetUtcNow();
        database.Run($"""
            INSERT INTO presence(player_id, seen_at) VALUES({player.Id}, {now})
            ON CONFLICT DO UPDATE SET seen_at=excluded.seen_at
            """);
        return new
        {
            online_now = database.One<int>($"""
                SELECT count(*) FROM player WHERE NOT is_house AND id IN (
                  SELECT player_id FROM presence WHERE seen_at>{now - Lingering}
                  UNION SELECT player_id FROM seat JOIN match ON match.id=match_id WHERE state='Live' AND left_by='')
                """),
            live_matches = database.One<int>($"SELECT count(*) FROM match WHERE state='Live'"),
            paid_today = Wallets.Exact(database.One<decimal>($"""
                SELECT coalesce(sum(prize), 0)
                FROM match JOIN seat ON match.id=match_id JOIN player ON player.id=player_id
                WHERE currency={player.Currency} AND ended_at>={new DateTimeOffset(now.UtcDateTime.Date)}
                  AND NOT is_house
                """)),
        };
    }
}
