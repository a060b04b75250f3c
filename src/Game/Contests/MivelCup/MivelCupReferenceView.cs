/*
 * Loads the cup's event for the chosen tab, shows it, and takes the player from the main button to
 * a run. Load and Refresh ask for the event, EventArrived stores and shows it, and the wallet's
 * reply then ends the busy state. Each change goes through Busy, which sets the message, the
 * buttons and the Shown record that the layouts read. Two guards are shared by all requests: busy
 * refuses a new one, and generation drops replies sent for before a refresh or a closing.
 */
namespace LudoMivel.Game;

/// <summary>The screen of the MivelCup, the worldwide cash tournament. It sleeps in home until it is opened.</summary>
[Single]
public sealed partial class MivelCupReferenceView : Component, IShowsMoney, IHomeCover
{
    public const string Title = "Mivel Cup";

    const string TooDear = "Insufficient available balance (play + withdrawable).";
    const string NotLoaded = "Could not load Mivel Cup. Tap Refresh.";

    MivelCupResponse? data;

    /// <summary>What the confirmation asks about, whatever the page shows by now.</summary>
    MivelCupResponse? asked;

    CupTab tab;
    /// <summary>
    /// An event of 0 asks for the results without naming one; generation rises whenever the replies
    /// still on their way lose their meaning.
    /// </summary>
    int winnerResultEvent, generation;
    bool busy, isOfferStale;
    /// <summary>
    /// Null means not known, which is not the same as 0: only a known balance can block the button.
    /// </summary>
    decimal? availableCashBalance;

    [MayBeEmpty] public LudoMivelBackendClient? client;
    [MayBeEmpty] public MivelCupLeaderboardLayout? resultLeaderboard;
    [MayBeEmpty] public Button? leaderRefresh, prototypeResults;

    public Button prizeButton = null!, leaderButton = null!, rulesButton = null!, close = null!, refresh = null!;
    public Button liveTab = null!, upcomingTab = null!, resultsTab = null!;
    public Button primary = null!, confirm = null!, cancel = null!;
    public List<Button> popupCloses = [];
    public Node prizePopup = null!, leaderPopup = null!, rulesPopup = null!, confirmation = null!;

    public MivelCupResponse? ReferenceData => data;
    public CupTab ReferenceTab => tab;
    public bool ReferenceBusy => busy;

    /// <summary>What the layouts show: a new record at every change.</summary>
    public CupShown Shown { get; private set; } = new(CupTab.Live);

    /// <summary>
    /// After a failed entry this is null though the page still shows its data, so the button reads
    /// Refresh event and Primary loads anew.
    /// </summary>
    MivelCupResponse? Offered => isOfferStale ? null : data;

    /// <summary>
    /// Wider than the test in Open, which lets the cup open while a result is still to be settled.
    /// </summary>
    internal static bool IsMatchPending =>
        GameplayResumeState.CanResumeNow() || PendingMatchResultState.HasPendingResultOrSettlement;

    /// <summary>
    /// The search includes inactive objects because the screen is inactive until it is opened.
    /// </summary>
    static MivelCupReferenceView? AtHome =>
        Find.All<MivelCupReferenceView>(inactive: true).Find(view => view.Node.Scene?.Name == SceneNames.Home);

    /// <summary>False while a match waits to be played on, and when there is no such screen.</summary>
    public static bool Open()
    {
        if (GameplayResumeState.CanResumeNow() || AtHome is not { } view) return false;
        PageWait.GiveUp();
        view.Node.MoveLast();
        // Waking the node runs OnEnable, which loads the event; a page that is already open is not
        // loaded again.
        view.Node.Active = true;
        return true;
    }

    /// <summary>
    /// The event's number is used for results only, so Results with 12 ends in
    /// view=results&amp;event_id=12, and with 0 in view=results.
    /// </summary>
    public static string BuildEventPath(CupTab selectedTab, int exactEventId = 0) =>
        "mivel-cup/get-event.php?view=" + selectedTab switch
        {
            CupTab.Live => "live",
            CupTab.Upcoming => "upcoming",
            _ => exactEventId > 0 ? $"results&event_id={exactEventId}" : "results",
        };

