namespace LudoMivel.Game;

/// <summary>Everything stored that leads back into a match.</summary>
static class MatchTraces
{
    static readonly string[] OlderKeys =
    [
        "active_match_id", "resume_match_id", "resume_room_code", "resume_gameplay_scene",
        "LW_RESUME_ALREADY_LIVE_MATCH_ID", "LW_RESUME_ALREADY_STARTED_MATCH_ID", "CurrentMatchId", "CurrentMatchRef",
    ];

    public static void Clear()
    {
        GameplayResumeState.Clear();
        ClearAllButTicket();
    }

    /// <summary>The ticket holds no secret, and waits for its own player.</summary>
    public static void ClearAllButTicket()
    {
        foreach (var key in OlderKeys) App.Settings.Delete(key);
        LudoMivelReconnectContext.Clear();
        GameplaySessionData.Clear();
    }

    /// <summary>The same for one match; a way back into another one stays open.</summary>
    public static void Clear(string matchId)
    {
        bool IsOther(string stored) => !stored.IsBlank() && stored != matchId;
        if (!IsOther(GameplayResumeState.ResumeMatchId) && !IsOther(GameplaySessionData.MatchId)) Clear();
        else if (GameplayResumeState.ResumeMatchId == matchId) GameplayResumeState.Clear();
        else if (GameplaySessionData.MatchId == matchId) GameplaySessionData.Clear();
    }
}
