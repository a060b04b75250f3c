namespace LudoMivel.Game;

/// <summary>
/// Shows at home the result of a match whose end the player has not seen. It delivers the settlement first, if need be,
/// and asks until the backend knows the result.
/// </summary>
public sealed partial class MatchResultReconnectBootstrap : Component
{
    const string ResultPath = "match/get-match-result.php";
    const float Patience = 12, PanelPatience = 8, Pause = 1.5f, LongPause = 10;

    /// <summary>After so many questions the pauses grow.</summary>
    const int Eager = 20;

    /// <summary>A result that the backend has not heard of for so long will never come.</summary>
    const double GiveUpAfter = 300;

    Routine? recovery;
    bool loading, resultPopupVisible;
    int asked;
    double notFoundSince = -1;

    /// <summary>The way to the result panel, which may refuse while it is still loading.</summary>
    public Func<Popup.ResultData, int, Action, Action, bool> ShowPanel { get; set; } =
        (data, matchId, home, playAgain) => LudoMivelAAAResultPanelPresenter.TryShow(data, matchId, home, playAgain);

    public static void HandleSceneLoaded(Scene scene, SceneMode mode)
    {
        if (scene.Name == SceneNames.Home) EnsureRuntimeInstalledForHomeScene();
    }

    /// <summary>The one of the home scene; none while that scene is not there.</summary>
    public static MatchResultReconnectBootstrap? EnsureRuntimeInstalledForHomeScene()
    {
        if (Find.First<MatchResultReconnectBootstrap>(inactive: true) is { } there) return there;
        if (App.Scenes.Find(SceneNames.Home) is not { } home) return null;
        var node = new Node(nameof(MatchResultReconnectBootstrap));
        node.MoveTo(home);
        return node.Add<MatchResultReconnectBootstrap>();
    }

    /// <summary>Begins at once what is due, also when it was only waiting to ask again.</summary>
    public void TryShowPendingResult()
    {
        if (loading || resultPopupVisible) return;
        recovery?.Stop();
        var isHeldBack = LudoMivelMatchResultRecoverySuppressor.ConsumeIfActive();
        if (isHeldBack && PendingMatchResultState.IsShowing) PendingMatchResultState.Clear();
        var isDue = PendingMatchResultState.HasPendingResultOrSettlement && !isHeldBack;
        recovery = Run(isDue ? Recover() : DeliverSettlement());
    }

    protected override void OnEnable() => TryShowPendingResult();

    protected override void OnAppFocus(bool focused)
    {
        if (focused) TryShowPendingResult();
    }

    IEnumerator Recover()
    {
        while (PendingMatchResultState.HasPendingResultOrSettlement)
        {
            var matchId = PendingMatchResultState.PendingMatchId.Or(PendingSettlementState.PendingMatchId);
            MatchExit.ResultUnseen.Take(matchId);
            loading = true;
            try
            {
                yield return DeliverSettlement();
                if (AuthService.GetAuthToken() == "") yield break;
                var call = DirectPost.AskAbout(matchId, ResultPath, Patience);
                yield return call;

                // The player may have gone on to a new match meanwhile.
                if (PendingMatchResultState.PendingMatchId != matchId) continue;
                var reply = Json.Read<BackendMatchResultResponse>(call.Text);
                if (call.Success && reply is { CanBeShown: true }) yield return Show(matchId, reply);
                else if (!MayComeYet(call, reply)) yield break;
                else if (reply is { IsStillPlayed: true }) yield return LookForWayBack(matchId);
            }
            finally
            {
                loading = false;
            }
            if (resultPopupVisible) yield break;
            yield return Wait.RealSeconds(asked++ < Eager ? Pause : LongPause);
        }
    }

    /// <summary>A match that waited for its players is played on, however late they come.</summary>
    static IEnumerator LookForWayBack(string matchId)
    {
        var call = SessionReply.Ask(matchId, Patience);
        yield return call;
        if (ResumeVerdict.Of(SessionReply.Read(call)) != ResumeResult.Success) yield break;
        Log.Info($"[ResultRecovery] There is no result, for the match is still played. match={matchId}");
        MatchExit.StillPlayed.Take(matchId);
        MatchExit.ResumeThroughHome(SceneNames.Gameplay, matchId, GameplaySessionData.LocalSeatNo, secondsLeft: 0);
        Find.First<GameplayResumeBootstrap>()?.TryResumeGameplay();
    }

    /// <summary>One try, with the older ones on the first.</summary>
    IEnumerator DeliverSettlement()
    {
        if (asked == 0) yield return SettlementPost.SendSetAside();
        if (!PendingSettlementState.HasPendingSettlement) yield break;
        var settlement = PendingSettlementState.Newest;
        if (settlement.PayloadJson.IsBlank() || settlement.Url.IsBlank())
        {
            PendingSettlementState.Clear();
            yield break;
        }
        var call = SettlementPost.Send(settlement);
        yield return call;
        var answer = SettlementPost.Read(call, settlement.MatchId);
        Log.Info($"[ResultRecovery] Settlement sent. match={settlement.MatchId} http={call.Status} answer={answer}");
        if (answer == SettlementAnswer.Confirmed) SettlementPost.Finish(settlement);
    }

    /// <summary>Whether asking again makes sense. A reply that was cut short says nothing.</summary>
    bool MayComeYet(HttpCall call, BackendMatchResultResponse? reply)
    {
        if (reply is { IsNotFound: true })
        {
            if (notFoundSince < 0) notFoundSince = App.Clock.RealTime;
            if (App.Clock.RealTime - notFoundSince < GiveUpAfter) return true;
            Log.Warning($"[ResultRecovery] There is no result of match {PendingMatchResultState.PendingMatchId}.");
            PendingMatchResultState.Clear();
            return false;
        }
        notFoundSince = -1;
        if (reply is { IsPending: true } || reply is null && call.Status < 400 || call.Status >= 500) return true;
        Log.Warning($"[ResultRecovery] No result. match={PendingMatchResultState.PendingMatchId} http={call.Status} "
            + $"code={reply?.code}");
        return false;
    }
}
