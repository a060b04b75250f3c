/*
 * Runs the page on which a withdrawal is entered: the amount and its chips, the balance, the
 * minimum and the draft summary. The constructor subscribes to the controls and to the backend's
 * and accounts' events. A change of amount or destination drops the quote held by
 * screen.Withdrawal and redraws; a new configuration refreshes balance and chips and then lets a
 * waiting review go on. Two balances meet here, Withdrawable from the configuration and the text
 * mirrored from the overview, and a difference between them can trigger a refresh.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>"Withdraw": an amount, a saved account and their summary. The fee comes only with a quote.</summary>
public sealed class WithdrawPage
{
    const string Unknown = "—";

    readonly LudoMivelAAAWalletV3Controller screen;
    readonly InputField? amount;
    readonly Label? withdrawAvailable, withdrawBalanceSource;
    readonly Button?[] chips;
    readonly Button? maxChip;
    /// <summary>
    /// Must hold an entry for each chip, because a pressed chip looks its amount up by position.
    /// </summary>
    decimal[] quickAmounts = [100, 250, 500];
    /// <summary>
    /// The last figure copied to the hero; null before the first copy and while signed out.
    /// </summary>
    string? lastMirroredWithdrawBalance;
    /// <summary>
    /// The minimum that a mobile money quote named. It serves when no stablecoin minimum is known
    /// and is cleared when the destination changes.
    /// </summary>
    string quotedMinimum = "";
    /// <summary>
    /// Withdrawable at the time the confirmation page was opened; null while no payout is awaited.
    /// A lower balance later is taken as the sign that the money has left.
    /// </summary>
    decimal? balanceBeforePayout;

    internal WithdrawPage(LudoMivelAAAWalletV3Controller screen)
    {
        this.screen = screen;
        amount = Panel.Maybe<InputField>("WalletWithdrawAmountInput");
        withdrawAvailable = Panel.Maybe<Label>("WalletWithdrawHeroAmount");
        withdrawBalanceSource = Panel.Maybe<Label>("WalletWithdrawableBalanceValue");
        (chips, maxChip) = ([Chip("100"), Chip("250"), Chip("500")], Chip(AmountEntry.Max));

        // The amount is looked up on the press, so the handler follows quickAmounts when that
        // array is replaced.
        foreach (var (place, chip) in chips.Index()) chip.Wire(() => SetWithdrawAmount(quickAmounts[place]));
        maxChip.Wire(SetWithdrawMaxAmount);
        amount?.Changed.Add(_ => OnWithdrawAmountChanged());
        WithdrawDestination.PickerOf(Panel)?.Changed.Add(_ => OnWithdrawDestinationChanged());
        screen.WithdrawBackend?.WithdrawalMethodConfigChanged += OnWithdrawMethodConfigChanged;
        screen.Accounts?.StablecoinCapabilitiesChanged += RefreshWhileActive;
        screen.Accounts?.AccountsChanged += OnAccountsChanged;

        Button? Chip(string id) => Panel.Maybe<Button>("WalletWithdrawAmountChip_" + id);
    }

    public decimal Amount => WalletAmountInput.ParseOrZero(amount?.Text);

    /// <summary>Empty until the backend has named it.</summary>
    public string Currency => screen.WithdrawBackend?.WalletCurrencyCode ?? "";

    /// <summary>The least that the chosen stablecoin account can be sent; 0 for any other.</summary>
    public decimal CurrentStablecoinMinimumWalletDebit { get; private set; }

    /// <summary>The withdrawable balance as the player reads it.</summary>
    internal decimal ShownBalance => StablecoinPayouts.ParseInvariantDecimal(string.Concat(
        ((withdrawBalanceSource ?? withdrawAvailable)?.Text ?? "").Where(c => char.IsAsciiDigit(c) || c == '.')));

    Node Panel => screen.Node;

    /// <summary>
    /// Zero without a backend, and never below zero.
    /// </summary>
    decimal Withdrawable => Math.Max(0, screen.WithdrawBackend?.WithdrawableBalance ?? 0);

    public string Money(decimal value, bool spaced = true) =>
        LudoMivelAAAWalletV3Controller.FormatCurrencyAmount(Currency, value, spaced);

    public void RefreshWithdrawDraftSummary()
    {
        Panel.WriteAll(
            ("WalletWithdrawSummaryAmount", Amount > 0 && Currency != "" ? Money(Amount, spaced: false) : Unknown));
        // While a quote is held, its fee and net stay on the page.
        if (!screen.Withdrawal.HasQuote) ShowPrice(Unknown, Unknown, Unknown);
        RefreshWithdrawActionState();
    }

    public void RefreshWithdrawActionState() =>
        Panel.Maybe<Button>("WalletWithdrawReviewButton")?.Interactable = !screen.IsFinancialOperationInProgress;

    public void RefreshWithdrawMethodPresentation()
    {
        // Stays 0 unless a stablecoin account is selected and its limits are known. The limits are
        // asked for last, so minimum is read only where that call has succeeded.
        ShowMinimum(screen.Accounts is { } accounts
            && accounts.TryGetSelectedWithdrawAccountDetails(out string method, out _, out _, out _)
            && method.Word() == PayoutWords.StablecoinPayout
            && accounts.TryGetStablecoinWithdrawalLimits(out var minimum, out _, out _, out _) ? minimum : 0);
        // Needs the minimum that ShowMinimum has just stored, so it has to follow it.
        quickAmounts = QuickAmounts.For(Withdrawable, CurrentStablecoinMinimumWalletDebit);
        foreach (var (chip, value) in chips.Zip(quickAmounts))
        {
            chip.Caption()?.Text = QuickAmounts.Caption(value);
            chip?.Interactable = value > 0;
        }
        maxChip?.Interactable = Withdrawable > 0;
        RefreshWithdrawActionState();
    }

    /// <summary>What is typed goes with the money; a withdrawal that is not confirmed keeps it.</summary>
    internal void ClearOncePaidOut() => balanceBeforePayout = Withdrawable;

    public void SetWithdrawAmount(decimal value)
    {
        if (amount is null || value <= 0) return;
        // Set silently, which is why the change handler is called by hand afterwards. The format
        // drops trailing zeros, so 250.50 becomes 250.5 before App.Wording shapes it.
        amount.SetSilently(App.Wording.Shown(value.ToString("0.##", CultureInfo.InvariantCulture)));
        OnWithdrawAmountChanged();
    }

    public void SetWithdrawMaxAmount()
    {
        if (Withdrawable > 0) SetWithdrawAmount(Withdrawable);
        else screen.Toast("Withdrawable balance is unavailable.");
    }

    /// <summary>The hero repeats the overview's figure. Without force it is called in every frame.</summary>
    public void MirrorWithdrawableBalance(bool force)
    {
        if (withdrawAvailable is null) return;
        // Forgetting the mirrored figure makes the first one after the next sign-in count as new,
        // not as a change that calls for a refresh.
        if (!LudoMivelSession.HasAuthToken)
        {
            (withdrawAvailable.Text, lastMirroredWithdrawBalance) = ("Sign in", null);
            return;
        }

        var (source, before) = (withdrawBalanceSource?.Text.Trim() ?? "", lastMirroredWithdrawBalance);
        // Ends the usual call, in which the overview has not changed since the last frame.
        if (!force && source == before) return;
        // A text without a figure does not replace an amount already shown. A forced call puts the
        // dash there, and only if the hero holds no amount either.
        if (!LooksLikeMoney(source))
        {
            if (force && !LooksLikeMoney(withdrawAvailable.Text)) withdrawAvailable.Text = Unknown;
            return;
        }
        // The first figure is just copied. If it later goes from 120 to 150 while Withdrawable is
        // still 120, the providers are loaded again, provided that the hero is active and no load
        // is running.
        withdrawAvailable.Text = lastMirroredWithdrawBalance = source;
        // The chips are made of the configuration's balance, which a returned withdrawal leaves behind.
        if (!force && before is not null && withdrawAvailable.Node.IsActive && ShownBalance != Withdrawable
            && screen.WithdrawBackend is { IsMethodConfigLoading: false } backend)
            backend.RefreshProviders(forceRefresh: true);
    }

    internal void ShowQuote(LudoMivelAAAWithdrawForm quote)
    {
        Panel.WriteAll(("WalletWithdrawSummaryAmount", Money(quote.amount, spaced: false)));
        ShowPrice(Money(quote.withdrawalFee, spaced: false), Money(quote.withdrawalFee), Net(quote, spaced: false));
        // A stablecoin quote replaces the minimum only if it also reports enough balance and a
        // valid address.
        if (quote is { IsStablecoin: true, hasEnoughBalance: true, addressValid: true, minimumWalletDebit: > 0 })
            ShowMinimum(quote.minimumWalletDebit);
        else if (quote is { IsBitnobMobileMoney: true, minimumReceive: > 0 })
        {
            // In the currency that is typed, where the backend names it.
            quotedMinimum = quote.minimumWalletDebit > 0 ? Money(quote.minimumWalletDebit)
                : Abroad(quote, quote.minimumReceive);
            // Zero makes ShowMinimum fall back on the quotedMinimum that was just set.
            ShowMinimum(0);
        }
    }

    /// <summary>What arrives, in the currency or coin in which it does.</summary>
    internal string Net(LudoMivelAAAWithdrawForm quote, bool spaced) =>
        quote.IsStablecoin ? quote.CoinsReceived
        : quote.IsBitnobMobileMoney ? Abroad(quote, quote.amountToReceive)
        : Money(quote.amountToReceive, spaced);

    static string Abroad(LudoMivelAAAWithdrawForm quote, decimal value) =>
        LudoMivelAAAWalletV3Controller.FormatCurrencyAmount(quote.receiveCurrency, value, spaced: true);

    /// <summary>
    /// "1,200" passes; a dash fails for want of a digit, and a sign-in prompt fails even with one.
    /// </summary>
    static bool LooksLikeMoney(string text) => text.AsSpan().ContainsAnyInRange('0', '9') && !text.HoldsAny("sign in");

    /// <summary>
    /// With no minimum from either source, the value's node is switched off and the caption reads
    /// "Winnings only".
    /// </summary>
    void ShowMinimum(decimal minimum)
    {
        CurrentStablecoinMinimumWalletDebit = minimum;
        // Only a stablecoin's minimum is known before the quote, and a plain payout's never.
        var text = minimum > 0 ? Money(minimum) : quotedMinimum;
        Panel.WriteAll(("WalletWithdrawMinimumValue", text.Or(Unknown)),
            ("MinimumCaption", text != "" ? "Minimum" : "Winnings only"));
        Panel.MaybeBelow("WalletWithdrawMinimumValue")?.Active = text != "";
    }

    void ShowPrice(string fee, string feeRow, string net) => Panel.WriteAll(
        ("WalletWithdrawSummaryFee", fee), ("WalletWithdrawFeeRowValue", feeRow), ("WalletWithdrawSummaryNet", net));

    void OnWithdrawAmountChanged()
    {
        // A newly entered amount is not the one that went to confirmation, so a falling balance
        // must not clear it.
        balanceBeforePayout = null;
        // Comes before the redraw, which keeps the old fee and net for as long as a quote is held.
        screen.Withdrawal.InvalidateWithdrawalQuote();
        RefreshWithdrawDraftSummary();
    }

    void OnWithdrawDestinationChanged()
    {
        // Cleared before the presentation is redrawn, or the last destination's minimum would be
        // shown for this one.
        quotedMinimum = "";
        OnWithdrawAmountChanged();
        RefreshWithdrawMethodPresentation();
    }

    void RefreshWhileActive()
    {
        if (screen.IsActiveAndEnabled) RefreshWithdrawMethodPresentation();
    }

    void OnAccountsChanged()
    {
        // Skipped while the screen is inactive, whereas a waiting review is offered its chance
        // either way.
        RefreshWhileActive();
        screen.Withdrawal.ResumeOnceAccountsAreKnown();
    }

    void OnWithdrawMethodConfigChanged()
    {
        if (!screen.IsActiveAndEnabled) return;
        // A configuration that could not be loaded has no currency, and knows no balance.
        if (Currency != "" && Withdrawable < balanceBeforePayout)
        {
            // Reached when, say, 500 has become 400 since the confirmation page opened. With no
            // payout awaited balanceBeforePayout is null, and a comparison with null is false. The
            // waiting review goes too, as it was asked for with the amount that is cleared here.
            amount?.Text = "";
            screen.Withdrawal.ForgetWaitingReview();
        }
        MirrorWithdrawableBalance(force: true);
        RefreshWithdrawMethodPresentation();
        RefreshWithdrawDraftSummary();
        // Comes last because it can start a quote or open a sheet, which should find the page
        // already redrawn.
        screen.Withdrawal.ResumeWaitingReview();
    }
}
