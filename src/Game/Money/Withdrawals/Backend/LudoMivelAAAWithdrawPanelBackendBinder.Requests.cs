namespace LudoMivel.Game;

// The three requests about one withdrawal. Each ends in exactly one of its two callbacks.
public sealed partial class LudoMivelAAAWithdrawPanelBackendBinder
{
    public const string MissingBankAccountMessage =
        "This bank account is missing its saved reference. Re-add it under Withdrawal Accounts.";

    public const string HostedWithdrawalConfirmationSessionEndpoint = "wallet/payout/confirm/create-session.php";

    const string NoForm = "Withdrawal details missing.", SignedOut = "Session expired. Login again.";

    public string quoteEndpoint = "wallet/quote-withdrawal-fee.php";
    public string submitEndpoint = "wallet/request-withdrawal-v2.php";
    public string stablecoinQuoteEndpoint = "wallet/stablecoin/bitnob/quote-withdrawal.php";
    public string stablecoinSubmitEndpoint = "wallet/stablecoin/bitnob/request-withdrawal.php";
    public string bitnobMobileMoneyQuoteEndpoint = "wallet/mobile-money/bitnob/quote-withdrawal.php";
    public string bitnobMobileMoneySubmitEndpoint = "wallet/mobile-money/bitnob/request-withdrawal.php";

    bool submitBusy;

    sealed record HostedWithdrawalConfirmationSessionResponse(bool success, string? confirm_url, string? request_ref);

    /// <param name="onSuccess">Gets the same form, completed by the quote.</param>
    public void QuoteWithdrawal(LudoMivelAAAWithdrawForm? form, Action<LudoMivelAAAWithdrawForm>? onSuccess,
        Action<string>? onError)
    {
        if (form is null) onError?.Invoke(NoForm);
        else if (submitBusy) onError?.Invoke(WithdrawalRepeat.InDoubt);
        else if (form.LacksBankAccount) onError?.Invoke(MissingBankAccountMessage);
        else if (PayoutWords.SignedInLine is not { } line) onError?.Invoke(SignedOut);
        else
        {
            SetStatus("Calculating withdrawal fee...");
            line.PostJson(form.IsStablecoin ? stablecoinQuoteEndpoint
                : form.IsBitnobMobileMoney ? bitnobMobileMoneyQuoteEndpoint
                : quoteEndpoint, form.ToRequestJson(), Take);
        }

        void Take(LudoMivelBackendResult result)
        {
            if (this == null) return;
            if (Read<LudoMivelAAAWithdrawQuoteResponse>(result) is not { success: true } quote)
            {
                SetStatus(ConfigMessage);
                onError?.Invoke(result.Trouble("Could not calculate withdrawal fee."));
                return;
            }
            quote.ApplyTo(form);
            SetStatus(
                form.hasEnoughBalance ? "Review withdrawal summary." : "Insufficient balance for amount plus fee.");
            onSuccess?.Invoke(form);
        }
    }

    /// <summary>While one is on its way, another is ignored.</summary>
    public void SubmitWithdrawal(LudoMivelAAAWithdrawForm? form, Action<string>? onSuccess, Action<string>? onError)
    {
        if (submitBusy) return;
        if (form is null) onError?.Invoke(NoForm);
        else if (PayoutWords.SignedInLine is not { } line) onError?.Invoke(SignedOut);
        else
        {
            submitBusy = true;
            SetStatus("Submitting withdrawal request...");
            WithdrawalRepeat.Send(line, form.IsStablecoin ? stablecoinSubmitEndpoint
                : form.IsBitnobMobileMoney ? bitnobMobileMoneySubmitEndpoint
                : submitEndpoint, form.ToSubmitRequestJson(), HomeLobby.Tell, Take);
        }

        void Take(LudoMivelBackendResult result)
        {
            submitBusy = false;
            if (this == null) return;
            if (Read<LudoMivelAAAWithdrawSubmitResponse>(result) is not { success: true } reply)
            {
                SetStatus(ConfigMessage);
                onError?.Invoke(result.Trouble("Withdrawal request failed."));
                return;
            }
            var message = reply.Reference() is not "" and var reference
                ? $"Withdrawal request submitted: {reference}"
                : "Withdrawal request submitted.";
            SetStatus(message);
            onSuccess?.Invoke(message);
        }
    }

    /// <param name="onSuccess">Gets the address of the page, and the withdrawal's reference.</param>
    public void CreateHostedWithdrawalConfirmationSession(LudoMivelAAAWithdrawForm? form,
        Action<string, string?>? onSuccess, Action<string>? onError)
    {
        var obstacle = form switch
        {
            null => "Withdrawal quote is missing. Review the withdrawal again.",
            { LacksBankAccount: true } => MissingBankAccountMessage,
            { amount: <= 0 } => "Withdrawal amount is invalid. Review the withdrawal again.",
            { canSubmit: false } => "This withdrawal cannot be submitted with the current quote.",
            { IsBitnobMobileMoney: true } when form.quoteToken.IsBlank() =>
                "Mobile Money withdrawal quote is missing. Review the withdrawal again.",
            _ => null,
        };
        if (obstacle is not null || PayoutWords.SignedInLine is not { } line) onError?.Invoke(obstacle ?? SignedOut);
        else line.PostJson(HostedWithdrawalConfirmationSessionEndpoint, form!.ToHostedConfirmationSessionJson(), Take);

        void Take(LudoMivelBackendResult result)
        {
            if (this == null) return;
            if (Read<HostedWithdrawalConfirmationSessionResponse>(result) is { success: true } session
                && !session.confirm_url.IsBlank())
                onSuccess?.Invoke(session.confirm_url!.Trim(), session.request_ref?.Trim());
            else
            {
                // A conflict: what was quoted has expired, and only a new quote can be confirmed.
                form!.canSubmit = result.StatusCode != 409;
                onError?.Invoke(result.Trouble("Could not start secure withdrawal confirmation."));
            }
        }
    }

    static T? Read<T>(LudoMivelBackendResult result) where T : class =>
        result.Success ? Json.Read<T>(result.Body) : null;
}
