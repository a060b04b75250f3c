namespace LudoMivel.Operator;

/// <summary>Ends matches: keeps the players' reports, has the referee judge them, and pays out once.</summary>
public sealed class Settlement(
    Database database, TimeProvider clock, Players players, Ledger ledger, Matches matches, TurnEvents events,
    Attendance attendance, Witness witness, Academy academy, MatchRules rules, ILogger log)
{
    readonly Bulkhead bulkhead = new(log);
    readonly DateTimeOffset upSince = clock.GetUtcNow();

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
            bulkhead.Run(match.Id, () =>
            {
                if (Now > rules.ClockEnd(match) + rules.Forgotten) End(match);
                else database.Do(() => TrySettle(match));
            });
    }

    /// <summary>Ends a match now, by what is known of it without anybody's report.</summary>
    public void End(Match match) => database.Do(() =>
    {
        if (match.State == MatchState.Preparing) matches.Cancel(match, "Ended by the operator.");
        if (match.State is MatchState.Live or MatchState.Ended)
            Settle(match, RefereeOf(match, witness.Look(match), Reports(match)).ByOwnEyes());
    });

    object Submit(Ask ask)
    {
        var match = matches.WithId(ask.Int("match_id"));
        var seat = Reporter(match, ask);
        if (match.IsOver) return Answer(match, wasSettled: true);
        if (match.State == MatchState.Preparing)
            throw new Refusal(409, "match_not_finished", "The match has not started yet.");

        var report = Json.Read<SettlementReport>(ask.Body).Trimmed();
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

    List<Claim> Reports(Match match) =>
        database.All<Claim>($"SELECT * FROM report WHERE match_id={match.Id} ORDER BY at");

    Referee RefereeOf(Match match, RoomBoard? room, List<Claim> claims) => new(match, matches.Seats(match), claims,
        new(room, new(() => events.Replay(match)), events.Last(match), upSince,
            seat => attendance.IsInRoom(match, players.WithId(seat.PlayerId)),
            seat => attendance.IsLeftBehind(match, players.WithId(seat.PlayerId))),
        rules, Now);

    void TrySettle(Match match)
    {
        var (room, claims) = (witness.Look(match), Reports(match));
        if (claims.Count == 0 && room is not { HasEnded: true }) return;
        if (RefereeOf(match, room, claims) is not { HasEnded: true } referee) return;
        database.Run($"UPDATE match SET state='Ended', ended_at={Now} WHERE id={match.Id} AND state='Live'");
        if (referee.Decide() is { } standings) Settle(match, standings);
    }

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
        else if (match.Template.IsFree) Reward(match);
        else Pay(match);
    }

    void Reward(Match match)
    {
        if (matches.Seats(match).Find(seat => seat.IsWinner) is { } winner)
            database.Run($"""
                UPDATE seat SET prize={academy.RewardWin(match, players.WithId(winner.PlayerId))}
                WHERE match_id={match.Id} AND no={winner.No}
                """);
        database.Run($"UPDATE entry SET state='Settled' WHERE match_id={match.Id}");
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
                match_variant = match.Template.Variant,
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
            avatar_url = player.PhotoPath,
            rank = seat.Rank,
            is_winner = seat.IsWinner,
            score = seat.Score,
            prize_amount = Wallets.Exact(seat.Prize),
            refund_amount = Wallets.Exact(seat.Refund),
            refund_reason = seat.Refund > 0 ? match.Reason : "",
            left_by = seat.LeftBy,
            skips_used = seat.Skips
        };
    }
}
