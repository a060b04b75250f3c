/*
 * Carries one withdrawal from the entered draft to the hosted confirmation page.
 * BeginWithdrawalReview makes the review wait for missing data, blocks it with a reason, or asks
 * for a quote, which is stored with the fingerprint of its draft. OpenHostedWithdrawalConfirmation
 * builds the fingerprint again from the page and goes on to ask for a session and open its URL
 * only if both agree. Answers of the backend are dropped if screen.Generation has changed since
 * the request. RefreshAfterHostedWithdrawalConfirmation clears the state and has the balance
 * loaded anew.
 */
using System.Globalization;
using static LudoMivel.Game.PayoutWords;

namespace LudoMivel.Game;

/// <summary>
/// Takes a withdrawal from the page through its quote and review to the page on which the player confirms it. A
/// fingerprint makes sure that what is confirmed is what was quoted.
/// </summary>
public sealed class WithdrawalFlow(LudoMivelAAAWalletV3Controller screen)
{
    const string ConfirmationPath = "/wallet/payout/confirm/";
    const string Changed = "Withdrawal details changed. Review the fee again.";

    LudoMivelAAAWithdrawForm? quotedWithdrawal;
    /// <summary>
    /// Made from the draft that was sent, not from the quote that came back, and set and cleared
    /// together with it.
    /// </summary>
    string? quotedWithdrawalFingerprint;

    /// <summary>A review that waits for the settings or the accounts, and what it was asked about.</summary>
    (PageWait Wait, decimal Amount, string? Account)? waiting;

    /// <summary>A fee quote is on its way.</summary>
    public bool QuoteBusy { get; private set; }

    /// <summary>A confirmation session is being made.</summary>
    public bool SubmitBusy { get; private set; }

    public bool HasQuote => quotedWithdrawal is not null;

    string? ChosenAccount => screen.Accounts?.Destination.Chosen?.Id;

    WithdrawPage Page => screen.WithdrawPage;

    WalletReviewSheet Sheet => screen.Review;

    bool KnowsTheWallet => screen.WithdrawBackend is { IsMethodConfigReady: true, WalletCurrencyCode: not "" };

    /// <summary>
    /// Bank and phone numbers count by their digits, so "12-34" equals "1234" and a change of
    /// punctuation does not void a quote. A coin address is kept as text, because its letters are
    /// part of it.
    /// </summary>
    public static string BuildWithdrawalFingerprint(LudoMivelAAAWithdrawForm form) => string.Join('|',
        LudoMivelAAAWithdrawForm.Exact(form.amount), form.method.Word(), form.provider.Word(),
        form.IsStablecoin ? form.accountName.Code() : "",
        form.IsStablecoin ? form.accountNumber.Or("") : ExtractDigits(form.accountNumber), form.accountId.Or(""));

    /// <summary>
    /// The first match wins: a method holding both "bank" and "mobile" is a Bank Transfer. An
    /// unknown method is shown as its own word, an empty one as "Payout".
    /// </summary>
    public static string WithdrawalMethodLabel(string? method) => method.Word() switch
    {
        var name when name.HoldsAny("bank") => "Bank Transfer",
        var name when name.HoldsAny("card") => "Card Payout",
        var name when name.HoldsAny("stable") => "Stablecoin",
        var name when name.HoldsAny("mobile") => "Mobile Money",
        var name => name.Or("Payout"),
    };

    /// <summary>
    /// The order counts: settings and accounts that are still unknown are awaited first, since the
    /// later checks would judge by missing data. The last branch relies on BeforeQuote having
    /// reported a missing amount or account, for which Draft returns null.
    /// </summary>
    public void BeginWithdrawalReview()
    {
        if (IsSignedIn && !KnowsTheWallet && screen.WithdrawBackend is { } backend)
        {
            // Must precede the refresh, because RefreshProviders can raise its event before it
            // returns, and that event looks for the waiting review.
            KeepWaiting("Refreshing withdrawal settings...");
            backend.RefreshProviders(forceRefresh: true);
        }
        else if (screen.Accounts is { Saved: { IsUnknown: true } accounts })
        {
            KeepWaiting(SavedAccounts.Loading);
            accounts.LoadSavedAccountsFromBackend();
        }
        else if (screen.IsFinancialOperationInProgress) screen.SayWhatRuns();
        else if (!IsSignedIn)
            Block(new("Sign In Required", "Sign in to your LudoMivel account before making a withdrawal."), null);
        else if (WithdrawalObstacle.BeforeQuote(screen) is { } obstacle) Block(obstacle, Page.Amount);
        else Quote(Draft()!);
    }

