namespace LudoMivel.Game;

/// <summary>The rules as the backend describes them. The board plays by its own.</summary>
public sealed class MatchmakingRulesData
{
    public bool require_six_to_leave_home, safe_cells_enabled, stack_protection_enabled, extra_turn_on_six,
        extra_turn_on_kill, extra_turn_on_finish, extra_turns_stack, third_consecutive_six_invalid;
    public int disconnect_on_skip_count;
    public bool refund_if_match_ends_before_all_players_make_first_move, refund_if_no_move_made_by_any_player,
        equal_turns_required;
    public int turn_time_seconds, match_time_seconds, countdown_seconds;
}
