using static LudoMivel.Game.LudoMivelAAAGlobalCombatPanelVisualUtility;
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

// The main button: invite, join, pay again and start, or start.
public sealed partial class LudoMivelAAAGlobalCombatPanelBackendBinder
{
    Routine? sheet;

    static decimal? CoinBalance => LudoMivelGlobalCombatCoinBalanceBinder.TryGetLatestBalance(out var coins)
        ? coins
        : ContestFormats.DisplayedAmount(LudoMivelHomeDataHub.Instance?.Current.WyvornCoins);

    public override void HandlePrimaryAction()
    {
        var combat = CurrentEvent;
        if (combat is { ShouldInviteFriend: true }) OpenGlobalCombatReferEarn();
        else if (combat is { HasNoMoreGlobalAttempts: true })
        {
            RefreshPrimaryActionAffordability();
            HomeLobby.Tell("Referral attempt limit reached for this tournament.");
        }
        else if (combat is { has_player_state: true, IsOver: false } && ButtonFor(combat).HasInsufficientCoins)
            RefreshPrimaryActionAffordability();
        else if (TryAnswerWithoutEntry(combat)) return;
        else if (ButtonFor(combat).CanPlayNow) StartSessionFromPanel();
        else if (ButtonFor(combat).ShouldPurchaseNewEntry) PlayAgainFromPanel(combat);
        else Join(combat);
    }

    public void StartSessionFromPanel()
    {
        if (IsActing || CurrentEvent is not { } combat) return;
        BeginStart();
        ShowStage(combat, StageId.Search, "Checking your Global Combat entry...");
        ExecuteStartSession(combat);
    }

    public override void OnStartCancelled()
    {
        SetCtaDockVisible(Node, true);
        base.OnStartCancelled();
    }

    protected override bool ShouldEnableMainButton(LocalCupEventDto combat) => ButtonFor(combat).IsEnabled;

    protected override void ApplyMainButtonPresentation(LocalCupEventDto combat) =>
        SetMainButtonText(ButtonFor(combat).Label);

    protected override void SetMainButtonText(string label)
    {
        if (this == null) return;
        var (text, subText) = CombatMainButton.Lines(label, CurrentEvent, Page.IsDesigned);
        Page.Write("MainButtonText", text);
        Page.Write("MainButtonSubText", subText);
    }

    protected override void SetMainButtonInteractable(bool enabled) =>
        base.SetMainButtonInteractable(enabled && !IsLoading && CurrentEvent is not { HasNoMoreGlobalAttempts: true });

    protected override void HideStartFlow()
    {
        base.HideStartFlow();
        if (this != null) SetCtaDockVisible(Node, true);
    }

    static bool IsEntryIdRequired(LocalCupActionResultDto result) =>
        result.code.Word().HoldsAny("entry_id", "entry_not_playable", "entry_consumed", "entry_used")
        || result.message.Word()
            .HoldsAny("entry_id", "entry id", "no longer start", "no longer playable", "entry can no longer");

    CombatMainButton ButtonFor(LocalCupEventDto combat) =>
        new(combat, CoinBalance, entry.IsPlayable(combat), HasSettledResultEvent);

    void OpenGlobalCombatReferEarn()
    {
        if (LudoMivelAAAHomeController.Instance is { } home) home.OpenReferEarn();
        else HomeLobby.Tell("Open Refer & Earn from Home to invite a friend.");
    }

    void ShowStage(LocalCupEventDto combat, StageId stage, string status)
    {
        Stop(sheet);
        sheet = Run(Show());

        IEnumerator Show()
        {
            while (!IsStartNoticed) yield return null;
            if (!IsStartWanted) yield break;
            SetCtaDockVisible(Node, false);
            LudoMivelAAAMatchFlowPresenter.ShowStage(Kind.Flow, stage, combat.entry_label ?? "", status);
        }
    }

    void Join(LocalCupEventDto combat) => SendJoin(combat, again: false, result =>
    {
        if (!TryTakeEntry(combat, result)) return;
        if (!IsPanelUnavailable) Apply(combat);
        HomeLobby.Tell(result.message.Or("Joined successfully."));
        Refresh();
    });

    void PlayAgainFromPanel(LocalCupEventDto combat)
    {
        BeginStart();
        ShowStage(combat, StageId.Search, "Confirming your Global Combat entry...");
        SendJoin(combat, again: true, result =>
        {
            if (!TryTakeEntry(combat, result)) return;
            if (!IsStartWanted) Refresh();
            else
            {
                ShowStage(combat, StageId.Sync, "Entry confirmed. Creating your run...");
                ExecuteStartSession(combat);
            }
        });
    }

    bool TryTakeEntry(LocalCupEventDto combat, LocalCupActionResultDto result)
    {
        if (this != null) Node.GetBelow<LudoMivelGlobalCombatCoinBalanceBinder>()?.RefreshNow();
        if (!result.success)
        {
            Abandon(result, "Join failed.");
            // The entry may be paid though its reply was lost; the coins for a second one would then be missing.
            Refresh();
            return false;
        }
        LudoMivelGlobalCombatQuitHandler.Instance.ClearRequireRejoin();
        entry.CaptureAndSaveEntryId(combat, result);
        combat.Offer(combat.IsLiveStatus ? "play" : "joined");
        return true;
    }

    void ExecuteStartSession(LocalCupEventDto combat)
    {
        var entryId = entry.LoadSavedEntryId(combat);
        if (entryId == "")
        {
            OfferNewEntry(combat, "Global Combat entry missing. Please tap Join again.");
            return;
        }
        ShowStage(combat, StageId.Sync, "Creating your secure Global Combat run...");
        Send("STARTING...", answer => actionService!.GetSession(combat, entryId, answer), result =>
        {
            // The player has left the sheet. The backend keeps the run, and gives it again at the next start.
            if (!IsStartWanted) return;
            if (result.success) OpenRun(combat, result, entryId);
            else if (!IsEntryIdRequired(result)) Abandon(result, "Could not start session.");
            else
            {
                new CombatEntries(combat.event_id).Blocked = entryId;
                OfferNewEntry(combat, "Global Combat entry expired. Join again to start.");
            }
        });
    }

    void OpenRun(LocalCupEventDto combat, LocalCupActionResultDto result, string entryId)
    {
        var scene = result.scene_name.Or(SceneNames.Gameplay);
        if (!LudoMivelGlobalCombatRunState.Save(combat, result, scene, entryId))
            Abandon(new(), "Could not start session.");
        else if (!App.Scenes.CanLoad(scene)) Abandon(new(), $"Run ready. Add scene '{scene}' to Build Settings.");
        else
        {
            ShowStage(combat, StageId.Found, "Run created. Board is ready.");
            ShowStage(combat, StageId.Start, "Opening Global Combat...");
            FinishStart();
            App.Scenes.Load(scene);
        }
    }

    void OfferNewEntry(LocalCupEventDto combat, string reason)
    {
        entry.ClearSavedEntryId(combat);
        combat.Offer("join_again");
        HideStartFlow();
        Apply(combat);
        HomeLobby.Tell(reason);
    }

    void Abandon(LocalCupActionResultDto result, string fallback)
    {
        HideStartFlow();
        TellRefusal(result, fallback);
        RefreshPrimaryActionAffordability();
    }
}
