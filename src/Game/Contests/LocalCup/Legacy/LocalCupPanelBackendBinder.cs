using static LudoMivel.Game.Legacy.CupCardTexts;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// The Local Cup as one card: its event, a join, a start. <see cref="LudoMivelAAARideroVarPanelBackendBinder"/>
/// replaced it; shown in "Legacy.Cup.Card".
/// </summary>
[Single]
public sealed class LocalCupPanelBackendBinder : Component
{
    const string Tag = "[LocalCupPanelBackendBinder]", Cup = "Local Cup", Results = "Local Cup Results";
    const float TimeToRead = 2.5f;

    // One request at a time, and only its reply frees the buttons.
    bool inFlight;
    Routine? dismissal;

    [MayBeEmpty] public LudoMivelLocalCupEventService? eventService;
    [MayBeEmpty] public LudoMivelLocalCupActionService? actionService;
    [MayBeEmpty] public LudoMivelSceneFlowRouter? sceneFlowRouter;
    [MayBeEmpty] public Button? joinButton, leaderboardButton;
    public bool refreshOnEnable = true, logBinding = true;

    public LocalCupEventDto? CurrentEvent { get; private set; }

    /// <summary>With the full panel's controller beside it, the card leaves buttons and messages to that.</summary>
    LudoMivelAAARideroVarPanelController? Panel => Get<LudoMivelAAARideroVarPanelController>();

    public void SetServices(LudoMivelLocalCupEventService? events, LudoMivelLocalCupActionService? actions,
        LudoMivelSceneFlowRouter? router) => (eventService, actionService, sceneFlowRouter) = (events, actions, router);

    public void Refresh()
    {
        AutoWire();
        if (eventService is null) ShowInstead(ErrorEvent("Local Cup service missing"));
        else if (!LudoMivelSession.EnsureAuthReady())
            ShowInstead(ContestEventService.Unavailable("Sign in to view Local Cup"));
        else
            eventService.FetchActiveEvent(cup =>
            {
                if (IsDestroyed) return;
                if (cup is null) ShowInstead(null);
                else Apply(cup);
            });
    }

    public void TriggerPrimaryAction()
    {
        if (inFlight) return;
        if (Panel is { } panel) TryJoinFromPanel(panel);
        else if (CurrentEvent is not { } cup || IsUnavailable(cup))
            Tell(Cup, "No event", "No active Local Cup event loaded.");
        else if (LeadsToResults(cup)) HandleLeaderboard();
        else if (CanPlayNow(cup)) ExecuteStartRun(cup);
        else Join(cup);
    }

    protected override void OnEnable()
    {
        if (Get<LudoMivelAAARideroVarPanelBackendBinder>() is not null)
        {
            Enabled = false;
            return;
        }
        AutoWire();
        if (Panel is null)
        {
            joinButton.Wire(TriggerPrimaryAction);
            leaderboardButton.Wire(HandleLeaderboard);
        }
        if (refreshOnEnable) Refresh();
    }

    static LocalCupEventDto ErrorEvent(string message)
    {
        var cup = ContestEventService.Unavailable(message);
        (cup.sponsor_name, cup.status, cup.primary_action) = ("CUP", "ended", "results");
        return cup;
    }

    static IEnumerator Dismiss(MatchmakingOverlayController overlay)
    {
        yield return Wait.RealSeconds(TimeToRead);
        overlay.Hide();
    }

    void AutoWire()
    {
        eventService = eventService.OrNull() ?? Find.First<LudoMivelLocalCupEventService>(inactive: true);
        actionService = actionService.OrNull() ?? Find.First<LudoMivelLocalCupActionService>(inactive: true);
        sceneFlowRouter = sceneFlowRouter.OrNull() ?? Find.First<LudoMivelSceneFlowRouter>(inactive: true);
        joinButton ??= Part<Button>("Body/JoinButton", "CupMainButton");
        leaderboardButton ??= Part<Button>("Body/LeaderboardButton", "CupLeaderboardButton");
    }

    T? Part<T>(string path, string name) where T : Component =>
        Node.MaybeAt(path)?.Get<T>()
        ?? Node.AllBelow<T>(inactive: true).Find(part => part.Node.Name == name);

