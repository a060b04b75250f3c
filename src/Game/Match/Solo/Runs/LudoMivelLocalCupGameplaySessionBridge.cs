namespace LudoMivel.Game;

/// <summary>
/// Hands the end of a Local Cup run from an older board to the submit service, and can show what came of it.
/// </summary>
public sealed class LudoMivelLocalCupGameplaySessionBridge : Component
{
    const string Tag = "[LocalCupGameplaySessionBridge]";

    [MayBeEmpty]
    public LudoMivelLocalCupRunSubmitService? submitService;

    [MayBeEmpty]
    public Label? debugText;

    [MayBeEmpty]
    public Button? debugSubmitWinButton, debugQuitAfterMoveButton, debugQuitBeforeMoveButton;

    public int debugScore = 120, debugMovesMade = 30, debugDurationSeconds = 300;

    public string EventId { get; private set; } = "";
    public string RunId { get; private set; } = "";
    public string EntryLabel { get; private set; } = "";
    public string CupTitle { get; private set; } = "";

    public void AutoWire() =>
        submitService = submitService.OrNull() ?? Find.First<LudoMivelLocalCupRunSubmitService>(inactive: true);

    public void LoadState() => (EventId, RunId, EntryLabel, CupTitle) = (LudoMivelLocalCupRunState.EventId,
        LudoMivelLocalCupRunState.RunId, LudoMivelLocalCupRunState.EntryLabel, LudoMivelLocalCupRunState.Title);

    public void BindDebugButtons()
    {
        Bind(debugSubmitWinButton, () => SubmitCompletedRun(debugScore, debugMovesMade, debugDurationSeconds));
        Bind(debugQuitAfterMoveButton, () => SubmitQuitAfterMove(debugMovesMade, debugDurationSeconds));
        Bind(debugQuitBeforeMoveButton, HandleQuitBeforeMove);
    }

    public void SubmitCompletedRun(int score, int movesMade, int durationSeconds) =>
        Service()?.SubmitCompletedRun(EventId, RunId, score, movesMade, durationSeconds, Tell("Completed submit"));

    public void SubmitQuitAfterMove(int movesMade, int durationSeconds) => Service()?.SubmitQuitAfterMove(EventId,
        RunId, "", Math.Max(1, movesMade), durationSeconds, Tell("Quit-after-move submit"));

    public void HandleQuitBeforeMove() => Service()?.HandleQuitBeforeMove(Tell("Quit-before-move"));

    public void RefreshDebug(string extra = "") => debugText.OrNull()?.Text =
        $"LOCAL CUP RUN\nEvent: {EventId.Or("-")}\nRun: {RunId.Or("-")}\nEntry: {EntryLabel.Or("-")}"
        + (extra.IsBlank() ? "" : $"\n\n{extra}");

    protected override void OnEnable()
    {
        AutoWire();
        LoadState();
        BindDebugButtons();
        RefreshDebug();
    }

    static void Bind(Button? button, Action act)
    {
        button.OrNull()?.Clicked.RemoveAll();
        button.OrNull()?.Clicked.Add(act);
    }

    LudoMivelLocalCupRunSubmitService? Service()
    {
        AutoWire();
        if (submitService is null) Log.Warning($"{Tag} Submit service missing.");
        return submitService;
    }

    Action<LocalCupRunSubmitResultDto> Tell(string what) => result =>
    {
        Log.Info($"{Tag} {what}: {result.message}");
        RefreshDebug(result.message);
    };
}
