namespace LudoMivel.Game;

/// <summary>Brings the player back into a solo run while its minute lasts, and then has it settled.</summary>
sealed class SoloResume(GameplayResumeBootstrap home, InterruptedRun interrupted)
{
    const float ShortestPause = 0.5f, TimeToRead = 0.25f;

    readonly SoloCheckpointValidation validation = new(interrupted);
    readonly string name = interrupted.DisplayName;

    bool IsUndecided => validation.Result is SoloResumeResult.TransientError or SoloResumeResult.SnapshotUnavailable;

    public IEnumerator ResumeSoloContestRoutine()
    {
        home.ShowBanner($"Validating your {name} checkpoint...");
        var until = App.Clock.RealTime + home.ResumeGraceSeconds;
        for (var attempt = 1; App.Clock.RealTime < until && !interrupted.Marker.IsExpired; attempt++)
        {
            yield return validation.ValidateSoloCheckpointRoutine();
            if (!IsUndecided) break;
            home.ShowBanner(validation.Result == SoloResumeResult.SnapshotUnavailable
                ? "Server checkpoint found. Waiting for a matching local board snapshot..."
                : $"Reconnecting to {name}... ({attempt})");
            yield return Wait.RealSeconds(Math.Max(ShortestPause, home.RetryIntervalSeconds));
        }
        Log.Info($"[Resume] {interrupted.Run.Mode} run={interrupted.Run.RunId} verdict={validation.Result}");
        if (validation.Result is SoloResumeResult.ResumeFresh or SoloResumeResult.ResumeCheckpoint)
        {
            yield return Rejoin(isFresh: validation.Result == SoloResumeResult.ResumeFresh);
            yield break;
        }
        if (IsUndecided && interrupted.IsOpen)
        {
            home.ShowBanner("Reconnect window expired. Saving your confirmed checkpoint...");
            yield return interrupted.Settle();
        }
        if (validation.Ending != "")
        {
            // Settled as one that was away for too long, it would be told of again.
            interrupted.Run.Quits.EndAbsence();
            HomeLobby.Tell(validation.Ending);
        }
        interrupted.Marker.Clear();
        LudoMivelSoloContestRestoreHandoff.Clear();
        if (validation.Result == SoloResumeResult.AuthFailed)
            yield return GameplayResumeBootstrap.ForceLogout(refusal: validation.Refusal);
    }

    /// <summary>With a checkpoint the marker stays until the board is put up.</summary>
    IEnumerator Rejoin(bool isFresh)
    {
        var scene = interrupted.Marker.ResumeSceneName;
        home.ShowBanner(isFresh ? $"Rejoining your {name} run..." : $"Restoring confirmed {name} progress...");
        yield return Wait.RealSeconds(TimeToRead);
        if (!interrupted.IsOpen) yield break;
        ModeEntryGameplayHandoff.MarkAlreadyLiveResume();
        if (interrupted.Run.IsLocalCup) LudoMivelLocalCupLaunchTimeoutGuard.MarkAuthoritativeResumeRunning();
        if (isFresh) interrupted.Marker.Clear();
        // A marker written at home names home, which would come back here without end.
        yield return App.Scenes.Load(scene.IsBlank() || scene == SceneNames.Home ? SceneNames.Gameplay : scene);
    }
}
