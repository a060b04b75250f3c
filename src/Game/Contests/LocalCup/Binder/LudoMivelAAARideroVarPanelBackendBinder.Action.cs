namespace LudoMivel.Game;

// The main button: join, pay again and start, or start.
public sealed partial class LudoMivelAAARideroVarPanelBackendBinder
{
    const string PayAgain = "Pay entry fee to play again.";

    public override void HandlePrimaryAction()
    {
        if (IsShowingUpcomingEvent) return;
        var cup = CurrentEvent;
        if (cup is { has_player_state: true, IsOver: false } && ButtonFor(cup).HasInsufficientCashBalanceForEntry)
            RefreshPrimaryActionAffordability();
        else if (!TryAnswerWithoutEntry(cup)) Enter(cup);
    }

    /// <summary>False when there is nothing to enter, and the caller must answer the tap itself.</summary>
    public bool TryJoinFromPanel()
    {
        if (CurrentEvent is not { HasId: true, IsOver: false } cup || Actions is null) return false;
        if (!IsActing) Enter(cup);
        return true;
    }

    public override void RefreshPrimaryActionAffordability()
    {
        if (!IsShowingUpcomingEvent) base.RefreshPrimaryActionAffordability();
    }

    protected override bool ShouldEnableMainButton(LocalCupEventDto cup) => ButtonFor(cup).IsEnabled;

    protected override void SetMainButtonText(string label) => Page.Write("MainButtonText", label);

    protected override void ApplyMainButtonPresentation(LocalCupEventDto cup)
    {
        var button = ButtonFor(cup);
        SetMainButtonText(button.Label);
        Page.Write("MainButtonSubText", button.SubText);
        Page.Write("MainButtonIcon", button.Icon);
    }

    CupMainButton ButtonFor(LocalCupEventDto cup) => new(cup,
        ContestFormats.DisplayedAmount(
            (LudoMivelHomeDataHub.Instance ?? Find.First<LudoMivelHomeDataHub>(inactive: true))?.Current.WalletBalance),
        LudoMivelLocalCupQuitHandler.Instance.ShouldForceRejoin(cup.event_id), HasSettledResultEvent);

    void Enter(LocalCupEventDto cup)
    {
        var button = ButtonFor(cup);
        if (button.CanPlayNow) ShowStartFlow(() => ExecuteStartRun(cup));
        else if (button.IsMaxEntryReached)
        {
            HomeLobby.Tell("Entry limit reached for this cup.");
            RefreshPrimaryActionAffordability();
        }
        else if (button.ShouldPurchaseNewEntry) ShowStartFlow(() => ExecuteJoinThenStartRun(cup));
        else Join(cup);
    }

    void ShowStartFlow(Action request)
    {
        if (IsStartWanted) return;
        BeginStart();
        if (Controller is { } controller) controller.ShowStartFlow(request);
        else request();
    }

    void Join(LocalCupEventDto cup) => SendJoin(cup, again: false, result =>
    {
        if (result.success) HomeLobby.Tell(result.message.Or("OK"));
        else TellRefusal(result, "Join failed.");
        RefreshAfterAction(result);
    });

    void ExecuteJoinThenStartRun(LocalCupEventDto cup) => SendJoin(cup, again: true, result =>
    {
        if (!result.success)
        {
            Abandon(result, "Join failed.");
            return;
        }
        LudoMivelLocalCupQuitHandler.Instance.ClearRequireRejoin();
        LudoMivelLocalCupPlayerStateParser.ApplyToEvent(cup, result.player_state);
        cup.Offer("play");
        if (IsStartWanted) ExecuteStartRun(cup);
        else RefreshAfterAction(result);
    });

    void ExecuteStartRun(LocalCupEventDto cup) =>
        Send("STARTING...", answer => actionService!.StartRun(cup, answer), result =>
        {
            // The player has left the sheet. The backend keeps the run, and gives it again at the next start.
            if (this == null || !IsStartWanted && !LudoMivelLocalCupLaunchTimeoutGuard.HasTimedOut) return;
            if (!result.success)
            {
                Abandon(result, "Start run failed.");
                return;
            }
            LudoMivelLocalCupQuitHandler.Instance.ClearRequireRejoin();
            FinishStart();
            WireServices();
            if (sceneFlowRouter is { } router) router.HandleLocalCupStartRun(cup, result);
            else
            {
                LudoMivelLocalCupRunState.Save(cup, result, result.scene_name);
                HomeLobby.Tell(result.message.Or("Run started."));
            }
        });

    void Abandon(LocalCupActionResultDto result, string fallback)
    {
        HideStartFlow();
        TellRefusal(result, LudoMivelLocalCupActionService.IsNoUnusedEntryError(result) ? PayAgain : fallback);
        RefreshAfterAction(result);
    }
}
