namespace LudoMivel.Operator;

/// <summary>Keeps what the players' programs report of their own turns. The same event counts once.</summary>
public sealed class TurnEvents(Database database, TimeProvider clock, Matches matches)
{
    const int SkipsAllowed = 2;

    public void Map(Desk desk) => desk.Post("match/report-turn-event.php", Report);

    object Report(Ask ask)
    {
        var (match, body) = (matches.Asked(ask), ask.Body);
        var turn = Json.Read<TurnEvent>(body);
        if (string.IsNullOrEmpty(turn.ClientEventId)) throw new Refusal(400, "INVALID_PAYLOAD", "The event has no id.");
        var seat = matches.SeatOf(match, ask.Player);
        if (seat.No != turn.SeatNo) throw new Refusal(403, "NOT_YOUR_SEAT", "This seat belongs to another player.");
        if (match.State == MatchState.Preparing)
            throw new Refusal(409, "MATCH_NOT_STARTED", "The match has not started yet.");
        if (turn.IsMove && !Board.IsPossible(turn))
            throw new Refusal(422, "IMPOSSIBLE_MOVE", "This move is against the rules.");

        var isNew = !match.IsOver && database.Run($"""
            INSERT OR IGNORE INTO turn_event(match_id, client_event_id, body, at)
            VALUES({match.Id}, {turn.ClientEventId}, {body.ToJsonString()}, {clock.GetUtcNow()})
            """) > 0;
        if (isNew) Count(match, turn);
        return new
        {
            recorded = isNew,
            result_ready = match.IsOver,
            settlement_status = match.IsOver ? "settled" : "pending"
        };
    }

    public Board Replay(Match match) => new(database
        .All<string>($"SELECT body FROM turn_event WHERE match_id={match.Id} ORDER BY id")
        .Select(Json.Read<TurnEvent>));

    public DateTimeOffset? Last(Match match) =>
        database.One<DateTimeOffset?>($"SELECT max(at) FROM turn_event WHERE match_id={match.Id}");

    void Count(Match match, TurnEvent turn)
    {
        var skips = turn.MoveJson?.SkipCount ?? 0;
        var leftBy = turn.ActionType == "quit" ? "quit" : skips > SkipsAllowed ? "skips" : "";
        database.Run($"""
            UPDATE seat SET turns=max(turns, {turn.TurnNo}), skips=max(skips, {skips}), moves=moves+{turn.IsMove},
              score=CASE WHEN {turn.IsMove} THEN {turn.ScoreAfter} ELSE score END,
              left_by=CASE WHEN left_by='' THEN {leftBy} ELSE left_by END
            WHERE match_id={match.Id} AND no={turn.SeatNo}
            """);
    }
}
