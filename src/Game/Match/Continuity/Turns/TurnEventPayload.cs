namespace LudoMivel.Game;

/// <summary>
/// One roll, move, skip or quit of the local player, for the backend. The order of the fields is that of the JSON.
/// </summary>
public sealed class TurnEventPayload
{
    /// <summary>"local_cup" or "global_combat"; empty in a match among players, as are the run's fields.</summary>
    public string contest_mode = "";

    public long event_id, entry_id, run_id;
    public string run_token = "";
    public long match_id, user_id;
    public int seat_no, turn_no, action_no;
    public string action_type = "";
    public int dice_value, token_index, from_step, to_step, score_before, score_delta, score_after, real_move;

    /// <summary>The same event may arrive twice and counts once.</summary>
    public string client_event_id = "";

    /// <summary>They chain the events of a seat.</summary>
    public long state_version_before, state_version_after;

    public MoveJson move_json = new();

    public static TurnEventPayload Of(RollEvent roll) => new()
    {
        seat_no = roll.Seat, turn_no = roll.TurnNo, action_no = 1, action_type = "roll", dice_value = roll.DiceValue,
        state_version_before = roll.StateVersionBefore, state_version_after = roll.StateVersionAfter,
    };

    public static TurnEventPayload Of(MoveEvent move) => new()
    {
        seat_no = move.Seat, turn_no = move.TurnNo, action_no = 2, action_type = "move", dice_value = move.DiceValue,
        token_index = move.TokenIndex, from_step = move.FromStep, to_step = move.ToStep, real_move = 1,
        score_before = move.ScoreBefore, score_delta = move.ScoreDelta, score_after = move.ScoreAfter,
        state_version_before = move.StateVersionBefore, state_version_after = move.StateVersionAfter,
        move_json = new() { killed = move.Killed, finished = move.Finished },
    };

    public static TurnEventPayload Of(SkipEvent skip) => new()
    {
        seat_no = skip.Seat, turn_no = skip.TurnNo, action_no = skip.ActionNo, action_type = "skip",
        dice_value = Math.Clamp(skip.DiceValue, 0, 6), score_before = skip.Score, score_after = skip.Score,
        state_version_before = skip.StateVersionBefore, state_version_after = skip.StateVersionAfter,
        move_json = new() { reason = "turn_timeout", skip_count = Math.Max(1, skip.SkipCount) },
    };
}
