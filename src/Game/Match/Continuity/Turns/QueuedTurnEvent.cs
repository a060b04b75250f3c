namespace LudoMivel.Game;

/// <summary>A turn event as it travels.</summary>
sealed class QueuedTurnEvent(string text, TurnEventPayload payload)
{
    public QueuedTurnEvent(TurnEventPayload payload) : this(Json.Write(payload), payload) { }

    public string Text { get; } = text;
    public long UserId { get; } = payload.user_id;
    public string MatchId { get; } = $"{payload.match_id}";
    public bool IsSolo { get; } = payload.contest_mode != "";

    /// <summary>A quit or the last skip: it takes the player out of a match among players for good.</summary>
    public bool EndsSeat { get; } = payload.contest_mode == ""
        && (payload.action_type == "quit" || payload.move_json.skip_count >= LudoMatchState.DISCONNECT_ON_SKIP_COUNT);

    /// <summary>The contest run it belongs to, all of whose events go one after the other.</summary>
    public (string Mode, long RunId) Run { get; } = (payload.contest_mode, payload.run_id);
}
