namespace LudoMivel.Game;

/// <summary>Puts the confirmed board of a resumed run up as soon as its match has started.</summary>
public sealed class LudoMivelSoloContestRestoreBootstrap : Component
{
    const float Patience = 20;

    /// <summary>In which the board and the seats see what was put up. The run still stands still.</summary>
    const float BoardHeadStart = 0.1f;

    static GameplayReconnectBannerUI? Banner => GameplayReconnectBannerUI.Instance.OrNull();

    /// <summary>A board that is not this run's is dropped before it can hold anything up.</summary>
    public static void OnSceneLoaded(Scene scene, SceneMode mode)
    {
        if (!LudoMivelSoloContestRestoreHandoff.HasPending || !GameplayScene.Is(scene)) return;
        if (!LudoMivelSoloContestRestoreHandoff.TryLoad(out var board) || SoloRun.Current != board.Run())
        {
            LudoMivelSoloContestRestoreHandoff.Clear();
            return;
        }
        var node = new Node(nameof(LudoMivelSoloContestRestoreBootstrap));
        node.MoveTo(scene);
        var bootstrap = node.Add<LudoMivelSoloContestRestoreBootstrap>();
        bootstrap.Run(bootstrap.Restore(board));
    }

    IEnumerator Restore(LudoMivelSoloContestCheckpointSnapshot board)
    {
        Banner?.Show("Restoring confirmed contest progress...");
        var until = App.Clock.RealTime + Patience;
        bool isApplied;
        while (!(isApplied = TryApply(board)) && App.Clock.RealTime < until) yield return null;
        if (isApplied)
        {
            yield return Wait.RealSeconds(BoardHeadStart);
            GoOnFrom(board);
        }
        else GiveUp(SoloContest.Of(board.contest_mode));
        Banner?.HideImmediate();
        Node.Destroy();
    }

    /// <summary>The run stays blocked. The banner has no buttons, so a card offers the way home.</summary>
    static void GiveUp(SoloContest contest)
    {
        Log.Error("[SoloCheckpoint] Confirmed checkpoint could not be applied. "
            + "Gameplay remains blocked from trusted resume.");
        LocalCupTransitionOverlay.ShowRecovery($"{contest.Name} Recovery",
            "Could not restore confirmed progress. Return Home and retry.",
            () => RunScenes.TryLoad(SceneNames.Gameplay), () => RunScenes.TryLoad(SceneNames.Home));
    }

    static bool TryApply(LudoMivelSoloContestCheckpointSnapshot board) =>
        LaunchedMatch.Board is { MatchStarted: 1 } match && match.ApplySoloContestCheckpoint(board);

    static void GoOnFrom(LudoMivelSoloContestCheckpointSnapshot board)
    {
        var contest = SoloContest.Of(board.contest_mode);
        contest.ApplyConfirmedProgress(board.move_number, board.score_so_far);
        board.Run().ForgetResumable();
        if (contest.IsLocalCup) LudoMivelLocalCupLaunchTimeoutGuard.MarkAuthoritativeResumeRunning();
        LudoMivelGameplayCleanUIShell.RefreshAuthoritativeSoloContestHud();
        LudoMivelSoloContestRestoreHandoff.Clear();
    }
}
