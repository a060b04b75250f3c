/*
 * Copies a match's state into a saved snapshot and back, by tables that pair each shared value
 * with its snapshot field. Capture and Apply walk the same tables, so a row added to one of them
 * is both saved and restored. The started and ended flags and the match clock stand outside the
 * tables and are handled by name in both methods. Fit has to hold before Apply, which takes its
 * loop lengths from the saved arrays. Seat names and user ids are only checked for length here,
 * not copied.
 */
using LudoMivel.Rooms;

namespace LudoMivel.Game;

/// <summary>Which value of a match stands in which field of its saved copy, and within which bounds.</summary>
sealed class SavedMatchFields(MatchData data)
{
    /// <summary>
    /// Returns a reference, so that one lambda serves both ways: Capture assigns through it and
    /// Apply reads through it.
    /// </summary>
    delegate ref int Field(ClassicEliteReconnectSnapshot saved);

    /// <summary>
    /// Only Apply uses the bounds; Capture writes these values as they are. A least of 1 lifts a
    /// saved 0, so a turn duration of 0 comes back as 1 second.
    /// </summary>
    readonly (SharedInt Value, Field Field, int Least, int Most)[] numbers =
    [
        (data.ReconnectStateVersion, saved => ref saved.state_version, 1, int.MaxValue),
        (data.ReconnectRecoveryGeneration, saved => ref saved.recovery_generation, 0, int.MaxValue),
        (data.CurrentTurnSeat, saved => ref saved.current_turn_seat, 0, 4),
        (data.DiceValue, saved => ref saved.dice_value, 0, 6),
        (data.TurnDurationSeconds, saved => ref saved.turn_duration_seconds, 1, int.MaxValue),
        (data.MatchDurationSeconds, saved => ref saved.match_duration_seconds, 1, int.MaxValue),
        (data.MatchExpiredPendingEnd, saved => ref saved.match_expired_pending_end, 0, 1),
        (data.MatchEndPendingAfterCurrentTurn, saved => ref saved.match_end_pending_after_current_turn, 0, 2),
        (data.MatchEndFinalSeat, saved => ref saved.match_end_final_seat, 0, 4),
        (data.MatchEndFinalTurnStarted, saved => ref saved.match_end_final_turn_started, 0, 1),
        (data.PopupNotifyPending, saved => ref saved.popup_notify_pending, 0, 1),
        (data.PopupSignalVersion, saved => ref saved.popup_signal_version, 0, int.MaxValue),
        (data.StarterSeat, saved => ref saved.starter_seat, 0, 4),
        (data.FinalFinisherSeat, saved => ref saved.final_finisher_seat, 0, 4),
        (data.FinalPhaseStarted, saved => ref saved.final_phase_started, 0, 1),
        (data.FinalPhaseCurrentSeat, saved => ref saved.final_phase_current_seat, 0, 4),
        (data.FinalPhaseCurrentTurnCompleted, saved => ref saved.final_phase_current_turn_completed, 0, 1),
        (data.FinalPhaseEligibleSeatMask, saved => ref saved.final_phase_eligible_seat_mask, 0, int.MaxValue),
        (data.FinalPhaseUsedEqualizingSeatMask,
            saved => ref saved.final_phase_used_equalizing_seat_mask, 0, int.MaxValue),
        (data.CountdownActive, saved => ref saved.countdown_active, 0, 1),
        (data.CountdownDurationSeconds, saved => ref saved.countdown_duration_seconds, 0, int.MaxValue),
    ];

    /// <summary>
    /// Saved as seconds left, because a timer's target is a tick of its own room's clock and would
    /// mean nothing in a fresh room.
    /// </summary>
    readonly (SharedTimer Timer, Field Field)[] timers =
    [
        (data.TurnTimer, saved => ref saved.turn_time_left_seconds),
        (data.StartCountdownTimer, saved => ref saved.countdown_time_left_seconds),
        (data.MatchEndDelayTimer, saved => ref saved.match_end_delay_time_left_seconds),
        (data.PopupNotifyDelayTimer, saved => ref saved.popup_notify_delay_time_left_seconds),
    ];

