namespace LudoMivel.Game;

/// <summary>Asks for the result of an ended match whose end flow is held back. Off by default.</summary>
public sealed class ResultPoll(GameplaySessionLauncher launcher)
{
    Routine? asking;
    float timer;

    public void Stop() => asking?.Stop();

    public void TryPollBackendResultWhilePlaying()
    {
        if (!launcher.Settings.PollBackendResultWhilePlaying || asking is { Done: false }) return;
        if (LaunchedMatch.IsSoloRun || GameplaySessionData.MatchId.IsBlank()) return;
        if (LaunchedMatch.Board is not { MatchEnded: 1 } match) return;
        var (gate, hasStarted) = (launcher.Gate, match.MatchStarted == 1);
        if (!(gate.IsLive || gate.IsWaiting || launcher.Seat.IsReady || hasStarted || match.IsCountdownRunning)) return;
        var pace = gate.IsLive && !hasStarted && !match.AreRequiredSeatsReadyForPreStartSync() ? 0.4f : 1;
        timer += App.Clock.Step;
        if (timer < Math.Max(1, pace * launcher.Settings.BackendResultPollIntervalSeconds)) return;
        timer = 0;
        asking = launcher.Run(PollBackendResultWhilePlaying(GameplaySessionData.MatchId.Trim()));
    }

    IEnumerator PollBackendResultWhilePlaying(string matchId)
    {
        yield return launcher.Result.TryFetchAndShowBackendResultInGameplayPanel(matchId, "backend_result_poll");
        if (!launcher.Result.IsFinalOnScreen) yield break;
        Log.Warning($"[MatchEnd] The backend had the result of match {matchId} first.");
        launcher.Result.TakeOver(matchId);
        BackendStartGate.BackendLiveConfirmedMatchId = "";
        GameplaySessionLauncher.HideBanner();
    }
}
