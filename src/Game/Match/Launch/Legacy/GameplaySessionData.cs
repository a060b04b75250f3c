namespace LudoMivel.Game.Legacy.Wyvorn;

/// <summary>The matched game under its older keys.</summary>
static class GameplaySessionData
{
    const string Match = "active_match_id";

    public static string MatchId => App.Settings.GetText(Match);
    public static int MaxPlayers => App.Settings.GetInt("active_match_max_players", 2);

    /// <summary>Forgets the match, the way back into it and its result.</summary>
    public static void ClearAllResumeAndPendingState()
    {
        foreach (var key in (string[])[Match, "resume_match_id", "resume_room_code", "resume_gameplay_scene",
                     "pending_result_match_id", "pending_reconnect_match_id"])
            App.Settings.Delete(key);
        App.Settings.Save();
    }
}