    public void SelectTab(CupTab value)
    {
        // The 0 drops the event of a winner's notice, so a tab chosen by hand shows its usual
        // results.
        if (!busy) Load(value, eventId: 0);
    }

    public void SelectLeaderboardLive() => SelectTab(CupTab.Live);

    public void SelectLeaderboardPrevious() => SelectTab(CupTab.Results);

    public void CloseLeaderboardPresentation() => HidePopups();

    public void OpenLeaderboardSupport() => LudoMivelWebSupportCenterLauncher.OpenHome();

    public void OpenRulesFromPrototype() => Show(rulesPopup);

    public void Refresh()
    {
        if (busy) return;
        (data, availableCashBalance, isOfferStale) = (null, null, false);
        // MoneyMoved asks for the balance without being busy, so such a reply can still be under
        // way; this makes it void.
        generation++;
        // Both run with the data already cleared, so no figure of the last event is left standing
        // during the load.
        ShowBalance();
        ApplyPanels();
        client = client.OrNull() ?? LudoMivelBackendClient.Instance;
        if (client is null || !LudoMivelSession.EnsureAuthReady())
        {
            leaderStatus?.Text = "Sign in to view rankings.";
            Busy(false, "Sign in to load Mivel Cup.");
            return;
        }
        leaderStatus?.Text = "Updating rankings…";
        Busy(true, "Loading Mivel Cup…");
        client.Get(BuildEventPath(tab, winnerResultEvent), WhileCurrent<LudoMivelBackendResult>(EventArrived));
    }

    /// <summary>What a tab holds by now. A page left open follows its event, from the start to the results.</summary>
    internal void Notice(CupTab of, MivelCupResponse now)
    {
        // Compares only with an event that is loaded, and only for the tab in view.
        if (of != tab || !now.available || data is not { } shown) return;
        // Another upcoming event in place of the shown one leads to the live tab. If only the
        // status changes, say from live to settled, the page loads again.
        if (tab == CupTab.Upcoming && shown.available && shown.event_id != now.event_id) SelectTab(CupTab.Live);
        else if ((shown.event_id, shown.status) != (now.event_id, now.status)) Refresh();
    }

    /// <summary>While the page is busy, what it waits for tells the balance too.</summary>
    public void MoneyMoved()
    {
        if (IsActiveAndEnabled && !busy && data is { available: true }) AskForBalance(result =>
        {
            // A join may have begun since the question was sent. WalletArrived would end its busy
            // state, so the reply is dropped.
            if (!busy) WalletArrived(result);
        });
    }

    protected override void OnWake()
    {
        (Button? Button, Action Act)[] wiring =
        [
            (prototypeResults, () => Show(leaderPopup)), (leaderButton, () => Show(leaderPopup)),
            (prizeButton, () => Show(prizePopup)), (rulesButton, OpenRulesFromPrototype),
            (liveTab, SelectLeaderboardLive), (upcomingTab, () => SelectTab(CupTab.Upcoming)),
            (resultsTab, SelectLeaderboardPrevious), (close, Close), (refresh, Refresh), (leaderRefresh, Refresh),
            (primary, Primary), (cancel, () => confirmation.Active = false), (confirm, () => Join(asked!)),
            .. popupCloses.Select(button => (button, (Action)HidePopups)),
        ];
        // Buttons that a page does without are null here and are skipped.
        foreach (var (button, act) in wiring) button?.Calling(act);
    }

    protected override void OnEnable()
    {
        App.Back.Add(this, BackRanks.MivelCup, Back);
        HidePopups();
        confirmation.Active = false;
        // Loads the tab that was last open, with its event, so a page opened again does not show
        // old data.
        Load(tab, winnerResultEvent);
    }

    protected override void OnDisable()
    {
        App.Back.Remove(this);
        // The reply that would have ended the busy state is made void below, so it is ended here;
        // otherwise the next load would be refused.
        busy = false;
        generation++;
    }

    protected override void OnLateUpdate() => LabelInk.Ask(primaryLabel, AppVisualPalette.Ink);

    /// <summary>
    /// The tab and the event are set first because Refresh builds its path from them.
    /// </summary>
    void Load(CupTab view, int eventId)
    {
        (tab, winnerResultEvent) = (view, eventId);
        RestyleTabs();
        Refresh();
    }

