using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>Sits on the match-flow sheet, and plays the timed stages before a solo run.</summary>
[Single]
public sealed class LudoMivelAAAMatchFlowPanelController : Component, IScreenOwner
{
    static readonly (StageId Stage, string Status, float Seconds)[] SoloStages =
    [
        (StageId.Search, "", 0.85f), (StageId.Sync, "loading event config", 0.85f),
        (StageId.Found, "board ready", 0.85f), (StageId.Start, "go", 0.35f),
    ];

    Routine? soloRoutine;
    bool isRunAwaited;
    FlowMode activeSoloMode;

    ScreenKind IScreenOwner.Screen => ScreenKind.MatchFlow;

    public void RunSoloFlow(FlowMode mode, Action? onGameplayReady, string? entryLabel)
    {
        Stop(soloRoutine);
        AwaitRun(mode);
        soloRoutine = Run(PlaySoloStages(onGameplayReady, entryLabel));
    }

    /// <summary>From now on the run's starter is told when the sheet is left.</summary>
    public void AwaitRun(FlowMode mode) => (activeSoloMode, isRunAwaited) = (mode, true);

    public void CancelSoloFlow()
    {
        Stop(soloRoutine);
        Node.Switch(false);
        LudoMivelAAAMatchFlowPresenter.HideAfterSoloCancel(LudoMivelAAAMatchFlowPresenter.ToMode(activeSoloMode));
    }

    public void HandleBack()
    {
        var (isSolo, home) = (soloRoutine is { Done: false }, Find.First<LudoMivelAAAHomeController>(inactive: true));
        if (isSolo || home is null) CancelSoloFlow();
        home?.CloseMatchFlowPanel(cancelMatchmaking: !isSolo);
    }

    // Over the board Back would open the question about quitting, unseen below the sheet.
    protected override void OnWake() =>
        App.Back.Add(this, BackRanks.LobbyCover, () => App.Scenes.Active?.Name == SceneNames.Gameplay);

    // The sheet has several ways out, and all of them end here.
    protected override void OnDisable()
    {
        if (!isRunAwaited) return;
        isRunAwaited = false;
        foreach (var starter in Find.Each<ISoloRunStarter>()) starter.OnSoloRunCancelled(activeSoloMode);
    }

    protected override void OnDestroy() => LudoMivelAAAMatchFlowPresenter.ForgetSoloRun();

    IEnumerator PlaySoloStages(Action? onGameplayReady, string? entryLabel)
    {
        foreach (var (stage, status, seconds) in SoloStages)
        {
            LudoMivelAAAMatchFlowPresenter.ShowStage(activeSoloMode, stage, entryLabel, status);
            yield return Wait.RealSeconds(seconds);
        }
        onGameplayReady?.Invoke();
    }
}
