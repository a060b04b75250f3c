namespace LudoMivel.Game;

/// <summary>The way out of whatever is played, from the player's word to the home scene.</summary>
sealed class MatchQuit(LudoWyvornGameplaySettingsMenu host, QuitPanel panel, QuitWords words)
{
    const int TimeoutSeconds = 20, ResumeGraceSeconds = 10;

    readonly SeatQuit seat = new(panel, words);

    /// <summary>From the confirmation until it fails; a quit that succeeds ends with the scene.</summary>
    public bool IsUnderWay => panel.IsLocked;

    public IEnumerator Run()
    {
        var (localCup, globalCombat) = (HudRun.IsLocalCupGameplay, HudRun.IsGlobalCombatGameplay);
        panel.Lock();
        App.Clock.Scale = 1;
        yield return localCup ? RecordLocalCupQuit() : globalCombat ? AbandonGlobalCombatRun() : seat.Run();
        if (IsUnderWay) Leave(localCup, globalCombat);
    }

    /// <summary>The player stays: a quit that failed is taken back.</summary>
    public void Stay()
    {
        if (IsUnderWay) return;
        LudoMivelGlobalCombatQuitHandler.Instance.TakeBackQuit();
        seat.Stay();
    }

    /// <summary>Always leads out: what the backend has not taken, the handler settles later.</summary>
    IEnumerator RecordLocalCupQuit()
    {
        LudoMivelLocalCupQuitHandler.Instance.MarkExplicitQuitRequested();
        panel.Say("Recording Local Cup quit...");
        var run = LudoMivelLocalCupQuitHandler.Instance.BuildContext();
        if (run.HasActiveRun)
            yield return LudoMivelLocalCupQuitHandler.Instance.SubmitQuitRoutine(run, (recorded, message) => Log.Info(
                $"[GameplaySettings] Local Cup quit: ok={recorded} event={run.EventId} run={run.RunId} {message}"),
                TimeoutSeconds);
        else
            Log.Warning("[GameplaySettings] Local Cup quit: missing event/run ids. "
                + "Clearing local state and leaving anyway.");
        panel.Say("Returning Home...");
        yield return Wait.RealSeconds(0.1f);
    }

    /// <summary>Leads out only with the backend's word.</summary>
    IEnumerator AbandonGlobalCombatRun()
    {
        LudoMivelGlobalCombatQuitHandler.Instance.MarkExplicitQuitRequested();
        var run = LudoMivelGlobalCombatQuitHandler.Instance.BuildContext();
        var confirmed = !run.HasIdentity;
        if (run.HasIdentity)
        {
            panel.Say(run.HasConfirmedCheckpoint
                ? $"Saving your last confirmed {SoloContest.GlobalCombat.Name} checkpoint..."
                : $"Leaving {SoloContest.GlobalCombat.Name} before confirmed progress...");
            yield return LudoMivelGlobalCombatQuitHandler.Instance.SubmitQuitRoutine(run, Answered, TimeoutSeconds);
        }
        else
        {
            Log.Warning("[GameplaySettings] Global Combat quit: missing run identity. Clearing local state.");
            LudoMivelGlobalCombatQuitHandler.Instance.ClearLocalGameplayState(keepSubmittedPresentation: false);
        }
        if (confirmed || !host.RequireGlobalCombatAbandonBeforeLeaving) yield return Wait.RealSeconds(0.25f);
        else panel.Release("Could not record your quit yet. Check connection and tap QUIT again.");

        void Answered(bool success, string message)
        {
            confirmed = success;
            if (success) Log.Info("[GameplaySettings] Global Combat quit handled: " + message);
            else Log.Warning("[GameplaySettings] Global Combat checkpoint settlement failed: " + message);
        }
    }

    void Leave(bool localCup, bool globalCombat)
    {
        PendingMatchResultState.Clear(GameplaySessionData.MatchId);
        GameplayHomeExitGuard.MarkIntentionalExit(ResumeGraceSeconds);
        if (globalCombat)
        {
            var keepsResult = GlobalCombatSessionData.Status.Word() == "submitted";
            LudoMivelGlobalCombatQuitHandler.Instance.ClearLocalGameplayState(keepsResult);
            LudoMivelGlobalCombatQuitHandler.Instance.ClearExplicitQuitFlag();
        }
        if (localCup)
        {
            LudoMivelLocalCupQuitHandler.Instance.ClearLocalGameplayState();
            LudoMivelLocalCupQuitHandler.Instance.ClearExplicitQuitFlag();
        }
        if (Find.First<GameplaySessionLauncher>() is { } launcher)
        {
            launcher.SuppressPendingEndResultFlowForAuthoritativeHomeExit();
            launcher.Disconnect();
        }
        Log.Info($"[GameplaySettings] Quit confirmed. Loading {SceneNames.Home}. "
            + $"globalCombat={globalCombat} localCup={localCup}");
        LudoMivelHomeSceneAsyncLoader.Load(host, SceneNames.Home);
    }
}
