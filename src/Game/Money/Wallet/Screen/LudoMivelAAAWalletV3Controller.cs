/*
 * Coordinates the wallet's deposit and withdrawal pages, their flows, the review sheet and the
 * saved accounts. The tab controller reports a page through OnWalletPageActivated, which asks for
 * payment methods and rebuilds the layout, now and again over the next frames. The flows' busy
 * flags decide whether buttons work, whether the player may leave and what back does. Generation
 * marks each start of the screen, and a reply that carries an older number is dropped. Enabling
 * resets what an earlier run left and then prepares and refreshes the screen.
 */
using System.Globalization;
using static LudoMivel.Game.LudoMivelAAAWalletPanelController;

namespace LudoMivel.Game;

/// <summary>Runs the wallet's pages: one money operation at a time, and no leaving in the middle of one.</summary>
[Single]
public sealed class LudoMivelAAAWalletV3Controller : Component
{
    internal const string ContinuesInBackground = "Payment confirmation continues in the background.";

    /// <summary>Off, the production layout is asked for in place of the authored one.</summary>
    public bool useBakedInspectorLayout = true;

    Routine? pageLayoutRoutine;
    /// <summary>
    /// isWired guards the page buttons; presentationPrepared guards the first layout, which is
    /// chosen by useBakedInspectorLayout.
    /// </summary>
    bool isWired, presentationPrepared;

    /// <summary>Raised whenever the screen starts over; a reply from an earlier one must change nothing.</summary>
    public int Generation { get; private set; }

    /// <summary>"overview", "deposit" or "withdraw".</summary>
    public string ActivePage { get; private set; } = TabOverview;

    /// <summary>
    /// Made on first use and then kept, so the flows hold their state as long as this component
    /// lives. OnDisable relies on that to remove the same handler that OnEnable added.
    /// </summary>
    public WalletReviewSheet Review => field ??= new(this);
    public DepositPage DepositPage => field ??= new(this);
    public DepositFlow Deposit => field ??= new(this);
    public WithdrawPage WithdrawPage => field ??= new(this);
    public WithdrawalFlow Withdrawal => field ??= new(this);

    public LudoMivelAAAWalletPanelController? Tabs => Get<LudoMivelAAAWalletPanelController>();
    public LudoMivelAAAWalletFunctionalController? Functional => Get<LudoMivelAAAWalletFunctionalController>();
    public LudoMivelAAAWalletSavedAccountsController? Accounts => Get<LudoMivelAAAWalletSavedAccountsController>();
    public LudoMivelWalletPanelBackendBinder? WalletBackend => Get<LudoMivelWalletPanelBackendBinder>();
    public LudoMivelAAADepositPanelBackendBinder? DepositBackend => Get<LudoMivelAAADepositPanelBackendBinder>();
    public LudoMivelAAAWithdrawPanelBackendBinder? WithdrawBackend => Get<LudoMivelAAAWithdrawPanelBackendBinder>();

    /// <summary>
    /// Includes a deposit that only waits for confirmation. The buttons stay locked then, although
    /// TryBlockSceneClose lets the player leave.
    /// </summary>
    public bool IsFinancialOperationInProgress => Deposit.IsBusy || IsPayoutBusy;

    bool IsPayoutBusy =>
        Withdrawal.QuoteBusy || Withdrawal.SubmitBusy || Accounts is { IsOperationInProgress: true };

    AddAccountButton AddAccount => field ??= new(this);

    /// <summary>
    /// The number has commas for thousands and the currency's own count of places, whatever the
    /// device's culture: with two places, 1234.5 becomes "1,234.50" behind the prefix.
    /// </summary>
    public static string FormatCurrencyAmount(string? currencyCode, decimal value, bool spaced) =>
        KnownMarkets.Prefix(currencyCode, market => market.Wallet, spaced)
        + value.ToString("N" + LudoMivelExactMoney.PlacesOf(currencyCode), CultureInfo.InvariantCulture);

