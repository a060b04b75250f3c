namespace LudoMivel.Operator;

/// <summary>The house's people play every event too, with dice of their own, so that nobody is alone in it.</summary>
public sealed class HouseRuns(Database database, Players players, SoloRuns runs)
{
    /// <summary>As many as places are paid: whoever has beaten nobody wins nothing.</summary>
    const int Rivals = 10;

    const int RunsOfEach = 3, AtTheStart = 5;

    /// <summary>Of the scores that were drawn.</summary>
    const int Least = 300;

    static readonly string[] Everywhere = ["GM", "NG", "GM", "SN", "NG", "GH"];

    /// <summary>Plays them all in a moment; each counts from its minute on.</summary>
    public void Play(ContestEvent round)
    {
        var countries = round.Market == "" ? Everywhere : [round.Market];
        const int all = RunsOfEach * Rivals;
        for (var no = 0; no < all; no++)
        {
            var rival = players.HousePlayer(countries[no % Rivals % countries.Length], no % Rivals);
            var minute = (int)(round.Terms.Times.Live.TotalMinutes * MinuteOf(no) / MinuteOf(all));

            // Tests that choose the dice want the same rivals again.
            var dice = runs.ThrowsDice ? Players.NewToken() : $"{round.Id} {no}";
            database.Run($"""
                INSERT INTO contest_house_score(event_id, player_id, minute, score, dice)
                VALUES({round.Id}, {rival.Id}, {minute}, {HouseRun.ScoreOf(dice)}, {dice})
                """);
        }
    }

    /// <summary>
    /// The house's scores were drawn once. In an event that is still open a run takes the place of each, and no better
    /// one: nobody falls by an update. Who was called like a person, with a number behind, gets a name of their own.
    /// </summary>
    public void PlayForDrawnScores() => database.Do(() =>
    {
        foreach (var (id, drawn, name) in database.All<DrawnScore>($"""
            SELECT contest_house_score.rowid AS id, score, name FROM contest_house_score
            JOIN contest_event ON contest_event.id=event_id JOIN player ON player.id=player_id
            WHERE settled_at IS NULL AND dice=''
            """))
        {
            if (char.IsAsciiDigit(name[^1])) players.MakeRoom(name);
            var (dice, score) = ("", int.MaxValue);
            while (score > Math.Max(drawn, Least)) score = HouseRun.ScoreOf(dice = Players.NewToken());
            database.Run($"UPDATE contest_house_score SET score={score}, dice={dice} WHERE rowid={id}");
        }
    });

    /// <summary>Thickly at first, so that whoever tries the event sees it move.</summary>
    static int MinuteOf(int no) => no < AtTheStart ? 0 : (no - AtTheStart + 1) * no;

    sealed record DrawnScore(int Id, int Score, string Name);
}
