using static LudoMivel.Game.ReconnectVerdict;

namespace LudoMivel.Game;

/// <summary>Asks the backend when a room stays without its match, and starts over if the match lives.</summary>
sealed class MissingMatchGuard(GameplaySessionLauncher launcher)
{
    const float Patience = 10;

    Routine? asking;
    float connectedWithoutMatchStateSeconds;
    double nextLogAt, lastReconnectSceneReloadAt = -999;
    int missingStateRecoveryCount;

    public bool IsRecovering => asking is { Done: false };

    LaunchSettings Settings => launcher.Settings;
    MatchDeparture Departure => launcher.Reconnect.Departure;

    /// <summary>An answer that is still on its way no longer matters.</summary>
    public void MatchObjectSeen()
    {
        asking?.Stop();
        if (missingStateRecoveryCount > 0) GameplaySessionLauncher.HideBanner();
        (asking, connectedWithoutMatchStateSeconds, missingStateRecoveryCount) = (null, 0, 0);
    }

    public void RunnerClosed() => connectedWithoutMatchStateSeconds = 0;

    /// <summary>Every frame in a room without a match.</summary>
    public void GuardMissingMatchStateAfterConnect()
    {
        if (IsRecovering || GameplaySessionData.MatchId.IsBlank()) return;
        if (launcher.Gate.IsWaiting && launcher.Connection.ConnectedElapsed < 2) return;
        connectedWithoutMatchStateSeconds += App.Clock.Step;
        var limit = Math.Max(1,
            Math.Min(Settings.MatchStateSpawnTimeoutSeconds, Settings.QuickMissingMatchStateRecoverSeconds));
        if (App.Clock.UnscaledTime >= nextLogAt)
        {
            nextLogAt = App.Clock.UnscaledTime + Math.Max(0.5f, Settings.MissingMatchStateLogIntervalSeconds);
            Log.Warning($"[Guards] The room has no match. match={GameplaySessionData.MatchId} "
                + $"missing={connectedWithoutMatchStateSeconds:0.0}s limit={limit:0.0}s live={launcher.Gate.IsLive}");
        }
        if (connectedWithoutMatchStateSeconds < limit) return;
        if (AuthService.GetAuthToken() == "") Departure.ForceLogoutToLogin();
        else asking = launcher.Run(RecoverMissingMatchStateAfterBackendValidationRoutine(GameplaySessionData.MatchId));
    }

    IEnumerator RecoverMissingMatchStateAfterBackendValidationRoutine(string matchId)
    {
        var call = SessionReply.Ask(matchId, Patience, Settings.GetGameplaySessionUrl);
        yield return call;
        if (launcher.Reconnect.IsLeaving) yield break;
        var reply = SessionReply.Read(call);
        var verdict = OfMissingMatch(reply);
        Log.Warning($"[Guards] Without a match in the room: {verdict.Next}. match={matchId} {reply}");
        if (verdict.TryLeaveUnstarted(launcher, reply)) yield break;
        if (verdict.Next == Way.Live) WaitOrRebuild(reply, matchId);
        else if (verdict.Next == Way.Over) Departure.ShowResult(verdict.Reason, matchId);
        else Departure.ResumeViaHome(matchId, "missing_state_unknown", "Network is unstable. Restoring match...", 0.5f);
    }

    void WaitOrRebuild(SessionReply reply, string matchId)
    {
        TakeUpLiveMatch(launcher, reply);
        var now = App.Clock.UnscaledTime;
        if (++missingStateRecoveryCount >= Settings.MaxMissingStateRecoveriesBeforeSceneReload
            && now - lastReconnectSceneReloadAt >= Math.Max(0.5f, Settings.ReconnectSceneReloadCooldownSeconds))
        {
            lastReconnectSceneReloadAt = now;
            Departure.ResumeViaHome(matchId, "missing_state_rebuild", "Rebuilding match connection...", 0.25f);
        }
        else
        {
            connectedWithoutMatchStateSeconds = 0;
            GameplaySessionLauncher.ShowBanner("Restoring match state...");
        }
    }
}
