/*
 * Judges a finished round by comparing three accounts of it: the board as the round last saw it,
 * the operator's matches and entries, and what each player's screen said. AssertAll is called
 * after the round has played; it goes through the matches first, then the players and their
 * entries, and the wallets last. Each demand that fails ends the test with the round's mishaps and
 * the state of its seats, so that a seed can be understood from the message.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>What must hold after a round, whatever befell it.</summary>
sealed class Demands(Road road, Round round)
{
    /// <summary>Nobody has to report an end, or to come back for it.</summary>
    const double SettlesWithin = 3;

    Matches Matches => road.Backend.Host.Backend.Matches;

    public void AssertAll()
    {
        foreach (var match in round.Matches)
        {
            Demand(match.IsOver, $"Match {match.Id} is not over");
            // A match whose board was never seen to end, such as one called off early, only has to
            // be over; there is no final board to measure it by.
            if (round.BoardOf(match) is { EndedAt: not null } board) AssertFollowsBoard(match, board);
        }
        foreach (var player in road.All)
        {
            foreach (var entry in round.Entries.Where(entry => entry.PlayerId == player.Id)) AssertTold(player, entry);
            Demand(player.Scene == "" || player.IsAtRest, $"{player.Name} does not come to rest");
            Demand(player.Http.Failed.Count == 0, $"The operator failed at {player.Http.Failed.FirstOrDefault()}");
            Assert.DoesNotContain(player.Errors, error => error.Contains("Exception"));
        }
        road.AssertWalletsFollowMatches();
    }

    void AssertFollowsBoard(Operator.Match match, SeenBoard board)
    {
        var seats = Matches.Seats(match);
        // Who forfeited on the board or left according to the operator is not ranked by score, so
        // only the rest are compared with each other.
        var stayed = Array.FindAll(board.Seats, row => !row.IsForfeited && !seats[row.Seat - 1].HasLeft);
        // Counted from the later of the board's end and the calm. With an end at 80, calm at 95
        // and settlement at 97 the wait is 2; a settlement during the storm gives a negative wait
        // and passes.
        var wait = round.OverAt[match.Id] - Math.Max(board.EndedAt!.Value, round.CalmAt);
        Demand(wait < SettlesWithin, $"Match {match.Id} waited {wait:0} s for its settlement");

        // Two seats must have moved for a match to count as played; otherwise the fees have to go
        // back.
        var isPlayed = board.Seats.Count(row => row.HasMoved) >= 2;
        if (!isPlayed) Demand(seats[0].Refund > 0, $"Match {match.Id} was hardly played, but is paid");
        if (!isPlayed || stayed.Length == 0) return;
        Demand(seats.Sum(seat => seat.Prize) == match.Template.Pool, $"Match {match.Id} was played, but is not paid");

        foreach (var row in stayed)
        {
            var seat = seats[row.Seat - 1];
            // Equal scores may stand in any order among themselves. With 50, 30 and 30, each 30
            // may have place 2 or 3, while the 50 must have place 1.
            var worstPlace = stayed.Count(other => other.Score >= row.Score);
            var bestPlace = 1 + stayed.Count(other => other.Score > row.Score);
            Demand(seat.Rank >= bestPlace && seat.Rank <= worstPlace && seat.Score == row.Score,
                $"Seat {seat.No} of match {match.Id} has not its place on the board");
            // Reads as (Prize > 0) == (Rank <= Winners): a prize within the paid places, and none
            // below them.
            Demand(seat.Prize > 0 == seat.Rank <= match.Template.Winners, $"Seat {seat.No} has not its prize");
        }
        Demand(seats.MaxBy(seat => seat.Prize)!.Rank == 1, $"The first of match {match.Id} has not the first prize");
    }

    /// <summary>Who is out of a match before its end may be told just that, and what becomes of the fee.</summary>
    void AssertTold(RoadPlayer player, Entry entry)
    {
        var read = player.HasRead;
        var seat = entry.MatchId is { } id ? Matches.Seats(Matches.WithId(id)).Find(s => s.EntryId == entry.Id) : null;
        var (isRefunded, shown) = (entry.State == EntryState.Refunded, player.ResultOf(entry.MatchId ?? 0));
        // A final result on screen must be the one that is due. Without one, a refunded entry
        // needs a word of the refund, and an entry that is not refunded passes only if it won
        // nothing and its player was told to go on. A winner who was shown no result therefore
        // fails.
        var isTold = seat is not null && shown is not ("" or "Processing")
            ? shown == Road.ResultDue(seat)
            : isRefunded ? read("has been refunded") || read("refund confirmed") || read("Entry released.")
                || seat is { HasLeft: true } && read("will be refunded")
            : seat is { Prize: 0 } && read("You can join another game now");
        Demand(isTold, $"{player.Name} was not told of an entry that is {entry.State} (shown: \"{shown}\")");
        // Holds even for a player who was also told the right thing.
        Demand(isRefunded || !read("has been refunded"), $"{player.Name} was told of a refund that never was");
    }

    void Demand(bool isSo, string otherwise)
    {
        if (isSo) return;
        // Gathered only on failure. A match never seen to be over shows 0.0 as its time.
        var facts = round.Matches.SelectMany(match => Matches.Seats(match)
            .Select(seat => $"{seat.No}: player {seat.PlayerId}, left \"{seat.LeftBy}\", place {seat.Rank}, "
                + $"score {seat.Score}, prize {seat.Prize}; on the board {round.BoardOf(match)?.Seats[seat.No - 1]}")
            .Prepend($"Match {match.Id} {match.State} at {round.OverAt.GetValueOrDefault(match.Id):0.0} "
                + $"{match.Reason}; its board ended at {round.BoardOf(match)?.EndedAt:0.0}"));
        Assert.Fail($"{otherwise}.\n{string.Join('\n', [.. round.Mishaps, .. facts])}\n{road.Story(40)}");
    }
}
