/*
 * Runs the page on which a player picks Duel or Arena, picks an entry fee and starts a match.
 * Entries keep the fee lists and choices, start carries out the steps after the tap, and view puts
 * the result on screen. Outside baked scene mode, enabling the panel loads the data; in that mode
 * OnClassicSceneOpened restores a stored state and RefreshClassicDataDeferred fetches live data.
 * Fees pass from LoadBackendEntries through ApplyBackendConfig into entries, and RefreshVisuals
 * then redraws. Closing or disabling the panel raises loadGeneration, so that late fee answers are
 * ignored.
 */
using static LudoMivel.Game.LudoMivelAAAClassicPanelVisualUtility;

namespace LudoMivel.Game;

/// <summary>The way into a paid Classic match: Duel or Arena, an entry fee, and the button that pays it.</summary>
[Single]
public sealed class LudoMivelAAAClassicPanelController : Component, IArenaChoice, IShowsMoney
{
    public const string LoadingFees = "Loading entry fees...";

    readonly ClassicEntries entries = new();
    readonly ClassicWallet wallet;
    readonly ClassicMatchStart start;
    readonly ClassicPanelView view;
    Action? entryRefreshCompleted;
    /// <summary>
    /// Raised by each fee load and by closing; an answer counts only while the number it was asked
    /// under is still the current one.
    /// </summary>
    int loadGeneration;
    bool awaitingLiveEntryData, hasOpenedOnce;

    public LudoMivelAAAClassicPanelController()
    {
        wallet = new(this);
        start = new(this, entries, wallet);
        view = new(this, entries);
    }

    /// <summary>In its own scene, whose controller says when to load; in home it loads by itself.</summary>
    public bool BakedClassicSceneMode { get; set; }

    public ClassicMode SelectedMode => entries.Mode;

    public bool IsArenaSelected => SelectedMode == ClassicMode.Arena;

    internal bool IsLoadingEntries { get; private set; }

    /// <summary>There is nothing to choose from yet, but there may be.</summary>
    internal bool IsAwaitingEntries => entries.Current.Count == 0 && (IsLoadingEntries || awaitingLiveEntryData);

    public void InitializeForClassicScene(LudoMivelClassicSceneState state) => Prepare(state, isWired: false);

    public void OnClassicSceneOpened(LudoMivelClassicSceneState state, bool hierarchyPrepared)
    {
        hasOpenedOnce = true;
        Prepare(state, hierarchyPrepared);
        // Comes after Prepare, which repairs the layout and deals the cards inside the scrolled
        // area.
        view.ScrollPosition = state.ScrollPosition;
    }

    public void RefreshClassicDataDeferred(Action? entryCompleted = null, Action? walletCompleted = null)
    {
        // Replaces a callback that has not run yet. If a load is already on its way, no second one
        // starts and its answer runs this callback.
        entryRefreshCompleted = entryCompleted;
        Load(forceRefresh: true, walletCompleted);
    }

    /// <summary>Every answer still on its way is dropped; a search that has been handed over runs on.</summary>
    public void PrepareForClassicSceneClose()
    {
        // The loading flag has to be cleared here as well: a dropped answer never reaches
        // ApplyBackendConfig, and a flag left set would make LoadBackendEntries return at once
        // from then on.
        loadGeneration++;
        (IsLoadingEntries, awaitingLiveEntryData, entryRefreshCompleted) = (false, false, null);
        wallet.Drop();
        start.Drop();
    }

    public LudoMivelClassicSceneState CaptureClassicSceneState() =>
        entries.Capture() with { ScrollPosition = view.ScrollPosition };

    public bool TryHandleClassicSceneBack() => false;

    public void SetDuelMode() => SetMode(ClassicMode.Duel);

    public void SetArenaMode() => SetMode(ClassicMode.Arena);

    public void SelectEntry(Button slot)
    {
        // The choice is fixed while a match is being started. A card with no entry dealt to it
        // yields null, which TryChoose refuses.
        if (start.IsRunning || !entries.TryChoose(view.Slots.TemplateOf(slot))) return;
        SetStatus("");
        RefreshVisuals();
    }

    public void BeginClassicMatch() => start.Begin();

    public void ClosePanel()
    {
        if (LudoMivelAAAHomeController.Instance is { } home) home.HandlePanelBack();
        else Node.Active = false;
    }

    public void OpenClassicHistory() => LudoMivelAAAHomeController.Instance?.OpenGameHistory();

    /// <summary>For a panel without a rules sheet of its own; two sheets would cover each other.</summary>
    public void OpenClassicRulesSummary()
    {
        if (Get<RulesOverlay>() != null) return;
        // The panel name is built from the mode, so Arena looks for "ArenaRulesPanel"; if that
        // does not open, the overlay gets the key "arena".
        if (!LudoMivelHomePanelRouter.OpenSatelliteIfPresent($"{SelectedMode}RulesPanel"))
            LudoMivelModeInfoOverlayRuntime.ShowRules(entries.ModeKey);
    }

