namespace LudoMivel.Operator;

/// <summary>The one reply that tells a player's program about its match, from the queue to the end.</summary>
/// <param name="address">Under which the player's program reaches the operator.</param>
/// <param name="ticket">Admits this player to the match's room.</param>
public sealed class MatchReply(Match match, MatchRules rules, IReadOnlyList<Seat> seats, Func<int, Player> player,
    Seat own, string address, string ticket)
{
    readonly Template template = match.Template;

    /// <summary>One who has left and is refunded all the same is sent to the result.</summary>
    bool IsOutWithNothing => own.HasLeft && own.Refund == 0;

    public static string Stamp(DateTimeOffset? time) => time is { } at ? $"{at.UtcDateTime:s}Z" : "";

    /// <summary>What a player sees of another, or of itself.</summary>
    public static object Person(Player person, Player asking) => new
    {
        user_id = person.Id.ToString(),
        player_id = person.Id.ToString(),
        display_name = person.Name,
        country_code = person.Country,
        avatar_id = person.Portrait,
        avatar_url = person.PhotoPath,
        is_local = person.Id == asking.Id
    };

    public object Build(DateTimeOffset now) => match.State switch
    {
        MatchState.Preparing => Preparing(now, match.CreatedAt + rules.Prepare),
        MatchState.Cancelled => Cancelled(),
        MatchState.Live when !own.HasLeft => Live(),
        _ => Over()
    };

    object Preparing(DateTimeOffset now, DateTimeOffset deadline)
    {
        var ready = seats.Count(s => s.ReadyAt != null);
        var left = Math.Max(0, (int)Math.Ceiling((deadline - now).TotalSeconds));
        return new
        {
            state = "matched",
            match_status = "ready",
            lifecycle_state = ready == 0 ? "prestart_connect" : "prestart_waiting_ready",
            next_action = own.ReadyAt == null ? "connect_fusion_and_ready" : "wait_for_other_players",
            started = false,
            terminal = false,
            reconnectable = false,
            match_id = match.Id.ToString(),
            match_ref = match.Ref,
            room_code = match.Code,
            ready_players = ready,
            required_players = template.Seats,
            max_players = template.Seats,
            ready_deadline_at = Stamp(deadline),
            seconds_left = left,
            data = Data("ready", preparation: new
            {
                state = "waiting_ready",
                ready_players = ready,
                required_players = template.Seats,
                all_players_ready = false,
                ready_deadline_at = Stamp(deadline),
                seconds_left = left
            })
        };
    }

    object Live() => new
    {
        state = "live",
        match_status = "live",
        lifecycle_state = "live",
        next_action = "wait_for_countdown",
        started = true,
        started_at = Stamp(match.StartedAt),
        terminal = false,
        reconnectable = true,
        match_id = match.Id.ToString(),
        match_ref = match.Ref,
        room_code = match.Code,
        ready_players = template.Seats,
        required_players = template.Seats,
        max_players = template.Seats,
        data = Data("live", preparation: new
        {
            state = "live",
            ready_players = template.Seats,
            required_players = template.Seats,
            all_players_ready = true,
            runtime_phase = "live"
        })
    };

    object Cancelled() => new
    {
        success = false,
        code = "MATCH_CANCELLED_BEFORE_START",
        message = template.WithRefund("Match cancelled."),
        state = "cancelled",
        match_status = "cancelled",
        settlement_status = "refunded",
        lifecycle_state = "cancelled_refunded",
        next_action = "return_home",
        started = false,
        terminal = true,
        cancelled = true,
        refunded = true,
        match_id = match.Id.ToString(),
        match_ref = match.Ref
    };

    object Over() => new
    {
        success = false,
        code = IsOutWithNothing ? "seat_left" : "match_ended",
        message = IsOutWithNothing ? "You have left this match." : "This match has ended.",
        state = "ended",
        match_status = match.State.ToString().ToLowerInvariant(),
        settlement_status = match.IsOver ? "settled" : "pending",
        started = true,
        started_at = Stamp(match.StartedAt),
        terminal = true,
        match_id = match.Id.ToString(),
        match_ref = match.Ref
    };

    object Data(string status, object preparation) => new
    {
        match_id = match.Id.ToString(),
        match_ref = match.Ref,
        fusion_session_name = match.Room,
        room_name = match.Room,
        room_code = match.Code,
        match_code = match.Code,
        join_ticket = ticket,
        shared_mode = true,
        mode = template.Mode,
        match_variant = template.Variant,
        entry_fee = (int)template.Fee,
        entry_fee_amount = Wallets.Exact(template.Fee),
        currency = match.Currency,
        prize_pool = (int)template.Pool,
        prize_pool_amount = Wallets.Exact(template.Pool),
        platform_fee = Template.PlatformFeePercent,
        turn_time_seconds = template.TurnSeconds,
        match_time_seconds = rules.SecondsOf(match),
        countdown_seconds = MatchRules.CountdownSeconds,
        max_players = template.Seats,
        winner_count = template.Winners,
        match_started = match.StartedAt != null,
        match_status = status,
        started_at = Stamp(match.StartedAt),
        created_at = Stamp(match.CreatedAt),
        local_player_id = own.PlayerId.ToString(),
        local_user_id = own.PlayerId.ToString(),
        local_seat_no = own.No,
        country_code = player(own.PlayerId).Market,
        all_players_ready = match.StartedAt != null,
        players = seats.Select(Row),
        transport = new { mode = "shared" },
        settlement = new { submit_result_url = address + "match/submit-settlement.php", settlement_token = own.Token },
        preparation
    };

    object Row(Seat seat)
    {
        var person = player(seat.PlayerId);
        return new
        {
            player_id = seat.PlayerId.ToString(),
            user_id = seat.PlayerId.ToString(),
            display_name = person.Name,
            real_country_code = person.Country,
            country_code = person.Country,
            avatar_id = person.Portrait,
            avatar_url = person.PhotoPath,
            seat_no = seat.No,
            seat_hint = seat.No - 1,
            join_status = seat.HasLeft ? "finished" : "joined",
            is_local = seat.No == own.No,
            is_ready = seat.ReadyAt != null,
            turns_taken = seat.Turns,
            moves_made = seat.Moves,
            skips_used = seat.Skips,
            score = seat.Score,
            has_moved = seat.Moves > 0
        };
    }
}
