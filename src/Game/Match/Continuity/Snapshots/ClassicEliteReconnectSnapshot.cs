namespace LudoMivel.Game;

/// <summary>
/// A paid match as the backend keeps it, in case its room is lost. The order of the fields is that of the JSON.
/// </summary>
public sealed class ClassicEliteReconnectSnapshot
{
    public int schema_version = 1, match_id;
    public string match_ref = "", room_name = "", mode = "duel";
    public int state_version, recovery_generation, match_started, match_ended, current_turn_seat, dice_value,
        turn_duration_seconds, match_duration_seconds, match_expired_pending_end, match_end_pending_after_current_turn,
        match_end_final_seat, match_end_final_turn_started, popup_notify_pending, popup_signal_version, starter_seat,
        final_finisher_seat, final_phase_started, final_phase_current_seat, final_phase_current_turn_completed;

    /// <summary>Always 0.</summary>
    public int final_phase_target_turns;

    public int final_phase_eligible_seat_mask, final_phase_used_equalizing_seat_mask, countdown_active,
        countdown_duration_seconds;

    /// <summary>Always 0.</summary>
    public int pre_start_abandoned;

    public int turn_time_left_seconds, match_time_left_seconds, countdown_time_left_seconds;

    /// <summary>Always 0.</summary>
    public int pre_start_abandon_time_left_seconds;

    public int match_end_delay_time_left_seconds, popup_notify_delay_time_left_seconds;

    public int[] seat_ready = new int[4], seat_disconnected = new int[4], seat_skips = new int[4],
        seat_turns_taken = new int[4], seat_moves_made = new int[4], seat_consecutive_sixes = new int[4];
    public string[] seat_names = ["", "", "", ""], seat_user_ids = ["", "", "", ""];

    /// <summary>Seat 1's four tokens, then seat 2's, and so on.</summary>
    public int[] token_steps = new int[16], token_scores = new int[16];
}