    /// <summary>Leaves Classic for the wallet's deposit tab, and comes back from there.</summary>
    public void AddFunds()
    {
        if (LudoMivelAAAHomeController.Instance is not { } home) return;
        home.Navigator.GoOnTo(Routes.Wallet);
        home.OpenDeposit();
    }

    public void MoneyMoved()
    {
        // A running start refreshes the wallet itself in CheckWallet, so this one stays out of its
        // way.
        if (Node.IsShown && !start.IsRunning) wallet.Refresh((_, _) => { });
    }

    public void RefreshActionState() => view.ShowAction(start.Action, isLocked: start.IsRunning);

    internal void SetStatus(string status) => view.Write("ClassicStatusText", status);

    protected override void OnWake()
    {
        if (BakedClassicSceneMode) RuntimeMode = ClassicVisualRuntimeMode.BakedScene;
        else ApplyClassicHtmlExact(Node);
        view.Wire();
    }

    protected override void OnEnable()
    {
        // Tries again for buttons that were missing at wake; once the needed ones are wired, the
        // call returns at once.
        view.Wire();
        if (BakedClassicSceneMode) RefreshVisuals();
        else
        {
            // The first opening does not force a refresh, later ones do.
            Load(forceRefresh: hasOpenedOnce, walletCompleted: null);
            hasOpenedOnce = true;
        }
    }

    protected override void OnDisable() => PrepareForClassicSceneClose();

    void Prepare(LudoMivelClassicSceneState state, bool isWired)
    {
        (BakedClassicSceneMode, RuntimeMode) = (true, ClassicVisualRuntimeMode.BakedScene);
        if (!isWired) view.Wire();
        RepairBakedClassicSceneLayout(Node);
        entries.Restore(state);
        // Must follow Restore, which sets the mode whose list Current returns.
        awaitingLiveEntryData = entries.Current.Count == 0;
        // While a start is running, the status line belongs to it.
        if (!start.IsRunning) SetStatus(awaitingLiveEntryData ? LoadingFees : "");
        RefreshVisuals();
    }

    void SetMode(ClassicMode mode)
    {
        if (start.IsRunning) return;
        // Keeps a choice that is still listed, or else takes the usual fee (250 in Duel, 100 in
        // Arena), or else the first entry.
        entries.Switch(mode);
        RefreshVisuals();
    }

    void Load(bool forceRefresh, Action? walletCompleted)
    {
        if (LudoMivelSession.EnsureAuthReady())
        {
            LoadBackendEntries(forceRefresh);
            // The callback runs whether or not the balance could be read.
            wallet.Refresh((_, _) => walletCompleted?.Invoke());
            return;
        }
        // Without a sign-in both fee lists are emptied, yet both callbacks still run, so a caller
        // waiting for them is not left hanging.
        wallet.Forget();
        ApplyBackendConfig(null, "Sign in to load entry fees.");
        walletCompleted?.Invoke();
    }

    /// <param name="isQuiet">What the page says stands until there is an answer.</param>
    void LoadBackendEntries(bool forceRefresh, bool isQuiet = false)
    {
        if (IsLoadingEntries) return;
        IsLoadingEntries = true;
        if (!isQuiet)
        {
            // With a list already there, it stays usable during the load; switching to the same
            // mode only makes sure that a listed entry is chosen.
            if (entries.Current.Count == 0) SetStatus(LoadingFees);
            else entries.Switch(entries.Mode);
            RefreshVisuals();
        }
        var generation = ++loadGeneration;
        LudoMivelAAAGameModeEntryConfigLoader.Load(LudoMivelBackendClient.ResolveActive(), forceRefresh, config =>
        {
            if (this != null && generation == loadGeneration)
                ApplyBackendConfig(config, config.Message.Or("No entry fees available."));
        });
    }

    void ApplyBackendConfig(LudoMivelAAAGameModeEntryConfig? config, string whenEmpty)
    {
        // Cleared before RefreshVisuals, because the title, the prizes and the action button all
        // read IsAwaitingEntries.
        IsLoadingEntries = awaitingLiveEntryData = false;
        entries.Apply(config);
        // The message appears only if Duel and Arena are both empty; if just the current mode is,
        // the action button says "Mode Unavailable".
        if (!start.IsRunning) SetStatus(entries.IsEmpty ? whenEmpty : "");
        RefreshVisuals();
        // Taken out of the field before the call, so that it runs once and may itself ask for
        // another refresh with a new callback.
        var completed = entryRefreshCompleted;
        entryRefreshCompleted = null;
        completed?.Invoke();
        if (config is { IsUnanswered: true }) LoadAgainSoon();
    }

    void LoadAgainSoon()
    {
        // A newer load or a close changes the number, and the condition given to AskAgainSoon then
        // no longer holds.
        var generation = loadGeneration;
        this.AskAgainSoon(() => generation == loadGeneration,
            () => LoadBackendEntries(forceRefresh: true, isQuiet: true));
    }

    void RefreshVisuals()
    {
        // Show comes first: it deals the cards, and the action state that follows can lock only
        // cards that have been dealt.
        view.Show();
        RefreshActionState();
    }
}
