namespace LudoMivel.Operator;

/// <summary>Who stands where in an event: each player's best run counts, and of two equal ones the earlier.</summary>
public sealed class Standings(Database database, TimeProvider clock)
{
    public sealed record Place(int Rank, int PlayerId, int Score);

    public List<Place> Of(ContestEvent round) => round.SettledAt != null
        ? database.All<Place>($"SELECT * FROM contest_place WHERE event_id={round.Id} ORDER BY rank")
        : Ranked(round);

    public Place? Of(ContestEvent round, Player player) => Of(round).Find(place => place.PlayerId == player.Id);

    /// <summary>Fixes the standings for good.</summary>
    public List<Place> Close(ContestEvent round)
    {
        var places = Ranked(round);
        foreach (var (rank, playerId, score) in places)
            database.Run($"INSERT INTO contest_place VALUES({round.Id}, {rank}, {playerId}, {score})");
        return places;
    }

    List<Place> Ranked(ContestEvent round)
    {
        var now = clock.GetUtcNow();
        var minutes = ((now < round.EndsAt ? now : round.EndsAt) - round.StartsAt).TotalMinutes;
        var runs = database.All<Run>($"""
            SELECT player_id, score FROM (
              SELECT run.player_id, score, ended_at AS at FROM contest_entry JOIN run ON run.id=run_id
                WHERE contest_entry.event_id={round.Id} AND score>0
              UNION ALL SELECT player_id, score, {round.StartsAt}+minute*60000 FROM contest_house_score
                WHERE event_id={round.Id} AND minute<={minutes})
            ORDER BY score DESC, at
            """);
        return
        [
            .. runs.DistinctBy(run => run.PlayerId).Select((best, at) => new Place(at + 1, best.PlayerId, best.Score)),
        ];
    }

    sealed record Run(int PlayerId, int Score);
}