    public void Toast(string message) => HomeLobby.Tell(message);

    public void InitializeForWalletScene()
    {
        EnsurePresentationPrepared();
        RefreshScreen();
    }

    public void OnWalletSceneFocused()
    {
        EnsurePresentationPrepared();
        // The session must be brought up to date first, since the token check below reads it.
        LudoMivelSession.SyncFromCanonicalLogin();
        if (LudoMivelSession.HasAuthToken)
        {
            DepositBackend?.RefreshProviders(forceRefresh: true);
            // Withdrawal methods are asked for again only if they are not ready, while those for
            // deposits are fetched on each focus.
            if (WithdrawBackend is { IsMethodConfigReady: false }) WithdrawBackend.RefreshProviders(forceRefresh: true);
        }
        RefreshAuthAndControls();
    }

    public void OnWalletPageActivated(string? tab, bool scrollToTop)
    {
        // Anything but deposit or withdraw counts as the overview, so the accounts tab makes
        // ActivePage "overview".
        ActivePage = tab.Word() is TabDeposit or TabWithdraw ? tab.Word() : TabOverview;
        EnsurePresentationPrepared();
        if (ActivePage == TabDeposit) DepositBackend?.RefreshProviders(forceRefresh: true);
        if (ActivePage == TabWithdraw)
        {
            if (LudoMivelSession.HasAuthToken) WithdrawBackend?.RefreshProviders(forceRefresh: true);
            WithdrawPage.RefreshWithdrawMethodPresentation();
        }
        else Withdrawal.ForgetWaitingReview();
        // Comes last, so the layout is built for the new ActivePage and what was set above.
        RebuildPage(scrollToTop);
    }

    /// <summary>Without asking for the methods again: their arrival leads here, and would never end.</summary>
    public void RequestDepositPageRebuild(bool scrollToTop = false)
    {
        // A request that arrives after the player has left the deposit page changes nothing.
        if (ActivePage == TabDeposit) RebuildPage(scrollToTop);
    }

    public void PrepareForWalletSceneClose()
    {
        // Raised before the resets, so a reply to work they end finds a newer number and is
        // dropped. OnEnable also calls this to start fresh.
        Generation++;
        pageLayoutRoutine?.Stop();
        Withdrawal.Reset();
        Accounts?.CloseSheetInstant();
        Deposit.Reset();
        Review.CloseReview(force: true);
    }

    /// <summary>True when the wallet must stay, and the player has been told why.</summary>
    public bool TryBlockSceneClose()
    {
        // Drops what can be given up before looking at what is busy, so the checks below see only
        // work that is still running. A deposit that merely waits does not hold the player.
        GiveUpQuestions();
        if (!IsPayoutBusy && (!Deposit.IsBusy || Deposit.IsOnlyWaiting)) return false;
        SayWhatRuns();
        return true;
    }

    /// <summary>No money moves before the operator's page: whoever leaves waits for no fee, price or address.</summary>
    void GiveUpQuestions()
    {
        Accounts?.Hosted.GiveUp();
        Deposit.GiveUpQuote();
        // With neither a fee nor a submission under way there is nothing to reset. Otherwise
        // Generation goes up before Reset, so late answers count as outdated.
        if (Withdrawal is { QuoteBusy: false, SubmitBusy: false }) return;
        Generation++;
        Withdrawal.Reset();
        RefreshAuthAndControls();
    }

    /// <summary>
    /// Tells of the first that runs, in the order deposit, submission, fee. The last text is for
    /// what remains, an operation on saved accounts, so call this only when something is busy.
    /// </summary>
    public void SayWhatRuns() => Toast(
        Deposit.IsBusy ? "Deposit confirmation is still processing"
        : Withdrawal.SubmitBusy ? "Withdrawal submission is still processing"
        : Withdrawal.QuoteBusy ? "Calculating withdrawal fee"
        : "Saving payout account");