    void Apply(LocalCupEventDto? cup)
    {
        CurrentEvent = cup ??= ErrorEvent("No Active Local Cup");
        LudoMivelLocalCupQuitHandler.Instance.ApplyRequireRejoinOverlay(cup);
        foreach (var (path, name, text) in CupCardTexts.Of(cup)) Part<Label>(path, name).ShowPlain(text);
        ShowOnButton(BuildActionLabel(cup));
        if (logBinding) Log.Info($"{Tag} Local Cup applied: {cup.title} / {cup.status} / {cup.entry_label}");
    }

    void ShowOnButton(string text) => Part<Label>("Body/JoinButton/JoinText", "CupMainButtonText").ShowPlain(text);

    void ShowInstead(LocalCupEventDto? placeholder)
    {
        if (Panel is null) Apply(placeholder);
        else CurrentEvent = null;
    }

    void TryJoinFromPanel(LudoMivelAAARideroVarPanelController panel)
    {
        if (CurrentEvent is not { } cup || cup.event_id.IsBlank() || LeadsToResults(cup) || actionService == null)
            return;
        if (!CanPlayNow(cup)) Join(cup);
        else
        {
            ShowOnButton("STARTING...");
            panel.ShowStartFlow(() => ExecuteStartRun(cup));
        }
    }

    void Join(LocalCupEventDto cup)
    {
        if (!Begin("Join", "JOINING...", "Joining event", "Please wait...")) return;
        actionService!.Join(cup, result =>
        {
            if (!Succeeded(result, "Join failed", "Join failed.")) return;
            // Else the refresh would offer the entry that was just bought for sale again.
            LudoMivelLocalCupQuitHandler.Instance.ClearRequireRejoin();
            ShowOnButton(IsLive(cup) ? "PLAY" : "JOINED");
            Tell(Cup, "Joined", result.message.Or("Joined successfully."));
            Refresh();
        });
    }

    void ExecuteStartRun(LocalCupEventDto cup)
    {
        if (!Begin("Play", "STARTING...", "Starting run", "Preparing Local Cup game...")) return;
        actionService!.StartRun(cup, result =>
        {
            if (!Succeeded(result, "Start failed", "Start run failed."))
            {
                Panel?.HideStartFlow();
                return;
            }
            ShowOnButton("IN PROGRESS");
            AutoWire();
            if (sceneFlowRouter is not null) sceneFlowRouter.HandleLocalCupStartRun(cup, result);
            else
            {
                LudoMivelLocalCupRunState.Save(cup, result, result.scene_name);
                Tell(Cup, "Run started", result.message.Or("Run started. Scene router missing."));
            }
        });
    }

    void HandleLeaderboard()
    {
        if (actionService == null)
        {
            Tell(Results, "Leaderboard", "Leaderboard service missing.");
            return;
        }
        Tell(Results, "Leaderboard", "Loading leaderboard...", stays: true);
        actionService.LoadLeaderboard(CurrentEvent,
            result => Tell(Results, "Leaderboard", result.message.Or("Leaderboard panel connection comes next.")));
    }

    bool Begin(string action, string label, string subtitle, string status)
    {
        if (inFlight) return false;
        if (actionService == null)
        {
            Tell(Cup, action, "Local Cup action service missing.");
            return false;
        }
        ShowOnButton(label);
        Tell(Cup, subtitle, status, stays: true);
        return inFlight = true;
    }

    bool Succeeded(LocalCupActionResultDto result, string failure, string unexplained)
    {
        inFlight = false;
        if (IsDestroyed) return false;
        if (result.success) return true;
        Tell(Cup, failure, result.message.Or(unexplained));
        if (CurrentEvent is { } cup) ShowOnButton(BuildActionLabel(cup));
        return false;
    }

    /// <summary>The overlay has no way out, so a last word goes by itself.</summary>
    void Tell(string title, string subtitle, string status, bool stays = false)
    {
        if (Panel is not null || Find.First<MatchmakingOverlayController>(inactive: true) is not { } overlay)
        {
            Log.Info($"{Tag} {title} / {subtitle} / {status}");
            return;
        }
        dismissal?.Stop();
        overlay.Show(title, subtitle, status);
        if (!stays && overlay.IsActiveAndEnabled) dismissal = overlay.Run(Dismiss(overlay));
    }
}
