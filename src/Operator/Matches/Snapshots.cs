namespace LudoMivel.Operator;

/// <summary>
/// Answers programs that hold a match's board themselves, as they do where no backend does: here there is nothing to
/// save, and a lost room gets its board back without them.
/// </summary>
public sealed class Snapshots(Matches matches)
{
    public void Map(Desk desk)
    {
        desk.Post("match/save-reconnect-snapshot.php", Save);
        desk.Post("match/acquire-recovery-snapshot.php", Acquire);
    }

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
        return new { idempotent = true };
    }

    object Acquire(Ask ask)
    {
        var match = Named(ask);
        if (match.State == MatchState.Live)
            throw new Refusal(409, "RECOVERY_PENDING", "The match is being restored.");
        throw new Refusal(409, "MATCH_NOT_RECONNECTABLE", "The match is not running.")
        {
            More = new { terminal = match.State != MatchState.Preparing }
        };
    }

    Match Named(Ask ask)
    {
        var match = matches.Asked(ask);
        if (matches.SeatOf(match, ask.Player).HasLeft) throw new Refusal(409, "SEAT_LEFT", "You have left this match.");
        if (ask.Text("match_ref") != match.Ref || ask.Text("room_name") != match.Room)
            throw new Refusal(409, "MATCH_IDENTITY_MISMATCH", "This is another match.");
        return match;
    }
}
