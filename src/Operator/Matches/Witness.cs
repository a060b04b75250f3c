using LudoMivel.Game;
using LudoMivel.Rooms;

namespace LudoMivel.Operator;

/// <summary>
/// Watches each match on the relay, whose copy of the board is the one that all players see and only the holder writes.
/// Nothing a player tells the operator changes it, and what it saw outlasts a restart.
/// </summary>
public sealed class Witness(Database database, Relay relay, TimeProvider clock)
{
    readonly LudoMatchState copy = new();

    /// <summary>The board now, or as it was last seen; none if it never was. An end is final.</summary>
    public RoomBoard? Look(Match match) => database.Do(() =>
    {
        var kept = database.One<string>($"SELECT body FROM seen_board WHERE match_id={match.Id}");

        // A board that only one player could ever see proves nothing.
        if (kept is null && relay.UsersIn(match.Room).Distinct().Count() < 2) return null;
        var seen = kept is null or "" ? null : Json.Read<RoomBoard>(kept);
        if (seen is { HasEnded: true }) return seen;
        if (relay.TryRead(match.Room, copy.Shared) && copy.MatchStarted == 1) seen = Read(match, seen);
        var body = seen is null ? "" : Json.Write(seen);
        if (body != kept) database.Run($"INSERT OR REPLACE INTO seen_board VALUES({match.Id}, {body})");
        return seen;
    });

    RoomBoard Read(Match match, RoomBoard? before)
    {
        var now = clock.GetUtcNow();
        var seats = Enumerable.Range(1, match.Template.Seats).Select(no =>
        {
            var seat = FinishedSeat.Of(copy, no);
            var since = before?.Seats[no - 1] is { } old && old.State.Total == seat.Total ? old.Since : now;
            return new RoomBoard.Row(seat, since);
        });
        return new([.. seats], copy.MatchEnded == 1, copy.IsMatchExpiredPendingEnd);
    }
}