    public bool TryHandleBack()
    {
        // The topmost layer closes first: an open picker, then the review, then the page. One
        // press of back closes one of them.
        if (LudoMivelAAAWalletDropdownRuntimeFix.CloseOpenPicker()) return true;
        if (Review.IsShown)
        {
            // A waiting deposit's review may be dismissed while its confirmation goes on. Another
            // review closes only if nothing blocks leaving; either way the press is used up.
            if (Deposit.IsOnlyWaiting && Review.Kind == ReviewKind.Deposit) Review.DismissReviewOverlay();
            else if (!TryBlockSceneClose()) Review.CloseReview(force: false);
            return true;
        }
        // Only on the deposit page does a waiting deposit make back lead to the overview.
        // Elsewhere a running operation takes the press, and otherwise the saved accounts may.
        if (!Deposit.IsOnlyWaiting || ActivePage != TabDeposit)
            return TryBlockSceneClose() || Accounts?.TryHandleBack() == true;
        ShowOverview();
        return true;
    }

    public void RefreshAuthAndControls()
    {
        LudoMivelSession.SyncFromCanonicalLogin();
        // Read once, so the buttons and the deposit choices agree. Call this whenever a busy flag
        // changes, or the controls keep their old state.
        var isFree = !IsFinancialOperationInProgress;
        Node.Maybe<Button>("WalletDepositReviewButton")?.Interactable = isFree;
        Node.Maybe<Button>("WalletWithdrawReviewButton")?.Interactable = isFree;
        AddAccount.Button?.Interactable = isFree;
        DepositPage.AllowChoice(isFree);
    }

    public void RefreshAfterHostedWithdrawalConfirmation() => Withdrawal.RefreshAfterHostedWithdrawalConfirmation();

    public void RefreshAddAccountButtonLabel() => AddAccount.RefreshLabel();

    public void OpenAddAccountFromInspector()
    {
        // The button is bound even while it is disabled, so the busy check is made here too before
        // accounts are opened or changed.
        if (IsFinancialOperationInProgress)
        {
            Log.Warning("[WalletV3] Add account blocked — financial operation in progress.");
            SayWhatRuns();
        }
        // As the button says. Without the native view, the operator's page manages them.
        else if (Accounts is { HasSavedWithdrawalAccounts: true, NativeAccountView: not null }) Tabs?.ShowAccounts();
        else if (Accounts is { } accounts) accounts.OpenAddAccount();
        else
        {
            Log.Warning("[WalletV3] Add account failed — LudoMivelAAAWalletSavedAccountsController missing.");
            Toast("Saved accounts unavailable");
        }
    }

    protected override void OnEnable()
    {
        // Paired with the removal in OnDisable; without that, a disabled screen would still answer
        // checkouts and enabling it again would add a second handler.
        LudoMivelWebViewDeepLinkRouter.PaymentCheckoutReturned += Deposit.OnPaymentCheckoutReturned;
        WireOnce();
        // Clears what an earlier run left before the screen is set up; the other way round, it
        // would reset the state just prepared.
        PrepareForWalletSceneClose();
        InitializeForWalletScene();
    }

    protected override void OnUpdate()
    {
        // Runs each frame while the wallet is shown, without force; RefreshScreen is the one that
        // forces the balance to be written.
        if (Node.IsShown) WithdrawPage.MirrorWithdrawableBalance(force: false);
    }

    protected override void OnDisable() =>
        LudoMivelWebViewDeepLinkRouter.PaymentCheckoutReturned -= Deposit.OnPaymentCheckoutReturned;

    void WireOnce()
    {
        if (isWired) return;
        isWired = true;
        foreach (var page in (string[])["WalletDeposit", "WalletWithdraw"])
        {
            Node.Maybe<Button>(page + "BackButton").Wire(ShowOverview);
            Node.Maybe<Button>(page + "RefreshButton").Wire(RefreshWalletAndProviders);
        }
        Node.Maybe<Button>("WalletDepositReviewButton").Wire(Deposit.OpenDepositReview);
        Node.Maybe<Button>("WalletWithdrawReviewButton").Wire(Withdrawal.BeginWithdrawalReview);
    }