    public void OpenHostedWithdrawalConfirmation()
    {
        // A second press while a session is being made ends here, as does a quote that may not be
        // submitted.
        if (SubmitBusy || quotedWithdrawal is not { canSubmit: true } quote) return;
        // The page is compared before the expiry. If it no longer yields a draft, the fingerprint
        // is null, differs from the stored one and so counts as changed.
        if (screen.WithdrawBackend is not { } backend)
            screen.Toast("Withdrawal service unavailable. Please reopen Wallet and try again.");
        else if (TryBuildCurrentWithdrawalFingerprint() != quotedWithdrawalFingerprint)
            GiveUp(Changed);
        else if (HasExpired(quote)) GiveUp("This quote expired. Review the withdrawal again.");
        else AskForConfirmation(backend, quote);
    }

    public void RefreshAfterHostedWithdrawalConfirmation()
    {
        // Comes first, so that the summary redrawn below finds no quote and blanks its prices.
        Reset();
        ReturnToPage();
        screen.WalletBackend?.MoneyMoved();
        Page.RefreshWithdrawDraftSummary();
        Page.MirrorWithdrawableBalance(force: true);
    }

    public void InvalidateWithdrawalQuote() => (quotedWithdrawal, quotedWithdrawalFingerprint) = (null, null);

    /// <summary>The accounts have come; without the settings a review waits on.</summary>
    internal void ResumeOnceAccountsAreKnown()
    {
        if (KnowsTheWallet && screen.Accounts is { Saved.IsUnknown: false }) ResumeWaitingReview();
    }

    /// <summary>A review that waited for the configuration opens now or never, and only as it was asked for.</summary>
    internal void ResumeWaitingReview()
    {
        if (waiting is not { } asked) return;
        // Cleared before anything is decided, so one wait is answered once, and
        // BeginWithdrawalReview is free to store a new one.
        ForgetWaitingReview();
        // A wait that has run out ends without a message.
        if (asked.Wait.IsOver) return;
        // An account that was unknown when the player asked is not held against the review: none
        // then and "a7" now passes, "a7" then and "b2" now does not.
        if (Page.Amount != asked.Amount || (asked.Account ?? ChosenAccount) != ChosenAccount) screen.Toast(Changed);
        else if (KnowsTheWallet) BeginWithdrawalReview();
        else if (screen.WithdrawBackend is { WithdrawalEnabled: false } closed) screen.Toast(closed.ConfigMessage);
        else Block(new("Wallet Currency Loading",
            "Your wallet currency is still loading from the backend. Please try again in a moment."), null);
    }

    internal void ForgetWaitingReview() => waiting = null;

    internal void Reset()
    {
        QuoteBusy = SubmitBusy = false;
        ForgetWaitingReview();
        InvalidateWithdrawalQuote();
    }

    /// <summary>A time without a zone is UTC; one that cannot be read ends nothing.</summary>
    static bool HasExpired(LudoMivelAAAWithdrawForm quote) => DateTimeOffset.TryParse(
        quote.quoteExpiresAt, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var end)
        && end.UtcDateTime <= App.Clock.UtcNow;

    void KeepWaiting(string why)
    {
        // Replaces any earlier wait, so the latest request decides what is resumed.
        waiting = (PageWait.Begin(), Page.Amount, ChosenAccount);
        screen.Toast(why);
    }

    string? TryBuildCurrentWithdrawalFingerprint() => Draft() is { } draft ? BuildWithdrawalFingerprint(draft) : null;

