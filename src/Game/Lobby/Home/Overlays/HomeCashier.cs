/*
 * Takes a deposit or withdrawal from the home panel's form to its backend binder. Every deposit
 * entry except CompleteDeposit goes through WithDeposit, which finds the panel, its form and its
 * binder, or reports the panel as missing. PreviewDeposit puts the purchase summary in between,
 * while ConfirmTransferPaid and PayByCard go straight to Deposit, where the method picks the
 * backend call. A withdrawal is read from the form, quoted by the backend, shown in Review and
 * submitted on confirmation. CompleteDeposit and an accepted withdrawal both end in Finish.
 */
namespace LudoMivel.Game;

/// <summary>Leads home's own deposit and withdraw forms through the summary to the backend.</summary>
sealed class HomeCashier(LudoMivelAAAHomeController home)
{
    const string DepositPanel = "DepositPanel", WithdrawPanel = "WithdrawPanel", Transfer = "transfer", Card = "card";

    public void PreviewDeposit() => WithDeposit((form, backend) =>
    {
        if (!form.TryValidateForSummary(out var error))
        {
            home.ShowToast(error);
            return;
        }
        // What was reviewed is what is sent, whatever the form holds by then.
        var (method, amount) = (form.SelectedMethod, form.GetSelectedAmountValue());
        // The lambda captures method and amount, so a later change of selection in the form can't
        // alter the confirmed sum or the backend call.
        home.ShowPurchaseSummary(new()
        {
            Eyebrow = "Deposit Summary",
            Title = "Confirm Deposit",
            Rows = form.GetPurchaseSummaryRows(),
            Note = "Deposits are credited after provider success. Review the details before continuing.",
            ConfirmLabel = method switch
            {
                Transfer => "I Have Made Payment",
                Card => "Pay With Card",
                _ => "Continue Mobile Money Deposit",
            },
            OnConfirm = () => Deposit(form, backend, method, amount),
        });
    });

    /// <summary>
    /// Both callbacks only show a toast, so no overlay is hidden and no wallet is opened here after
    /// the reference is sent.
    /// </summary>
    public void SubmitTransferReference() => WithDeposit((form, backend) => backend.SubmitTransferReference(
        form.GetSelectedAmountValue(), form.GetTransferProofText(), home.ShowToast, home.ShowToast));

    /// <summary>
    /// Passes Transfer whatever method the form has selected, and skips both the validation and the
    /// summary of PreviewDeposit.
    /// </summary>
    public void ConfirmTransferPaid() =>
        WithDeposit((form, backend) => Deposit(form, backend, Transfer, form.GetSelectedAmountValue()));

    public void PayByCard() => WithDeposit((form, backend) =>
    {
        // The method is switched before the amount is read, so the amount comes from a form that
        // already has card selected.
        if (form.SelectedMethod != Card) form.SelectMethod(Card);
        Deposit(form, backend, Card, form.GetSelectedAmountValue());
    });

    public void CompleteDeposit(string message)
    {
        // Polling stops before the overlays are hidden and the wallet opens; a panel or binder
        // that can't be found is passed over, and the rest still runs.
        home.Objects.Find(DepositPanel)?.Get<LudoMivelAAADepositPanelBackendBinder>()?.StopPolling();
        Finish(message);
        home.OpenWallet();
    }

    public void PreviewWithdrawal()
    {
        // Each failed pattern leads into this first branch, so form and backend are certain to be
        // set in the two branches below.
        if (Equipped(WithdrawPanel) is not { } panel || panel.Get<IWithdrawPanel>() is not { } form
            || panel.Get<LudoMivelAAAWithdrawPanelBackendBinder>() is not { } backend) home.SayMissing(WithdrawPanel);
        else if (!form.TryReadWithdrawForm(out var filled)) home.ShowToast("Complete the missing withdrawal details.");
        else backend.QuoteWithdrawal(filled, quoted => Review(quoted, backend), home.ShowToast);
    }

    /// <summary>The wallet's tabs take their place.</summary>
    public void CloseForms()
    {
        // Another sheet, or none at all, is left alone, so this may be called whether or not a
        // form is open.
        if (home.Panels.CurrentSheet?.Name is DepositPanel or WithdrawPanel) home.Panels.CloseTop();
    }

    void Review(LudoMivelAAAWithdrawForm quoted, LudoMivelAAAWithdrawPanelBackendBinder backend)
    {
        // The check relies on the balance flag in the quote. The same quoted object supplies the
        // summary rows and is submitted on confirmation.
        if (!quoted.hasEnoughBalance) home.ShowToast("Insufficient balance for amount plus fee.");
        else home.ShowPurchaseSummary(new()
        {
            Eyebrow = "Withdrawal Summary",
            Title = "Confirm Withdrawal",
            Rows = quoted.ToSummaryRows(),
            Note = "Withdrawal fee is paid by the player. Review the fee and destination before confirming.",
            ConfirmLabel = "Request Withdrawal",
            OnConfirm = () => backend.SubmitWithdrawal(quoted, Finish, home.ShowToast),
        });
    }

    /// <summary>
    /// The caller fixes method and amount; the proof, contact or phone details are read from the
    /// form here, for the chosen branch only. A method that is neither Transfer nor Card is sent as
    /// mobile money.
    /// </summary>
    void Deposit(IDepositPanel form, LudoMivelAAADepositPanelBackendBinder backend, string method, int amount)
    {
        Action<string> done = home.CompleteDepositAndReturnHome, say = home.ShowToast;
        Action<DepositProgress> tell = progress => say(progress.Text);
        if (method == Transfer)
            backend.ConfirmTransferPaymentMade(amount, form.GetTransferProofText(), done, say, tell);
        else if (method == Card) backend.BeginCardDeposit(amount, form.GetCardContactText(), done, say, tell);
        else backend.BeginMobileDeposit(
            amount, form.GetMobilePhoneText(), form.GetSelectedProviderLabel(), done, say, tell);
    }

    void Finish(string message)
    {
        home.HideAllOverlays();
        home.ShowToast(message);
        PlayerMoney.Moved();
    }

    /// <summary>
    /// Act runs only when panel, form and binder are all present, so the callers need no null
    /// checks of their own.
    /// </summary>
    void WithDeposit(Action<IDepositPanel, LudoMivelAAADepositPanelBackendBinder> act)
    {
        if (Equipped(DepositPanel) is { } panel && panel.Get<IDepositPanel>() is { } form
            && panel.Get<LudoMivelAAADepositPanelBackendBinder>() is { } backend) act(form, backend);
        else home.SayMissing(DepositPanel);
    }

    /// <summary>
    /// The registry call comes before the return because the callers look for their components on
    /// the panel straight away. A panel that isn't found comes back as null, which they report as
    /// missing.
    /// </summary>
    Node? Equipped(string name)
    {
        var panel = home.Objects.Find(name);
        LudoMivelHomeSystemPanelRegistry.EnsurePanelOnObject(name, panel);
        return panel;
    }
}
