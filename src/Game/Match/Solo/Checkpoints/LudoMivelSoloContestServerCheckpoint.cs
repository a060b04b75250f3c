namespace LudoMivel.Game;

/// <summary>The last move of a solo run that the backend has confirmed.</summary>
/// <param name="dice_secret">The next dice follow from it. A backend may send none.</param>
public sealed record LudoMivelSoloContestServerCheckpoint(
    int event_id, int entry_id, int run_id, int move_number, int state_version, int score_so_far, string confirmed_at,
    int accepted_roll_count, int last_event_id, LudoMivelSoloContestCheckpointSnapshot? snapshot,
    string dice_secret = "")
{
    /// <summary>The whole board of this very move came along.</summary>
    public bool HasRestorableSnapshot => snapshot is { all_token_steps.Length: >= 16, all_token_scores.Length: >= 16 }
        && (snapshot.move_number, snapshot.score_so_far) == (move_number, score_so_far);
}