    /// <summary>What the page holds now; none without an amount and a whole account.</summary>
    LudoMivelAAAWithdrawForm? Draft()
    {
        // The pattern rejects zero and less and names the amount in one step.
        if (Page.Amount is not (> 0 and var amount) || screen.Accounts is not { } accounts
            || !accounts.TryGetSelectedWithdrawAccountDetails(
                out var id, out var method, out var provider, out var name, out var number)) return null;
        var isCoin = method.Word() == StablecoinPayout;
        // Before its quote a draft counts no fee: for 100, both the received and the deducted sum
        // are 100. For mobile money the selected account's own payout provider goes before the
        // backend's. A stablecoin account keeps its coin in the name, its chain in the provider
        // and its address in the number.
        return new()
        {
            amount = amount,
            amountToReceive = amount,
            totalDeducted = amount,
            currency = Page.Currency,
            method = method,
            provider = provider,
            payoutProvider = method.Word() switch
            {
                StablecoinPayout => Bitnob,
                MobileMoney when accounts.TryGetSelectedWithdrawPayoutProvider(out var own) => own,
                MobileMoney => screen.WithdrawBackend?.MobileMoneyProvider,
                BankTransfer => screen.WithdrawBackend?.BankTransferProvider,
                _ => "",
            },
            accountName = name,
            accountNumber = number,
            accountId = id,
            feeSource = isCoin ? Bitnob : "backend",
            asset = isCoin ? name.Code() : "",
            chain = isCoin ? provider.Word() : "",
            walletAddress = isCoin ? number.Trim() : "",
        };
    }

    void Quote(LudoMivelAAAWithdrawForm draft)
    {
        // Taken before the request leaves. If the page is edited while the quote is on its way,
        // the stored fingerprint still describes the old draft, and the confirmation notices the
        // difference.
        var (generation, fingerprint) = (screen.Generation, BuildWithdrawalFingerprint(draft));
        // Read now, so that a blocked review names the account it was asked for even if another is
        // chosen meanwhile.
        screen.Accounts!.TryGetSelectedWithdrawAccount(out var accountLabel);
        InvalidateWithdrawalQuote();
        // Set before the call, because the backend can answer inside QuoteWithdrawal; set
        // afterwards, it would stay true.
        QuoteBusy = true;
        Page.RefreshWithdrawDraftSummary();
        screen.Toast("Checking withdrawal details...");
        screen.WithdrawBackend!.QuoteWithdrawal(draft, quote =>
        {
            if (!Ends()) return;
            (quotedWithdrawal, quotedWithdrawalFingerprint) = (quote, fingerprint);
            // Shown before obstacles are looked for, so the page carries the fee and net of a
            // blocked quote too.
            Page.ShowQuote(quote);
            if (WithdrawalObstacle.In(quote, Page) is not { } obstacle) ShowNativeWithdrawalReview(quote);
            else Block(obstacle with { Destination = accountLabel }, quote.amount);
            // ShowQuote has already kept a mobile money minimum in quotedMinimum, so this redraw
            // does not lose it.
            if (!quote.meetsMinimum) Page.RefreshWithdrawMethodPresentation();
        }, error =>
        {
            if (Ends())
                Block(new("Could Not Review Withdrawal",
                    error.Or("The withdrawal quote could not be loaded. Please try again."),
                    WithdrawalMethodLabel(draft.method), accountLabel), draft.amount);
        });

        // False for an answer from an older generation. QuoteBusy is then left as it is, since it
        // may belong to a newer quote; otherwise the busy state ends before the outcome is shown.
        bool Ends()
        {
            if (generation != screen.Generation) return false;
            QuoteBusy = false;
            screen.RefreshAuthAndControls();
            return true;
        }
    }