    // First index, length and bounds go with the family: a value for each seat, or for each token.
    readonly (SharedInts Values, Func<ClassicEliteReconnectSnapshot, int[]> Field, int First, int Most)[] families =
    [
        (data.SeatReady, saved => saved.seat_ready, 1, 1),
        (data.SeatDisconnected, saved => saved.seat_disconnected, 1, 1),
        (data.SeatSkips, saved => saved.seat_skips, 1, LudoMatchState.DISCONNECT_ON_SKIP_COUNT),
        (data.SeatTurnsTaken, saved => saved.seat_turns_taken, 1, int.MaxValue),
        (data.SeatMovesMade, saved => saved.seat_moves_made, 1, int.MaxValue),
        (data.SeatConsecutiveSixes, saved => saved.seat_consecutive_sixes, 1, 3),
        (data.TokenStep, saved => saved.token_steps, 0, LudoMatchState.FINISH_STEP),
        (data.TokenScore, saved => saved.token_scores, 0, int.MaxValue),
    ];

    /// <summary>
    /// Fills the arrays the snapshot already has, and their lengths decide how many seats or tokens
    /// are written.
    /// </summary>
    public void Capture(ClassicEliteReconnectSnapshot saved)
    {
        foreach (var (value, field, _, _) in numbers) field(saved) = value;
        (saved.match_started, saved.match_ended) = (data.MatchStarted, data.MatchEnded);
        foreach (var (timer, field) in timers) field(saved) = timer.WholeSecondsLeft;
        // A standing clock gives the seconds it keeps, so a pause does not lose the time left.
        saved.match_time_left_seconds = data.MatchTimer.WholeSecondsLeft;
        // The index shifts by the family's first: seat_skips[0] is seat 1, while token_steps[5] is
        // seat 2's second token. Skips above 3 are saved as 3.
        foreach (var (values, field, first, most) in families)
            for (var at = 0; at < field(saved).Length; at++)
                field(saved)[at] = Math.Clamp(values[first + at], 0, most);
    }

    /// <summary>
    /// Overwrites the live match and sets its clocks going from this moment. A match clock that
    /// stood when it was captured comes back running, since Start drops the ticks it kept.
    /// </summary>
    public void Apply(ClassicEliteReconnectSnapshot saved)
    {
        // Out of range numbers go to the nearest bound, so a die of 9 becomes 6. The two flags
        // below go through Flag instead, where anything but 1 is 0.
        foreach (var (value, field, least, most) in numbers) value.Value = Math.Clamp(field(saved), least, most);
        (data.MatchStarted.Value, data.MatchEnded.Value) = (Flag(saved.match_started), Flag(saved.match_ended));
        // Nothing left means stopped, not started with zero seconds, which would run out at once.
        foreach (var (timer, field) in timers)
            if (field(saved) > 0) timer.Start(field(saved));
            else timer.Stop();
        if (saved.match_time_left_seconds > 0) data.MatchTimer.Start(saved.match_time_left_seconds);
        else data.MatchTimer.Stop();
        // A most of 1 marks a family of flags. A saved 7 for a disconnected seat becomes 0 there,
        // where clamping would make it 1 and put the seat out.
        foreach (var (values, field, first, most) in families)
            for (var at = 0; at < field(saved).Length; at++)
                values[first + at] = most == 1 ? Flag(field(saved)[at]) : Math.Clamp(field(saved)[at], 0, most);
    }

    /// <summary>Whether every family has its length.</summary>
    public bool Fit(ClassicEliteReconnectSnapshot saved) =>
        saved is { seat_names.Length: 4, seat_user_ids.Length: 4 }
        && Array.TrueForAll(families, family => family.Field(saved)?.Length == (family.First == 1 ? 4 : 16));

    /// <summary>A damaged number must not start or end a match, nor put a seat out.</summary>
    static int Flag(int saved) => saved == 1 ? 1 : 0;
}
