/*
 * Sends the two forms of an older wallet to their backend binders. ContinueDeposit and
 * RequestWithdrawal check the form first and answer a bad one with a toast. A deposit then goes
 * straight to the call for its method, while a withdrawal passes through Quote and Review and is
 * submitted only from the summary that home shows. Both end in Done, which reports the success and
 * lets the wallet's own binder know.
 */
using static LudoMivel.Game.WalletForms;

namespace LudoMivel.Game;

// The two buttons of an older wallet's forms.
public sealed partial class LudoMivelAAAWalletFunctionalController
{
    /// <summary>
    /// True from the start of a quote until either of its callbacks runs. RequestWithdrawal returns
    /// at once while it is set, so a second tap starts no second quote.
    /// </summary>
    bool withdrawalQuoteInFlight;

    public void ContinueDeposit()
    {
        InitializeOnce();
        if (!WalletAmountInput.IsSupportedDepositAmount(deposit.Amount))
        {
            HomeLobby.Tell("Enter a valid deposit amount");
            return;
        }

        // The cast has to follow the check above, since a decimal beyond the range of int throws
        // here.
        var (amount, service) = ((int)deposit.Amount, Node.GetOrAdd<LudoMivelAAADepositPanelBackendBinder>());
        var phone = GetInputText("WalletDepositPhoneInput");
        // A disabled method is refused before any call. Whatever is not bank, card or stablecoin
        // falls to the mobile deposit at the end. A stablecoin deposit begins only in the callback
        // of its quote, so a failed quote starts nothing.
        if (!service.IsDepositMethodEnabled(activeDepositMethod))
            HomeLobby.Tell("This deposit method is disabled by admin.");
        else if (activeDepositMethod == DepositMethods.Bank)
            service.ConfirmTransferPaymentMade(
                amount, GetInputText("WalletDepositBankNumber"), Done, HomeLobby.Tell, Progress);
        else if (activeDepositMethod == DepositMethods.Card)
            service.BeginCardDeposit(amount, phone, Done, HomeLobby.Tell, Progress);
        else if (activeDepositMethod == DepositMethods.Stablecoin)
            service.QuoteStablecoinDeposit(
                amount, _ => service.BeginStablecoinDeposit(amount, Done, HomeLobby.Tell, Progress), HomeLobby.Tell);
        else service.BeginMobileDeposit(amount, phone, service.GetSelectedProvider(), Done, HomeLobby.Tell, Progress);

        // A missing field reads as "", the same as an empty one.
        string GetInputText(string input) => Node.Maybe<InputField>(input)?.Text.Trim() ?? "";

        static void Progress(DepositProgress progress)
        {
            if (progress.Text != "") HomeLobby.Tell(progress.Text);
        }
    }

    public void RequestWithdrawal()
    {
        InitializeOnce();
        if (withdrawalQuoteInFlight) return;
        // The first failing test gives the one message. The out values are read only in the last
        // branch, where the lookup has succeeded. The form starts with hasEnoughBalance false, and
        // Review goes by the form that the quote hands back.
        if (withdraw.Amount < 1) HomeLobby.Tell("Enter a valid withdrawal amount");
        else if (Get<LudoMivelAAAWalletSavedAccountsController>() is not { } accounts)
            HomeLobby.Tell("Saved accounts unavailable");
        else if (!accounts.TryGetSelectedWithdrawAccount(out _)) HomeLobby.Tell("Add a withdrawal account first");
        else if (!accounts.TryGetSelectedWithdrawAccountDetails(
            out var id, out var method, out var provider, out var name, out var number))
            HomeLobby.Tell("Add a valid withdrawal account first");
        else Quote(new()
        {
            amount = withdraw.Amount,
            currency = ResolveSessionCurrencyCode(),
            method = method,
            provider = provider,
            accountName = name,
            accountNumber = number,
            accountId = id,
            feeSource = "backend",
            hasEnoughBalance = false,
        });
    }

    void Quote(LudoMivelAAAWithdrawForm form)
    {
        var service = Node.GetOrAdd<LudoMivelAAAWithdrawPanelBackendBinder>();
        // Set before the call, so a callback that runs at once still has the last word and leaves
        // the flag cleared.
        withdrawalQuoteInFlight = true;
        HomeLobby.Tell("Calculating withdrawal fee...");
        service.QuoteWithdrawal(form, quoted =>
        {
            // Cleared before the review, so the player can go back and ask for another quote while
            // nothing has been submitted.
            withdrawalQuoteInFlight = false;
            Review(quoted, () => service.SubmitWithdrawal(quoted, Done, HomeLobby.Tell));
        }, error =>
        {
            withdrawalQuoteInFlight = false;
            HomeLobby.Tell(error);
        });
    }

    void Review(LudoMivelAAAWithdrawForm quoted, Action submit)
    {
        // Written before the balance is tested, so the quoted figures replace the estimate even
        // when the withdrawal is then turned down.
        ShowWithdrawSummary(FormatQuotedMoney(quoted.currency, quoted.amountToReceive),
            FormatQuotedMoney(quoted.currency, quoted.withdrawalFee),
            FormatQuotedMoney(quoted.currency, quoted.totalDeducted));
        if (!quoted.hasEnoughBalance) HomeLobby.Tell("Insufficient withdrawable balance for this amount and fee.");
        else if (Find.First<LudoMivelAAAHomeController>(inactive: true) is not { } home)
            HomeLobby.Tell("Withdrawal review panel unavailable.");
        else home.ShowPurchaseSummary(new()
        {
            Eyebrow = "Withdrawal Summary",
            Title = "Confirm Withdrawal",
            Rows = quoted.ToSummaryRows(),
            Note = "The amount, fee and total deduction above are supplied by the backend. "
                + "Confirm only if the destination is correct.",
            ConfirmLabel = "Confirm Withdrawal",
            SecondaryLabel = "Go Back",
            OnConfirm = submit,
        });
    }

    /// <summary>
    /// The success callback of the deposits and of the submitted withdrawal; a quote alone does not
    /// come here, as no money has moved.
    /// </summary>
    void Done(string message)
    {
        HomeLobby.Tell(message);
        Get<LudoMivelWalletPanelBackendBinder>()?.MoneyMoved();
    }
}