    /// <summary>
    /// The deducted total and the fee are in the wallet's currency, while the sum that arrives
    /// comes from Net and may be in another currency or a coin.
    /// </summary>
    void ShowNativeWithdrawalReview(LudoMivelAAAWithdrawForm quote) => Sheet.ShowReview(ReviewKind.Withdrawal, new(
        "Review withdrawal",
        "Check the amounts and the destination. The withdrawal leaves only after your secure confirmation.",
        WithdrawalMethodLabel(quote.method),
        $"{ProviderOf(quote)} · {NativeWalletAccountView.Mask(quote.accountNumber)}",
        Page.Money(quote.totalDeducted), Page.Money(quote.withdrawalFee), Page.Net(quote, spaced: true),
        "CONTINUE SECURELY"));

    /// <summary>A mobile network travels as its code.</summary>
    static string? ProviderOf(LudoMivelAAAWithdrawForm quote) =>
        quote.method == MobileMoney ? PrettyWithdrawNetwork(quote.provider) : quote.provider;

    /// <summary>
    /// A null amount stands for a reason that concerns no sum, such as a missing sign-in, and
    /// appears as "-".
    /// </summary>
    void Block(WithdrawalObstacle obstacle, decimal? amount) => Sheet.ShowWithdrawalBlockedReason(obstacle.Title,
        obstacle.Message, obstacle.Method, obstacle.Destination, amount is { } sum ? Page.Money(sum) : "-");

    void GiveUp(string message)
    {
        Sheet.CloseReview(force: true);
        Page.RefreshWithdrawDraftSummary();
        screen.Toast(message);
    }

    void AskForConfirmation(LudoMivelAAAWithdrawPanelBackendBinder backend, LudoMivelAAAWithdrawForm quote)
    {
        // Two guards for the answer: the generation tells whether it still belongs to this screen,
        // the wait whether it came in time. A late success frees the confirm button but opens
        // nothing.
        var (generation, wait) = (screen.Generation, PageWait.Begin());
        SetSubmitting(true);
        LudoMivelInAppWebView.ShowOpeningToast("Opening Account Confirmation...");
        backend.CreateHostedWithdrawalConfirmationSession(quote, (url, reference) =>
        {
            if (generation != screen.Generation) return;
            SetSubmitting(false);
            if (!wait.IsOver) Open(url, quote.IsBankTransfer ? reference : null, quote.IsBankTransfer);
        }, error =>
        {
            if (generation != screen.Generation) return;
            SetSubmitting(false);
            // canSubmit was true on entry, so false here means that it changed during the call,
            // and the review closes. Otherwise it stays open for another try.
            if (quote.canSubmit) screen.Toast(error);
            else GiveUp(error);
        });
    }

    /// <summary>
    /// Flag and button change together: the flag stops a second request, the button shows that one
    /// is running.
    /// </summary>
    void SetSubmitting(bool isBusy)
    {
        SubmitBusy = isBusy;
        Sheet.AllowConfirm(!isBusy);
    }

    void Open(string url, string? reference, bool isBank)
    {
        // The URL must be accepted by PageAddress.Secure, lie on the payment site and have a path
        // below ConfirmationPath. If one of these fails, nothing is armed or opened.
        if (PageAddress.Secure(url) is not { } address
            || !address.IsOn(Sites.Current.payment) || !address.IsBelow(ConfirmationPath))
        {
            screen.Toast("Secure withdrawal confirmation URL is invalid.");
            return;
        }
        // Armed before the page opens, so that the player's return cannot come ahead of it; taken
        // back below if the page does not open.
        screen.Accounts?.ArmHostedWithdrawalConfirmationReturnRefresh(reference, isBank);
        if (LudoMivelInAppWebView.TryOpen(url))
        {
            // The review stays below the page until the player returns: without it the form would flash up.
            Page.ClearOncePaidOut();
            return;
        }
        screen.Accounts?.CancelHostedWithdrawalConfirmationReturnRefresh();
        screen.Toast("Could not open secure withdrawal confirmation.");
    }

    /// <summary>Showing the tab also asks for the methods and the balance again.</summary>
    void ReturnToPage()
    {
        // The review was left open beneath the confirmation page, so it has to be closed on the
        // way back.
        Sheet.CloseReview(force: true);
        screen.Tabs?.ShowTab(LudoMivelAAAWalletPanelController.TabWithdraw);
    }
}
