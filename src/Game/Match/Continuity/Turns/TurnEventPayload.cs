namespace LudoMivel.Game;

/// <summary>One roll, move, skip or quit of the local player, for the backend. The order of the fields is that of the JSON.</summary>
public sealed class TurnEventPayload
{
    /// <summary>"local_cup" or "global_combat"; empty in a match among players, whose run fields are empty too.</summary>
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
}
