namespace LudoMivel.Operator;

/// <summary>Who stands where in an event: each player's best run counts, and of two equal ones the earlier.</summary>
public sealed class Standings(Database database, Players players, TimeProvider clock)
{
    /// <summary>As many as places are paid: whoever has beaten nobody wins nothing.</summary>
    const int Rivals = 10;

    const int AtTheStart = 5;

    // As runs that are played with care: most in the middle, so that it takes a very good one to win.
    const int LeastScore = 300, MostScore = 600;

    static readonly string[] Everywhere = ["GM", "NG", "GM", "SN", "NG", "GH"];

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

    public void DrawHouseScores(ContestEvent round)
    {
        var dice = new Random(round.Id);
        var countries = round.Market == "" ? Everywhere : [round.Market];
        var last = MinuteOf(3 * Rivals);
        for (var post = 0; post < 3 * Rivals; post++)
        {
            var rival = players.HousePlayer(countries[post % Rivals % countries.Length], post % Rivals);
            var minute = (int)(round.Terms.Times.Live.TotalMinutes * MinuteOf(post) / last);
            var score = (dice.Next(LeastScore, MostScore) + dice.Next(LeastScore, MostScore)) / 2;
            if (rival.IsHouse)
                database.Run($"INSERT INTO contest_house_score VALUES({round.Id}, {rival.Id}, {minute}, {score})");
        }
    }

    /// <summary>Thickly at first, so that whoever tries the event sees it move.</summary>
    static int MinuteOf(int post) => post < AtTheStart ? 0 : (post - AtTheStart + 1) * post;

    List<Place> Ranked(ContestEvent round)
    {
        var now = clock.GetUtcNow();
        var minutes = ((now < round.EndsAt ? now : round.EndsAt) - round.StartsAt).TotalMinutes;
        var runs = database.All<SoloRun>(
                $"SELECT run.* FROM contest_entry JOIN run ON run.id=run_id WHERE contest_entry.event_id={round.Id}")
            .Select(run => (run.PlayerId, run.Score, At: run.EndedAt ?? now));
        var house = database.All<HouseScore>($"SELECT * FROM contest_house_score WHERE event_id={round.Id}")
            .Where(post => post.Minute <= minutes)
            .Select(post => (post.PlayerId, post.Score, At: round.StartsAt.AddMinutes(post.Minute)));
        return
        [
            .. runs.Concat(house).Where(run => run.Score > 0).OrderByDescending(run => run.Score).ThenBy(run => run.At)
                .DistinctBy(run => run.PlayerId).Select((best, at) => new Place(at + 1, best.PlayerId, best.Score)),
        ];
    }

    sealed record HouseScore(int PlayerId, int Minute, int Score);
}
