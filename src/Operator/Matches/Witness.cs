using LudoMivel.Game;
using LudoMivel.Rooms;

namespace LudoMivel.Operator;

/// <summary>
/// Watches each match on the relay, whose copy of the board is the one that all players see and only the holder writes.
/// Nothing a player tells the operator changes it, and what it saw outlasts a restart.
/// </summary>
public sealed class Witness
{
    readonly Database database;
    readonly Relay relay;
    readonly TimeProvider clock;
    readonly Bulkhead bulkhead;
    readonly LudoMatchState copy = new();

    /// <summary>Matches whose end was kept as it came. Until the next look, the holder may take it back.</summary>
    readonly HashSet<int> justEnded = [];

    public Witness(Database database, Relay relay, TimeProvider clock, ILogger log)
    {
        (this.database, this.relay, this.clock, bulkhead) = (database, relay, clock, new(log));
        relay.KeepFirst(copy.End, KeepEnd);
    }

    /// <summary>The board now, or as it was last seen; none if it never was. An end is final.</summary>
    public RoomBoard? Look(Match match) => database.Do(() =>
    {
        justEnded.Remove(match.Id);
        return Keep(match);
    });

    /// <summary>
    /// Before any player sees it: otherwise an operator that is killed at this moment would settle by the board from
    /// before the last turn.
    /// </summary>
    void KeepEnd(string room)
    {
        var id = int.Parse(room.AsSpan(Match.RoomPrefix.Length));
        bulkhead.Run(id, () => database.Do(() =>
        {
            var match = database.One<Match>($"SELECT * FROM match WHERE id={id} AND state='Live'");
            if (match is null || IsFinal(match, BoardIn(Kept(match)))) return;
            justEnded.Add(id);
            Keep(match);
        }));
    }

    RoomBoard? Keep(Match match)
    {
        var kept = Kept(match);

        // A board that only one player could ever see proves nothing.
        if (kept is null && relay.UsersIn(match.Room).Distinct().Count() < 2) return null;
        var seen = BoardIn(kept);
        if (IsFinal(match, seen)) return seen;
        if (relay.TryRead(match.Room, copy.Shared) && copy.MatchStarted == 1) seen = Read(match, seen);
        var body = seen is null ? "" : Json.Write(seen);
        if (body != kept) database.Run($"INSERT OR REPLACE INTO seen_board VALUES({match.Id}, {body})");
        return seen;
    }

    bool IsFinal(Match match, RoomBoard? seen) => seen is { HasEnded: true } && !justEnded.Contains(match.Id);

    string? Kept(Match match) => database.One<string>($"SELECT body FROM seen_board WHERE match_id={match.Id}");

    static RoomBoard? BoardIn(string? kept) => kept is null or "" ? null : Json.Read<RoomBoard>(kept);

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
