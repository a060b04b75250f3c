/*
 * Ties the parts of home together: panels, overlays, drawer, navigation, promo and match flow each
 * hold this controller and reach one another through it. ShowLobby is the full reset that closes
 * them all, and ShowHome comes to it when there is no utility scene to close. Back arrives at two
 * ranks: TryCloseCover answers for what lies over another scene, and AnswerBack for home itself
 * through HandlePanelBack. Work that must wait some frames goes through After, which needs the
 * controller to be active.
 */
namespace LudoMivel.Game;

/// <summary>
/// The front of home: its start, its toast, Back, and the one return to the lobby. It is offered whole to all other
/// screens, also what none of them asks for.
/// </summary>
[Single]
public sealed partial class LudoMivelAAAHomeController : HomeLobby, IHomeMenu, IPanelHome
{
    public const string NotAvailable = "This screen is not available right now.";

    public float promoSeconds = 3.8f, promoTouchPauseSeconds = 4;

    internal readonly HomeLayers Layers;
    internal readonly HomePanels Panels;
    internal readonly HomeOverlays Overlays;
    internal readonly HomeDrawer Drawer;
    internal readonly BottomNavigation Nav;
    internal readonly PromoCard Promo;
    internal readonly MatchFlowHost MatchFlow;

    readonly HomeToast toast;
    readonly HomeCashier cashier;
    /// <summary>
    /// Held so that a newer return to the lobby, or disabling, can stop the one still waiting.
    /// </summary>
    Routine? deferredHomeReturnRefresh;

    /// <summary>
    /// The parts get a controller that is still being built, and the parts of one line are all made
    /// before any is assigned. Their constructors may store it but must not read another part from
    /// it, which may still be null.
    /// </summary>
    public LudoMivelAAAHomeController()
    {
        (Layers, Panels, Overlays, Drawer) = (new(this), new(this), new(this), new(this));
        (Nav, Promo, MatchFlow, toast, cashier) = (new(this), new(this), new(this), new(this), new(this));
    }

    /// <summary>The controller of the loaded home.</summary>
    public static LudoMivelAAAHomeController? Instance => Current as LudoMivelAAAHomeController;

    public HomeObjects Objects => field ??= new(Node);

    public bool IsHomeMenuOpen => Drawer.IsOpen;

    /// <summary>
    /// From the outermost inwards: the drawer, the top panel, the base panel, then the cards of the
    /// lobby pages. Null when none is there.
    /// </summary>
    public override object? ShownPanel => Drawer.IsOpen ? Drawer
        : Panels.Top ?? Panels.ActiveBasePanel ?? (object?)Node.GetBelow<LobbyPages>()?.ShownCards;

    internal LudoMivelSceneNavigator Navigator => LudoMivelSceneNavigator.Ensure(this);

    internal LudoMivelHomePanelRouter Router => LudoMivelHomePanelRouter.Ensure(this);

    internal ILiveHomeData? LiveData => Node.GetBelow<ILiveHomeData>(inactive: true);

    public override void ShowToast(string message) => toast.Show(message);

    public void HideToastInstant() => toast.Hide();

    public override void EndWaitingToast() => toast.EndWait();

    public void SetHomeMenuOpen(bool open) => Drawer.SetOpen(open);

    public void ToggleHomeMenu() => SetHomeMenuOpen(!Drawer.IsOpen);

    public void CloseHomeMenu() => SetHomeMenuOpen(false);

    public void SetNavActive(string key) => Nav.SetActive(key);

    public void SetNavPressed(string key, bool pressed) => Nav.SetPressed(key, pressed);

    public void SetNavHovered(string key, bool hovered) => Nav.SetHovered(key, hovered);

    public void PausePromoSlider() => Promo.Pause();

    public void OpenPromoAction() => Promo.OpenAction();

    public void RebindLobbyModeCards() => HomeButtons.WireLobbyModeCardButtons(this);

    public void RefreshHomeLiveData() => LiveData?.Refresh("explicit");

    public override void ShowHome()
    {
        // When CloseAll did close something, the lobby is not reset here.
        if (!LudoMivelUtilitySceneCache.CloseAll()) ShowLobby();
    }

    /// <summary>Offered: what is open stays open.</summary>
    public void ShowHomeInitial() => Layers.SetHomeLobbyVisible(true);

    /// <summary>
    /// Goes further than ShowHome: it also closes every cover below home and turns the lobby pages
    /// to their front.
    /// </summary>
    public override void ShowFront()
    {
        ShowHome();
        foreach (var cover in Node.AllBelow<IHomeCover>()) cover.Close();
        Node.GetBelow<LobbyPages>(inactive: true)?.ShowFront();
    }

    /// <summary>
    /// Gives a step that leads back to where the player is now, or null if there is none. The
    /// wallet's tab and the arena are read at once and kept in the step, so it still leads there
    /// after the screens have changed.
    /// </summary>
    public override Action? WayTo(RouteTraits route)
    {
        if (route == Routes.Wallet && Navigator.Wallet.SceneController is IWalletScene { MoneyPage: { } tab })
            return () => Navigator.OpenWallet(initialTab: tab);
        if (route != Routes.Elite || !EntryReferenceRoute.IsOpen) return null;
        var arena = EntryReferenceRoute.DesiredArena;
        return () => EntryReferenceRoute.Open(this, arena);
    }

    /// <summary>
    /// Refuses when home's content is inactive or a sheet is open; only a bare, retained home is
    /// reset to the lobby.
    /// </summary>
    public override bool TryRestoreRetainedHome()
    {
        if (Layers.Content is not { IsActive: true } || Panels.CurrentSheet is not null) return false;
        ShowLobby();
        return true;
    }

