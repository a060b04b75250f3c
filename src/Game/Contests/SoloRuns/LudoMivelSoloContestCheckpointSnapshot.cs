namespace LudoMivel.Game;

/// <summary>The board of a solo run after one of its moves, as the backend keeps it.</summary>
public sealed class LudoMivelSoloContestCheckpointSnapshot
{
    /// <summary>"local_cup" or "global_combat".</summary>
    public string contest_mode = "";

    public int event_id, entry_id, run_id, move_number, state_version, score_so_far;
    public int[] token_steps = new int[4], token_scores = new int[4];

    /// <summary>Seat 1's four tokens, then seat 2's, and so on.</summary>
    public int[] all_token_steps = new int[16], all_token_scores = new int[16];

    public int turns_taken, moves_made, chargeable_turns_used, bonus_turn_credits, skips_used, allowed_moves,
        current_turn_seat, dice_value, consecutive_sixes;
    public long captured_utc_ticks;

    public LudoMivelSoloContestCheckpointSnapshot Clone() =>
        Json.Read<LudoMivelSoloContestCheckpointSnapshot>(Json.Write(this))!;
}
