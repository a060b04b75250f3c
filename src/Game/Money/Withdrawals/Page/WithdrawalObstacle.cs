/*
 * Decides whether a withdrawal can go on and, if not, which words the review sheet shows.
 * BeforeQuote judges the entries on the page, and In judges the quote that comes back. Both answer
 * null when nothing stands in the way. In passes the quote to one of three checks by its kind and
 * then writes the method label into whatever they return. Within each check the order of the cases
 * matters, because the first match is the one told.
 */
using System.Globalization;
using static LudoMivel.Game.PayoutWords;

namespace LudoMivel.Game;

/// <summary>Why a withdrawal cannot go on, as the review sheet tells it. The first reason is the one given.</summary>
sealed record WithdrawalObstacle(string Title, string Message, string Method = "Withdrawal", string Destination = "-")
{
    const string TooLow = "Insufficient Withdrawable Balance", BelowMinimum = "Amount Below Minimum";
    const string NotSubmittable = "Withdrawal Cannot Be Submitted";

    /// <summary>What is wrong with the entries, before the backend is asked.</summary>
    public static WithdrawalObstacle? BeforeQuote(LudoMivelAAAWalletV3Controller screen)
    {
        var page = screen.WithdrawPage;
        var (amount, minimum) = (page.Amount, page.CurrentStablecoinMinimumWalletDebit);
        // Zero and negative amounts both stop here, so the minimum below is compared only with a
        // positive amount.
        if (amount <= 0) return new("Enter Withdrawal Amount", "Enter an amount greater than zero, then try again.");
        // When no account is selected there are two answers. If loading the saved accounts failed
        // and the list is empty, the player is told of the failure and not asked to add an
        // account. A failed load that still holds accounts gets the ordinary request to select
        // one.
        if (screen.Accounts is not { } accounts || !accounts.TryGetSelectedWithdrawAccount(out var label))
            return screen.Accounts is { Saved: { HasFailed: true, All.Count: 0 } }
                ? new("Could Not Review Withdrawal", SavedAccounts.Unreachable)
                : new("Withdrawal Account Required", "Add or select a withdrawal account before continuing.",
                Destination: "No account selected");
        // Only the method is needed here; the label from the check above names the destination in
        // the messages that follow.
        if (!accounts.TryGetSelectedWithdrawAccountDetails(out string method, out _, out _, out _))
            return new("Withdrawal Account Invalid",
                "The selected withdrawal account is incomplete. Update it before continuing.", Destination: label);
        if (screen.WithdrawBackend is null)
            return new("Withdrawal Service Unavailable",
                "The withdrawal service could not be reached. Please try again shortly.", Destination: label);
        // Only a stablecoin payout is held to the minimum at this stage, and an amount equal to it
        // passes. With a minimum of 10 and an amount of 7.5, the message below asks for 2.5 more.
        if (method.Word() != StablecoinPayout || amount >= minimum) return null;
        return new(BelowMinimum, $"The current minimum stablecoin withdrawal is {page.Money(minimum)} including the "
            + $"provider fee. You entered {page.Money(amount)}. Add at least {page.Money(minimum - amount)} more.",
            "Stablecoin", label);
    }

    public static WithdrawalObstacle? In(LudoMivelAAAWithdrawForm quote, WithdrawPage page)
    {
        // IsStablecoin is tested first, so it wins if both flags are set. The label is built even
        // when there is no reason, and is then dropped. Asset "usdt" on chain "bsc" reads "USDT -
        // BSC".
        var (reason, method) = quote switch
        {
            { IsStablecoin: true } => (OfStablecoin(quote, page), $"{quote.asset.Code()} - {PrettyChain(quote.chain)}"),
            { IsBitnobMobileMoney: true } => (OfExchange(quote), $"Mobile Money - {PrettyChain(quote.provider)}"),
            _ => (OfPlain(quote), WithdrawalFlow.WithdrawalMethodLabel(quote.method)),
        };
        // The checks leave Method at its default, so it is filled in here on a copy. Destination
        // stays "-".
        return reason is null ? null : reason with { Method = method };
    }

    static WithdrawalObstacle? OfPlain(LudoMivelAAAWithdrawForm quote) => quote.hasEnoughBalance
        ? null
        : new(TooLow, "You do not have enough withdrawable balance for the withdrawal amount plus fee.");

    static WithdrawalObstacle? OfExchange(LudoMivelAAAWithdrawForm quote) => quote switch
    {
        { hasEnoughBalance: false } =>
            new(TooLow, "You do not have enough withdrawable balance for the amount plus the live provider fee."),
        { canSubmit: false } => new(NotSubmittable, "This withdrawal cannot be submitted right now."),
        _ => null,
    };

    /// <summary>
    /// A short balance is told before an invalid address, and both before the minimum. The
    /// canSubmit case comes last because it is the general refusal, for when no narrower reason
    /// matched.
    /// </summary>
    static WithdrawalObstacle? OfStablecoin(LudoMivelAAAWithdrawForm quote, WithdrawPage page) => quote switch
    {
        { hasEnoughBalance: false } => new(TooLow, "You do not have enough withdrawable balance for this request."
            + (page.ShownBalance > 0
                ? $" Your available withdrawable balance is {page.Money(page.ShownBalance)}." : "")),
        { addressValid: false } => new("Wallet Address Not Valid", quote.stablecoinStatusMessage.Or("The saved wallet "
            + "address is not valid for the selected stablecoin network. Update the wallet before trying again.")),
        { meetsMinimum: false } => new(BelowMinimum, Shortfall(quote, page)),
        { withdrawalEnabled: false } => new("Stablecoin Withdrawals Temporarily Unavailable", "Stablecoin withdrawals "
            + "are currently turned off. Your funds remain in your LudoMivel withdrawable balance."),
        { providerHasLiquidity: false } => new("Payout Temporarily Unavailable",
            $"The payout provider does not currently have enough {quote.asset.Or("stablecoin").Code()} liquidity on "
            + $"{PrettyChain(quote.chain)}. Try again later or choose another available stablecoin/network."),
        { canSubmit: false } => new(NotSubmittable, quote.stablecoinStatusMessage.Or(
            "This withdrawal cannot be submitted right now. Review the amount, wallet and network, then try again.")),
        _ => null,
    };

    static string Shortfall(LudoMivelAAAWithdrawForm quote, WithdrawPage page)
    {
        // If the quote has no minimum debit, missing is zero or less for any amount that is not
        // negative, so the last sentence falls away. A debit of 12 and an amount of 9.5 give 2.5
        // missing.
        var (debit, missing) = (quote.minimumWalletDebit, quote.minimumWalletDebit - quote.amount);
        // Without a debit the minimum is told in the coin itself, with at most two decimals and a
        // point in every culture: 10.5 and "usdt" give "10.5 USDT".
        var minimum = debit > 0
            ? page.Money(debit)
            : $"{quote.minimumReceive.ToString("0.##", CultureInfo.InvariantCulture)} {quote.asset.Code()}";
        return $"The current minimum stablecoin withdrawal is {minimum}."
            + (missing > 0 ? $" Add at least {page.Money(missing)} more." : "");
    }
}