    void RefreshScreen()
    {
        DepositPage.Refresh();
        WithdrawPage.RefreshWithdrawDraftSummary();
        WithdrawPage.RefreshWithdrawMethodPresentation();
        WithdrawPage.MirrorWithdrawableBalance(force: true);
        RefreshAuthAndControls();
    }

    void ShowOverview()
    {
        // Read before anything below closes the review or changes the page, as it also decides on
        // the closing message.
        var waits = Deposit.IsOnlyWaiting;
        // A wallet opened just to enter money goes back to the home screen instead of to its
        // overview.
        if (WalletSceneController.ShowsMoneyEntry(Node) && Node.Scene?.FirstIn<WalletSceneController>() is { } scene)
            scene.ReturnToHomeFromMoneyEntry();
        else if (waits || !TryBlockSceneClose())
        {
            // A waiting deposit's review is only hidden, as its confirmation goes on. Without one,
            // the review is closed properly, and only if nothing blocks leaving.
            if (waits) Review.Hide();
            else Review.CloseReview(force: false);
            Tabs?.ShowTab(TabOverview);
        }
        if (waits) Toast(ContinuesInBackground);
    }

    void RefreshWalletAndProviders()
    {
        if (IsFinancialOperationInProgress)
        {
            SayWhatRuns();
            return;
        }
        // Remembered for the callback: if the screen starts over before the wallet answers, the
        // numbers differ and no message appears. On time, the player sees the backend's problem or
        // "Wallet refreshed".
        var generation = Generation;
        WalletBackend?.RefreshForWalletScene(() =>
        {
            if (generation == Generation) Toast(WalletBackend.Problem.Or("Wallet refreshed"));
        });
        DepositBackend?.RefreshProviders(forceRefresh: true);
        WithdrawBackend?.RefreshProviders(forceRefresh: true);
        RefreshScreen();
    }

    void EnsurePresentationPrepared()
    {
        // The layout is prepared once. The button wiring and Dress below run on each call, since
        // others may have restyled the objects in between.
        if (!presentationPrepared)
        {
            if (!useBakedInspectorLayout) LudoMivelAAAWalletProductionHardening.Apply(Node);
            else LudoMivelAAAWalletProductionHardening.RebuildActivatedPage(Node, ActivePage, scrollToTop: false);
        }
        presentationPrepared = true;
        AddAccount.EnsureAddAccountButtonWiring();
        Dress();
    }

    void Dress()
    {
        LudoMivelAAAWalletProductionHardening.ApplyContrastAndChrome(Node);
        if (ActivePage == TabDeposit) DepositPage.RefreshDepositSummary();
        Functional?.RefreshSelectedVisuals();
    }

    void RebuildPage(bool scrollToTop)
    {
        LudoMivelAAAWalletProductionHardening.RebuildActivatedPage(Node, ActivePage, scrollToTop);
        // Ends the routine of an earlier rebuild, so two of them never write to the page in turn.
        // An inactive component gets the immediate rebuild alone.
        pageLayoutRoutine?.Stop();
        if (IsActiveAndEnabled) pageLayoutRoutine = Run(Settle(scrollToTop));
    }

    /// <summary>What the page's objects write when they wake is written over.</summary>
    IEnumerator Settle(bool scrollToTop)
    {
        yield return null;
        // Dress comes before the rebuild, so the layout measures the final look, and runs once
        // more a frame later for what the rebuild itself has woken.
        Dress();
        LudoMivelAAAWalletProductionHardening.RebuildActivatedPage(Node, ActivePage, scrollToTop);
        yield return null;
        Dress();
    }
}
