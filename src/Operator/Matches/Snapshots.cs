using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

/// <summary>The latest board of each running match, so that a lost room can be played on.</summary>
public sealed class Snapshots(Database database, TimeProvider clock, Matches matches, MatchRooms rooms,
    MatchRules rules, Witness witness)
{
    public const string NotFound = "RECOVERY_SNAPSHOT_NOT_FOUND";

    /// <summary>Several times the longest board, in characters.</summary>
    const int Longest = 16 * 1024;

    DateTimeOffset Now => clock.GetUtcNow();

    public void Map(Desk desk)
    {
        desk.Post("match/save-reconnect-snapshot.php", Save);
        desk.Post("match/acquire-recovery-snapshot.php", Acquire);
    }

    sealed record Snapshot(
        int MatchId, int Generation, int Version, string Body, DateTimeOffset SavedAt, string Lease, int LeasePlayer,
        DateTimeOffset LeaseUntil);

    object Save(Ask ask)
    {
        var match = Named(ask);
        if (match.IsOver)
            throw new Refusal(409, "MATCH_NOT_RECONNECTABLE", "The match is over.")
            {
                More = new { settlement_status = match.State == MatchState.Cancelled ? "refunded" : "settled" }
            };
        if (match.State == MatchState.Preparing)
            throw new Refusal(409, "MATCH_NOT_STARTED", "The match has not started yet.");

        // What the room shows now is kept at once: it would be lost with the relay.
        witness.Look(match);

        var body = ask.Body["snapshot"] as JsonObject
            ?? throw new Refusal(400, "INVALID_PAYLOAD", "The snapshot is missing.");
        var sent = Json.Read<SentSnapshot>(body);
        var text = body.ToJsonString();
        var kept = Of(match);
        if (sent.RecoveryGeneration < 0 || sent.RecoveryGeneration > (kept?.Generation ?? 0) || text.Length > Longest)
            throw new Refusal(422, "IMPOSSIBLE_SNAPSHOT", "This is no board of this match.");
        if (kept != null && kept.LeaseUntil > Now && kept.Lease != ask.Text("lease_token"))
            throw new Refusal(409, "RECOVERY_PENDING", "Another player is restoring the match.");
        if (kept != null && sent.RecoveryGeneration < kept.Generation)
            throw new Refusal(409, "SNAPSHOT_OUTDATED", "The match was restored in the meantime.");

        // Neither is an error: an honest copy may arrive after a newer one, or after the board has changed hands.
        var isOlder = kept != null && sent.StateVersion < kept.Version && !rooms.IsHeldBy(ask.Player, match);
        if (isOlder || rooms.IsHeldByAnother(ask.Player, match))
            return new { idempotent = true, state_version = kept?.Version ?? 0 };

        database.Run($"""
            INSERT OR REPLACE INTO snapshot(match_id, generation, version, body, saved_at)
            VALUES({match.Id}, {sent.RecoveryGeneration}, {sent.StateVersion}, {text}, {Now})
            """);
        return new
        {
            reconnectable = true,
            state_version = sent.StateVersion,
            recovery_generation = sent.RecoveryGeneration
        };
    }

    /// <summary>
    /// Hands the board to one player at a time, who must save it back before anyone else may restore it.
    /// </summary>
    object Acquire(Ask ask)
    {
        var match = Named(ask);
        if (match.State != MatchState.Live)
            throw new Refusal(409, "MATCH_NOT_RECONNECTABLE", "The match is not running.")
            {
                More = new { terminal = match.State != MatchState.Preparing }
            };
        var kept = Of(match) ?? throw new Refusal(404, NotFound, "No board was saved for this match.");

        // Only the room's holder can restore: a lease that another keeps renewing must not freeze the match.
        var isHeld = kept.LeaseUntil > Now && (kept.LeasePlayer == ask.Player.Id || !rooms.IsHeldBy(ask.Player, match));
        if (isHeld && kept.LeasePlayer != ask.Player.Id || rooms.IsHeldByAnother(ask.Player, match))
            throw new Refusal(409, "RECOVERY_PENDING", "Another player is restoring the match.");
        var lease = isHeld ? kept.Lease : Players.NewToken();
        var generation = isHeld ? kept.Generation : kept.Generation + 1;
        var until = Now + rules.Lease;
        database.Run($"""
            UPDATE snapshot SET lease={lease}, lease_player={ask.Player.Id},
              lease_until={until}, generation={generation}
            WHERE match_id={match.Id}
            """);
        return new
        {
            reconnectable = true,
            lease_token = lease,
            lease_expires_at = MatchReply.Stamp(until),
            lease_seconds = (int)rules.Lease.TotalSeconds,
            state_version = kept.Version,
            recovery_generation = generation,
            snapshot_age_seconds = (int)(Now - kept.SavedAt).TotalSeconds,
            snapshot = JsonNode.Parse(kept.Body)
        };
    }

    sealed record SentSnapshot(int StateVersion, int RecoveryGeneration);

    Snapshot? Of(Match match) => database.One<Snapshot>($"SELECT * FROM snapshot WHERE match_id={match.Id}");

    Match Named(Ask ask)
    {
        var match = matches.Asked(ask);
        if (matches.SeatOf(match, ask.Player).HasLeft) throw new Refusal(409, "SEAT_LEFT", "You have left this match.");
        if (ask.Text("match_ref") != match.Ref || ask.Text("room_name") != match.Room)
            throw new Refusal(409, "MATCH_IDENTITY_MISMATCH", "This is another match.");
        return match;
    }
}