    /// <summary>One press closes one thing, the outermost first.</summary>
    public override void HandlePanelBack()
    {
        // The tests run from left to right and stop at the first that closes something, so a cover
        // goes before a utility scene, and both before the drawer.
        if (TryCloseCover() || LudoMivelUtilitySceneCache.TryHandleBack()) return;
        if (Drawer.IsOpen) CloseHomeMenu();
        else if (Overlays.IsAnyOpen) Overlays.HideAllOverlaysInstant();
        else if (!Find.All<IPaymentSheet>().Exists(sheet => sheet.TryHandleBack())) GoBackInPanels();
    }

    public void CloseTopPanel()
    {
        if (!LudoMivelUtilitySceneCache.CloseAll()) Panels.CloseTop();
    }

    public override bool TryCloseHistoryCenterPanelFromAdditive() => TryCloseSheet("HistoryCenterPanel");

    /// <summary>
    /// An open overlay is closed first and alone. Without one, the three sheets are tried in this
    /// order and the first active one is closed, so one call closes one thing; false means there
    /// was nothing to close.
    /// </summary>
    public bool TryCloseMivelShopChildUi()
    {
        if (!Overlays.IsAnyOpen)
            return Array.Exists(["HistoryCenterPanel", "DepositPanel", "WithdrawPanel"], TryCloseSheet);
        Overlays.HideAllOverlaysInstant();
        return true;
    }

    internal void ShowLobby()
    {
        Router.Clear();
        Panels.CloseAll();
        SetNavActive(HomeNames.Lobby);
        CloseHomeMenu();
        Layers.SetHomeLobbyVisible(true);
        Overlays.HideAllOverlaysInstant();
        // Coming back twice within a frame leaves one refresh waiting, not two.
        deferredHomeReturnRefresh?.Stop();
        // Left for the next frame, after the lobby is shown. With the controller inactive, After
        // returns null and no refresh follows.
        deferredHomeReturnRefresh = After(1, () =>
        {
            LudoMivelPracticePostMatchRefresh.TryRefreshIfPending("show_home");
            Find.All<IPracticeProgress>().ForEach(academy => academy.RefreshNow());
            RefreshHomeLiveData();
        });
    }

    /// <summary>
    /// What is missing goes to the log only; the player sees the same general sentence each time.
    /// </summary>
    internal void SayMissing(string what)
    {
        Log.Info($"[HomeController] Not found: {what}.");
        ShowToast(NotAvailable);
    }

    internal void TellLooks(Action<ILobbyLook> tell) => Node.AllBelow<ILobbyLook>(inactive: true).ForEach(tell);

    /// <summary>
    /// Null means that the step was not scheduled and will not run.
    /// </summary>
    internal Routine? After(int frames, Action step) => IsActiveAndEnabled ? Run(Waiting(frames, step)) : null;

    protected override void OnWake()
    {
        new HomeStart(this).Wake();
        // A listener of its own, because covers answer Back at another rank than home does in
        // OnEnable.
        BackListener.Ensure(Node.Scene!, "LobbyCoverBack", BackRanks.LobbyCover, TryCloseCover);
    }

    protected override void OnEnable()
    {
        App.Back.Add(this, BackRanks.Lobby, AnswerBack);
        Promo.Resume();
        LudoMivelLocalCupQuitHandler.Instance.TryFlushPending();
        // Coming back from play, the passing ground stays until the page is whole, or below until
        // the entry is reached.
        if (ReturnFromPlay.IsToLeaderboard) Run(PassingGround.Until(() => PageView.IsWhole));
        if (ReturnFromPlay.IsToEntry) Run(PassingGround.Until(() => ReturnFromPlay.IsAtEntry(this)));
        After(3, () => ReturnFromPlay.TryRestoreClassicElitePlayAgain(this));
    }

    protected override void OnDisable()
    {
        App.Back.Remove(this);
        Promo.Stop();
        // Otherwise a waiting refresh could still be pending for a home that is no longer in use.
        deferredHomeReturnRefresh?.Stop();
    }

    static IEnumerator Waiting(int frames, Action step)
    {
        yield return Frames.Pass(frames);
        step();
    }

    /// <summary>
    /// True even when a utility scene owns Back or nothing was left to close, so home uses up each
    /// press that reaches it.
    /// </summary>
    bool AnswerBack()
    {
        if (!SettingsQuickCache.UtilityOwnsBack) HandlePanelBack();
        return true;
    }

    /// <summary>What home has laid over another scene is closed before that scene is asked.</summary>
    bool TryCloseCover()
    {
        // An overlay over a scene goes first. The match flow is closed only with no overlay open,
        // so a question laid on top of it is not skipped. Last comes a sheet lifted over all;
        // false leaves the press to others.
        if (Overlays.IsOverScene) Overlays.HideAllOverlaysInstant();
        else if (MatchFlow.IsUp && !Overlays.IsAnyOpen) CloseMatchFlowPanel();
        else if (Panels.CurrentSheet is { IsLiftedOverAll: true }) GoBackInPanels();
        else return false;
        return true;
    }

    void GoBackInPanels()
    {
        // First a step back inside the panel, then the router's previous panel, and only when
        // neither exists is the top panel closed.
        if (!Panels.TryInnerBack() && !Router.TryPopAndOpen()) Panels.CloseTop();
    }

    bool TryCloseSheet(string name)
    {
        if (Objects.Find(name) is not { Active: true } sheet) return false;
        // Made the current sheet first, so that closing the top panel is aimed at this one and not
        // at whichever was current before.
        Panels.CurrentSheet = sheet;
        CloseTopPanel();
        return true;
    }
}
