/*
 * Holds the fields of a quote reply and copies them into the withdrawal form. ApplyTo sets the fee
 * and the balance flag, picks one of three ways to fill the rest, and uses the principal that way
 * returns to work out the total. Where a figure has two spellings, the one with underscores is
 * taken first.
 */
namespace LudoMivel.Game;

/// <summary>A fee quote of any of the three kinds. A figure of 0 is a figure; only an absent one falls back.</summary>
public sealed class LudoMivelAAAWithdrawQuoteResponse
{
    public bool success;
    public string? currency, wallet_currency, quote_token, receive_currency, payout_country, expires_at;
    public decimal? wallet_principal_amount, requested_amount, amount_to_receive, amountToReceive;
    public decimal? withdrawal_fee, withdrawalFee, total_deducted, totalDeducted, net_wallet_equivalent;
    public decimal you_receive, minimum_receive, maximum_receive, minimum_wallet_debit;
    public bool has_enough_balance, hasEnoughBalance, user_has_balance, can_submit, address_valid;
    public bool provider_has_liquidity, meets_minimum, withdrawal_enabled, execution_enabled;
    public string? address_message, asset, chain, fee_policy, fee_source, feeSource;

    public void ApplyTo(LudoMivelAAAWithdrawForm form)
    {
        form.withdrawalFee = withdrawal_fee ?? withdrawalFee ?? 0;
        // Set before the branch because ApplyPlain copies it into canSubmit. ApplyStablecoin
        // overwrites it with user_has_balance.
        form.hasEnoughBalance = has_enough_balance || hasEnoughBalance;
        // The mobile money test comes first, so an asset or chain in the reply does not change
        // that case. For other forms, one of the two is enough to make the quote a stablecoin one.
        var principal = form.IsBitnobMobileMoney ? ApplyExchanged(form)
            : asset.IsBlank() && chain.IsBlank() && !form.IsStablecoin ? ApplyPlain(form)
            : ApplyStablecoin(form);
        // The sum is used only when the reply has no total. A plain quote that pays out 97.5 with
        // a fee of 2.5 gives 100.
        form.totalDeducted = total_deducted ?? totalDeducted ?? principal + form.withdrawalFee;
    }

    decimal ApplyPlain(LudoMivelAAAWithdrawForm form)
    {
        (form.currency, form.canSubmit) = (currency, form.hasEnoughBalance);
        form.feeSource = fee_source.IsBlank() ? feeSource : fee_source;
        // The principal of a plain quote is the amount received, not the amount entered, unless
        // the reply leaves it out.
        return form.amountToReceive = amount_to_receive ?? amountToReceive ?? form.amount;
    }

    decimal ApplyExchanged(LudoMivelAAAWithdrawForm form)
    {
        if (!wallet_currency.IsBlank()) form.currency = wallet_currency.Code();
        // An absent figure becomes 0 here, not the form's amount as in ApplyPlain.
        form.amountToReceive = amount_to_receive ?? amountToReceive ?? 0;
        (form.minimumReceive, form.maximumReceive) = (minimum_receive, maximum_receive);
        form.minimumWalletDebit = minimum_wallet_debit;
        (form.quoteToken, form.quoteExpiresAt) = (quote_token ?? "", expires_at ?? "");
        (form.receiveCurrency, form.payoutCountry) = (receive_currency.Code(), payout_country.Code());
        (form.executionEnabled, form.canSubmit, form.feeSource) = (execution_enabled, can_submit, "bitnob_live_quote");
        // The quoted principal replaces the form's amount, so the total in ApplyTo is built on the
        // quote.
        return form.amount = wallet_principal_amount ?? requested_amount ?? form.amount;
    }

    decimal ApplyStablecoin(LudoMivelAAAWithdrawForm form)
    {
        if (!wallet_currency.IsBlank()) form.currency = wallet_currency;
        if (!asset.IsBlank()) form.asset = asset.Code();
        if (!chain.IsBlank()) form.chain = chain.Word();
        if (form.walletAddress.IsBlank()) form.walletAddress = form.accountNumber;
        // Must come before the next assignment, where the amount to receive falls back to this
        // updated value.
        form.amount = requested_amount ?? form.amount;
        (form.amountToReceive, form.stablecoinReceive) = (net_wallet_equivalent ?? form.amount, you_receive);
        (form.minimumReceive, form.minimumWalletDebit) = (minimum_receive, minimum_wallet_debit);
        (form.hasEnoughBalance, form.canSubmit, form.addressValid) = (user_has_balance, can_submit, address_valid);
        (form.providerHasLiquidity, form.meetsMinimum) = (provider_has_liquidity, meets_minimum);
        (form.withdrawalEnabled, form.stablecoinStatusMessage) = (withdrawal_enabled, address_message);
        form.feeSource = fee_policy.Or(PayoutWords.Bitnob);
        return form.amount;
    }
}
