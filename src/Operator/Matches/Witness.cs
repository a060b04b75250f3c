using LudoMivel.Game;
using LudoMivel.Rooms;

namespace LudoMivel.Operator;

/// <summary>
/// Watches each match on the relay, whose copy of the board is the one that all players see and only the holder writes.
/// Nothing a player tells the operator changes it. What it saw is lost when the operator restarts.
/// </summary>
public sealed class Witness(Relay relay, TimeProvider clock)
{
    readonly Lock gate = new();
    readonly LudoMatchState copy = new();

    /// <summary>The matches whose room has held two players: a board that only one could see proves nothing.</summary>
    readonly Dictionary<int, RoomBoard?> watched = [];

    /// <summary>The board now, or as it was last seen; none if it never was. An end is final.</summary>
    public RoomBoard? Look(Match match)
    {
        lock (gate)
        {
            var present = relay.UsersIn(match.Room).Distinct().Count();
            if (!watched.TryGetValue(match.Id, out var seen) && present < 2) return null;
            if (seen is { HasEnded: true }) return seen;
            if (relay.TryRead(match.Room, copy.Shared) && copy.MatchStarted == 1) seen = Read(match, seen);
            return watched[match.Id] = seen is null ? null : seen with { IsPlayedOn = !seen.HasEnded && present > 0 };
        }
    }

    public void ForgetAllBut(IEnumerable<Match> running)
    {
        lock (gate)
            foreach (var over in watched.Keys.Except(running.Select(match => match.Id)).ToArray()) watched.Remove(over);
    }

    RoomBoard Read(Match match, RoomBoard? before)
    {
        var now = clock.GetUtcNow();
        var seats = Enumerable.Range(1, match.Template.Seats).Select(no =>
        {
            var seat = FinishedSeat.Of(copy, no);
            var since = before?.Seats[no - 1] is { } old && old.State.Total == seat.Total ? old.Since : now;
            return new RoomBoard.Row(seat, since);
        });
        return new([.. seats], copy.MatchEnded == 1, IsPlayedOn: false);
    }
}
