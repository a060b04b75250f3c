using static LudoMivel.Game.WalletForms;

namespace LudoMivel.Game;

// The two buttons of an older wallet's forms.
public sealed partial class LudoMivelAAAWalletFunctionalController
{
    bool withdrawalQuoteInFlight;

    public void ContinueDeposit()
    {
        InitializeOnce();
        if (!WalletAmountInput.IsSupportedDepositAmount(deposit.Amount))
        {
            Toast("Enter a valid deposit amount");
            return;
        }

        var (amount, service) = ((int)deposit.Amount, Node.GetOrAdd<LudoMivelAAADepositPanelBackendBinder>());
        var phone = GetInputText("WalletDepositPhoneInput");
        if (!service.IsDepositMethodEnabled(activeDepositMethod)) Toast("This deposit method is disabled by admin.");
        else if (activeDepositMethod == DepositMethods.Bank)
            service.ConfirmTransferPaymentMade(
                amount, GetInputText("WalletDepositBankNumber"), Done, Toast, Progress);
        else if (activeDepositMethod == DepositMethods.Card)
            service.BeginCardDeposit(amount, phone, Done, Toast, Progress);
        else if (activeDepositMethod == DepositMethods.Stablecoin)
            service.QuoteStablecoinDeposit(
                amount, _ => service.BeginStablecoinDeposit(amount, Done, Toast, Progress), Toast);
        else service.BeginMobileDeposit(amount, phone, service.GetSelectedProvider(), Done, Toast, Progress);

        string GetInputText(string input) => Node.Maybe<InputField>(input)?.Text.Trim() ?? "";

        static void Progress(DepositProgress progress)
        {
            if (progress.Text != "") Toast(progress.Text);
        }
    }

    public void RequestWithdrawal()
    {
        InitializeOnce();
        if (withdrawalQuoteInFlight) return;
        if (withdraw.Amount < 1) Toast("Enter a valid withdrawal amount");
        else if (Get<LudoMivelAAAWalletSavedAccountsController>() is not { } accounts)
            Toast("Saved accounts unavailable");
        else if (!accounts.TryGetSelectedWithdrawAccount(out _)) Toast("Add a withdrawal account first");
        else if (!accounts.TryGetSelectedWithdrawAccountDetails(
            out var id, out var method, out var provider, out var name, out var number))
            Toast("Add a valid withdrawal account first");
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
        withdrawalQuoteInFlight = true;
        Toast("Calculating withdrawal fee...");
        service.QuoteWithdrawal(form, quoted =>
        {
            withdrawalQuoteInFlight = false;
            Review(quoted, () => service.SubmitWithdrawal(quoted, Done, Toast));
        }, error =>
        {
            withdrawalQuoteInFlight = false;
            Toast(error);
        });
    }

    void Review(LudoMivelAAAWithdrawForm quoted, Action submit)
    {
        ShowWithdrawSummary(FormatQuotedMoney(quoted.currency, quoted.amountToReceive),
            FormatQuotedMoney(quoted.currency, quoted.withdrawalFee),
            FormatQuotedMoney(quoted.currency, quoted.totalDeducted));
        if (!quoted.hasEnoughBalance) Toast("Insufficient withdrawable balance for this amount and fee.");
        else if (Find.First<LudoMivelAAAHomeController>(inactive: true) is not { } home)
            Toast("Withdrawal review panel unavailable.");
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

    void Done(string message)
    {
        Toast(message);
        Get<LudoMivelWalletPanelBackendBinder>()?.RefreshAfterPayment();
    }
}
