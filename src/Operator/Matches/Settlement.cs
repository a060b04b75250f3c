namespace LudoMivel.Operator;

/// <summary>
/// Ends matches: takes the first report that fits the reported moves, pays out once, and answers the others the same.
/// </summary>
public sealed class Settlement(
    Database database, TimeProvider clock, Players players, Ledger ledger, Matches matches, TurnEvents events,
    Attendance attendance, MatchRules rules)
{
    /// <summary>The players' clocks may run out a little before ours.</summary>
    static readonly TimeSpan ClockSlack = TimeSpan.FromSeconds(5);

    /// <summary>
    /// A turn reported later than this after the end shows that the match went on: the report was false.
    /// </summary>
    static readonly TimeSpan Late = TimeSpan.FromSeconds(12);

    DateTimeOffset Now => clock.GetUtcNow();

    public void Map(Desk desk)
    {
        desk.Post("match/submit-settlement.php", Submit, Access.OwnToken);
        desk.Post("match/get-match-result.php", Result);
    }

    /// <summary>Settles what has waited long enough for a fitting report, and what nobody reports at all.</summary>
    public void Turn()
    {
        Match[] running = [.. matches.InState(MatchState.Live), .. matches.InState(MatchState.Ended)];
        attendance.Note(running);
        foreach (var match in running)
            if (Now > ClockEnd(match) + rules.Forgotten) End(match);
            else database.Do(() => TrySettle(match));
    }

    /// <summary>
    /// Ends a match now, by the moves that were reported. Who was gone while others played on is out.
    /// </summary>
    public void End(Match match) => database.Do(() =>
    {
        if (match.State == MatchState.Preparing) matches.Cancel(match, "Ended by the operator.");
        if (match.State is not (MatchState.Live or MatchState.Ended)) return;
        var board = events.Replay(match);
        var playedOn = events.Last(match) - rules.Gone;
        Settle(match, matches.Seats(match).Select(s => new Standing(s.No, board.Score(s.No), board.Moves(s.No),
            s.HasLeft || s.SeenAt < playedOn || IsLeftBehind(s))));
    });

    object Submit(Ask ask)
    {
        var match = matches.WithId(ask.Int("match_id"));
        var seat = Reporter(match, ask);
        if (match.IsOver) return Answer(match, wasSettled: true);
        if (match.State == MatchState.Preparing)
            throw new Refusal(409, "match_not_finished", "The match has not started yet.");

        var report = Json.Read<SettlementReport>(ask.Body);
        matches.Seen(seat);
        database.Run($"""
            INSERT INTO report(match_id, seat_no, body, at) VALUES({match.Id}, {seat.No}, {Json.Write(report)}, {Now})
            ON CONFLICT DO UPDATE SET body=excluded.body, at=excluded.at
            """);
        TrySettle(match);
        return Answer(matches.WithId(match.Id), wasSettled: false);
    }

    /// <summary>The seat whose settlement token or signed-in player sends the report.</summary>
    Seat Reporter(Match match, Ask ask)
    {
        var tokens = new[] { ask.Bearer, ask.Headers["X-Settlement-Token"].ToString() };
        if (matches.Seats(match).Find(s => tokens.Contains(s.Token)) is { } seat) return seat;
        if (ask.Player == Player.Nobody) throw new Refusal(401, "invalid_token", "This settlement token is not valid.");
        return matches.SeatOf(match, ask.Player);
    }

    DateTimeOffset ClockEnd(Match match) => match.StartedAt!.Value.AddSeconds(rules.SecondsOf(match));

    bool IsGone(Seat seat) => Now - seat.SeenAt > rules.Gone || IsLeftBehind(seat);

    /// <summary>Who has reported the end was there to see it.</summary>
    bool IsLeftBehind(Seat seat) =>
        attendance.IsLeftBehind(matches.WithId(seat.MatchId), players.WithId(seat.PlayerId))
        && database.One<int>($"SELECT count(*) FROM report WHERE match_id={seat.MatchId} AND seat_no={seat.No}") == 0;

    /// <summary>By its clock, or before it: one player is left, or nobody has a token left to move.</summary>
    bool HasEnded(Match match, List<Seat> seats, Board board)
    {
        var playing = seats.FindAll(s => !s.HasLeft && !IsGone(s));
        return Now >= ClockEnd(match) - ClockSlack || playing.Count < 2 || playing.TrueForAll(s => board.IsHome(s.No));
    }

    void TrySettle(Match match)
    {
        var lastTurn = events.Last(match) ?? match.CreatedAt;
        var reports = database.All<string>(
            $"SELECT body FROM report WHERE match_id={match.Id} AND at>{lastTurn - Late} ORDER BY at")
            .ConvertAll(Json.Read<SettlementReport>);
        if (reports.Count == 0) return;
        var board = events.Replay(match);
        var seats = matches.Seats(match);
        if (!HasEnded(match, seats, board)) return;
        database.Run($"UPDATE match SET state='Ended', ended_at={Now} WHERE id={match.Id} AND state='Live'");

        var fitting = reports.Find(r => IsBacked(r, seats) && (Fits(r, seats, board) || IsShared(r, seats, reports)));
        if (fitting != null) Settle(match, seats.Select(s => Standing(fitting.Seat(s.No)!, board)));
        else if (match.EndedAt < Now - rules.Doubt && lastTurn < Now - rules.Doubt) End(match);
    }

    static Standing Standing(ReportedSeat row, Board board) =>
        new(row.SeatNo, row.IsOut ? 0 : row.Score, row.IsOut ? board.Moves(row.SeatNo) : row.MovesMade, row.IsOut);

    /// <summary>Nobody is out only because an opponent says so.</summary>
    bool IsBacked(SettlementReport report, List<Seat> seats) =>
        seats.TrueForAll(s => report.Seat(s.No) is { } row && (row.IsOut ? s.HasLeft || IsGone(s) : !s.HasLeft));

    static bool Fits(SettlementReport report, List<Seat> seats, Board board) =>
        seats.TrueForAll(s => report.Seat(s.No) is { } row
            && (row.IsOut || row.Score == board.Score(s.No) && row.MovesMade == board.Moves(s.No)));

    /// <summary>Most of those who are still in say the same.</summary>
    static bool IsShared(SettlementReport report, List<Seat> seats, List<SettlementReport> reports) =>
        2 * reports.Count(other => seats.TrueForAll(s => report.Seat(s.No) == other.Seat(s.No)))
        > seats.Count(s => !report.Seat(s.No)!.IsOut);

    void Settle(Match match, IEnumerable<Standing> standings)
    {
        var isFirst = database.Run($"""
            UPDATE match SET state='Settled', ended_at=coalesce(ended_at, {Now})
            WHERE id={match.Id} AND state IN ('Live', 'Ended')
            """) > 0;
        if (!isFirst) return;

        var verdict = new Verdict(match.Template, standings);
        foreach (var place in verdict.Places)
            database.Run($"""
                UPDATE seat SET score={place.Score}, rank={place.Rank}, is_winner={place.IsWinner}, prize={place.Prize}
                WHERE match_id={match.Id} AND no={place.SeatNo}
                """);
        if (verdict.IsRefund)
        {
            database.Run(
                $"UPDATE match SET reason='Entry refunded because too few players made a move' WHERE id={match.Id}");
            matches.RefundAll(match);
        }
        else Pay(match);
    }

    void Pay(Match match)
    {
        var seats = matches.Seats(match);
        var fee = match.Template.Fee;
        ledger.Book(new("match", $"{match.Id}", $"Match {match.Code} settled"),
        [
            .. seats.Select(s => new Posting(Account.Entry(s.EntryId, match.Currency), -fee)),
            .. seats.Select(s => new Posting(Account.Withdrawable(players.WithId(s.PlayerId)), s.Prize)),
            new Posting(Account.Fees(match.Currency), seats.Sum(s => fee - s.Prize))
        ]);
        database.Run($"UPDATE entry SET state='Settled' WHERE match_id={match.Id}");
    }

    object Answer(Match match, bool wasSettled)
    {
        if (!match.IsOver)
            return new
            {
                match_id = match.Id,
                result_ready = false,
                status = "pending",
                settlement_status = "pending",
                code = "SETTLEMENT_PENDING"
            };
        var isRefund = matches.Seats(match)[0].Refund > 0;
        return new
        {
            match_id = match.Id,
            result_ready = true,
            already_settled = wasSettled,
            status = "settled",
            settlement_status = isRefund ? "refunded" : "settled",
            settlement_type = isRefund ? "refund_all" : "payout"
        };
    }

    object Result(Ask ask)
    {
        var match = matches.Asked(ask);
        if (!match.IsOver)
            return new
            {
                success = false,
                code = match.State == MatchState.Ended ? "settlement_pending" : "match_not_finished",
                message = "The result is not ready yet."
            };

        var seats = matches.Seats(match);
        return new
        {
            status = "settled",
            refund_reason = match.Reason,
            match = new
            {
                match_id = match.Id,
                room_code = match.Code,
                mode_key = match.Template.Mode,
                match_variant = "classic",
                max_players = match.Template.Seats,
                reward_currency_code = match.Currency,
                prize_pool = Wallets.Exact(match.Template.Pool)
            },
            local_player = Row(seats.First(s => s.PlayerId == ask.Player.Id), match),
            players = seats.OrderBy(s => s.Rank).Select(s => Row(s, match))
        };
    }

    object Row(Seat seat, Match match)
    {
        var player = players.WithId(seat.PlayerId);
        return new
        {
            user_id = seat.PlayerId,
            seat_no = seat.No,
            display_name = player.Name,
            country_code = player.Country,
            avatar_id = player.Avatar,
            rank = seat.Rank,
            is_winner = seat.IsWinner,
            score = seat.Score,
            prize_amount = Wallets.Exact(seat.Prize),
            refund_amount = Wallets.Exact(seat.Refund),
            refund_reason = seat.Refund > 0 ? match.Reason : ""
        };
    }
}
