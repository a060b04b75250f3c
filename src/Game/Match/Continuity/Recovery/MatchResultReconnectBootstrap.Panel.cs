namespace LudoMivel.Game;

// The result on the screen, and the ways from it.
public sealed partial class MatchResultReconnectBootstrap
{
    string shownMatchId = "";

    /// <summary>A newer match is searched for. Home shows the result again afterwards.</summary>
    public void GiveWay()
    {
        resultPopupVisible = false;
        LudoMivelAAAResultPanelPresenter.Hide();
    }

    IEnumerator Show(string matchId, BackendMatchResultResponse reply)
    {
        while (!Interruption.MatchResult.MayShow()) yield return Wait.RealSeconds(Interruption.LookEvery);

        // The player may have gone on to a new match meanwhile, or have signed out.
        if (PendingMatchResultState.PendingMatchId != matchId) yield break;
        shownMatchId = matchId;
        var data = BackendResultTexts.Write(reply);
        data.canReplay = LudoMivelClassicEliteMatchContext.ReadSelection().IsValid
            || LudoMivelPracticePostMatchRefresh.IsPracticeMatchContext;
        var until = App.Clock.RealTime + PanelPatience;
        while (!ShowPanel(data, reply.match!.match_id, HandleResultPopupHome, HandleResultPopupPlayAgain))
        {
            if (App.Clock.RealTime >= until)
            {
                Log.Error($"[ResultRecovery] The result panel could not be shown. match={matchId}");
                yield break;
            }
            yield return Wait.RealSeconds(0.1f);
            if (PendingMatchResultState.PendingMatchId != matchId) yield break;
        }
        resultPopupVisible = true;
        PendingMatchResultState.MarkShowing();
        PendingSettlementState.Clear(matchId);
    }

    void HandleResultPopupHome()
    {
        LudoMivelClassicEliteMatchContext.Clear();
        Leave(startAnew: false);
    }

    void HandleResultPopupPlayAgain()
    {
        var again = LudoMivelClassicEliteMatchContext.RequestReplay() || PlayFreeAgain.Request();
        if (!again) Log.Warning("[ResultRecovery] There is no entry to play again.");
        App.Settings.Delete("LudoMivelResultPlayAgain");
        Leave(startAnew: again);
    }

    /// <summary>The lobby takes up a replay when its scene starts anew.</summary>
    void Leave(bool startAnew)
    {
        resultPopupVisible = false;
        MatchExit.ResultSeen.Take(shownMatchId);

        // Only this match is over. A newer one, or a run, that was interrupted is taken up now.
        var goesOn = GameplayResumeBootstrap.HasWayBack;
        if (!goesOn) GameplayHomeExitGuard.MarkIntentionalExit();
        var isHome = LudoMivelHomeSceneAsyncLoader.IsSceneAlreadyActive(SceneNames.Home);
        var stays = isHome && !startAnew;
        if (stays) LudoMivelAAAResultPanelPresenter.Hide();
        LudoMivelPracticePostMatchRefresh.TryRefreshIfPending(stays ? "result_popup_closed" : "result_scene_handoff");
        if (!isHome) LudoMivelHomeSceneAsyncLoader.Load(this, SceneNames.Home);
        else if (startAnew) App.Scenes.Load(SceneNames.Home);
        else if (goesOn) Find.First<GameplayResumeBootstrap>()?.TryResumeGameplay();
    }
}
