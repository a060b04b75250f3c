namespace LudoMivel.Game;

/// <summary>Hands a match from the queue over to the board.</summary>
static class MatchedGame
{
    /// <summary>Stores all that the board's scene reads; false for a match that is not complete.</summary>
    public static bool Store(MatchmakingResponse reply, bool isArena)
    {
        LocalCupSessionData.Clear();
        GlobalCombatSessionData.Clear();
        GameplaySessionData.Clear();
        if (!GameplaySessionData.LoadFromMatchmakingResponse(reply)) return false;
        App.Settings.SetText("active_match_id", GameplaySessionData.MatchId);
        App.Settings.SetText("resume_match_id", GameplaySessionData.MatchId);
        App.Settings.SetText("resume_room_code", GameplaySessionData.NetworkSessionName);
        App.Settings.SetText("resume_gameplay_scene", SceneNames.Gameplay);
        var (winners, first, second) = isArena ? (2, "65", "35") : (1, "100", "0");
        MatchmakingSelectionSession.SetPrizeRules("0", winners, first, second, "0", "score_then_position");
        ModeEntryGameplayHandoff.MarkReadyForGameplay();
        return true;
    }
}