    void EventArrived(LudoMivelBackendResult result)
    {
        // Read before success is checked, since a refused request may carry a message for the
        // player.
        var reply = Json.Read<MivelCupResponse>(result.Body);
        if (!result.Success || reply is not { success: true }) Failed((reply?.message).Or(NotLoaded));
        else if (tab == CupTab.Results && winnerResultEvent > 0
            && (!reply.available || reply.event_id != winnerResultEvent))
            Failed("Final results for this event are unavailable. Tap Refresh to retry.");
        else
        {
            // Has to come first: ReadBalance takes the currency from it, and ApplyPanels and Busy
            // read it as well.
            data = reply;
            MivelCupWinnerNotificationSource.EnqueueSettled(reply);
            ReadBalance(result.Body);
            Apply(reply);
            ApplyPanels();
            // An available event stays busy until the wallet has answered, so no entry can be
            // bought before; without an event there is nothing more to wait for.
            Busy(reply.available, MessageOf(reply));
            if (reply.available) AskForBalance(WalletArrived);
        }
    }

    void AskForBalance(Action<LudoMivelBackendResult> receive) =>
        client!.Get("wallet/get-wallet.php", WhileCurrent(receive));

    void WalletArrived(LudoMivelBackendResult result)
    {
        if (result.Success) ReadBalance(result.Body);
        // A failed reply ends the wait too. The note about the balance comes and goes with the
        // balance; other messages stay as they are.
        Busy(false, MivelCupOffer.IsTooDear(data, availableCashBalance) ? TooDear
            : message.Text == TooDear ? MessageOf(data!)
            : message.Text);
    }

    void ReadBalance(string body)
    {
        // A reply without a usable balance, or in another currency than the event's, leaves the
        // last figure in place.
        if (MivelCupCashWallet.TryReadAvailableBalance(body, data?.currency_code, out var cash))
            availableCashBalance = cash;
        ShowBalance();
    }

    void Failed(string why)
    {
        leaderStatus?.Text = why;
        Busy(false, why);
    }

    /// <summary>A reply for an earlier load, or for a screen that was closed since, changes nothing.</summary>
    Action<T> WhileCurrent<T>(Action<T> receive)
    {
        // Taken when the request is wrapped, so a callback has to be wrapped at the time of
        // sending, not on arrival.
        var sent = generation;
        return reply =>
        {
            if (IsActiveAndEnabled && sent == generation) receive(reply);
        };
    }

    /// <summary>
    /// Reads data, tab and balance to set the button and the record, so these must be changed
    /// before the call, not after it.
    /// </summary>
    void Busy(bool isBusy, string status)
    {
        (busy, message.Text) = (isBusy, status);
        refresh.Interactable = !busy;
        leaderRefresh?.Interactable = !busy;
        (primaryLabel.Text, primary.Interactable) =
            MivelCupOffer.Of(Offered, busy, LudoMivelSession.HasAuthToken, availableCashBalance);
        // Made anew even when nothing differs, as the leaderboard layout compares the reference to
        // know when to write.
        Shown = new(tab, data is { available: true } ? EventOf(data) : null, status, busy);
    }

    void Show(Node popup)
    {
        HidePopups();
        popup.Active = true;
        popup.MoveLast();
        // A popup opens at its top, wherever it was left the last time.
        popup.GetBelow<ScrollView>(inactive: true)?.Content?.Position = Vector2.Zero;
    }

    /// <summary>
    /// The confirmation is not among them and is closed separately, so hiding the popups does not
    /// answer its question.
    /// </summary>
    void HidePopups() => prizePopup.Active = leaderPopup.Active = rulesPopup.Active = false;

    /// <summary>An entry that is on its way waits here for the player's next visit.</summary>
    public void Close() => Node.Active = false;

    /// <summary>
    /// Closes one layer at a time: the confirmation, then an open popup, then the page.
    /// </summary>
    bool Back()
    {
        if (confirmation.Active) confirmation.Active = false;
        else if (prizePopup.Active || leaderPopup.Active || rulesPopup.Active) HidePopups();
        else Close();
        return true;
    }
}
