using static LudoMivel.Operator.DepositMethod;

namespace LudoMivel.Operator;

/// <summary>Takes up a quote: for the player to confirm on a page, or at once for the older forms.</summary>
public sealed class WithdrawalRequests(
    Withdrawals withdrawals, WithdrawalQuotes quotes, PayoutAccounts accounts, ConfirmationPage page) : IArea
{
    public void Map(Desk desk)
    {
        desk.Post("wallet/payout/confirm/create-session.php", ask =>
        {
            var withdrawal = Begin(ask, ask.OneOf("payout_method", MobileMoney, BankTransfer, Stablecoin));
            return new
            {
                confirm_url = page.Address(ask, withdrawal),
                request_ref = withdrawal.Reference,
                expires_at = withdrawal.DueAt,
            };
        });
        desk.Post("wallet/request-withdrawal-v2.php",
            ask => Submit(ask, ask.OneOf("payout_method", MobileMoney, BankTransfer)));
        desk.Post("wallet/mobile-money/bitnob/request-withdrawal.php", ask => Submit(ask, MobileMoney));
        desk.Post("wallet/stablecoin/bitnob/request-withdrawal.php", ask => Submit(ask, Stablecoin));
    }

    object Submit(Ask ask, string method)
    {
        var reference = Begin(ask, method).Reference;
        withdrawals.Confirm(withdrawals.Of(reference));
        return withdrawals.Of(reference) is { State: WithdrawalState.Processing or WithdrawalState.Paid } sent
            ? new { request_ref = reference, status = sent.Status }
            : throw new Refusal(409, "QUOTE_USED", "This quote expired. Review the withdrawal again.");
    }

    Withdrawal Begin(Ask ask, string method) => withdrawals.Begin(ask.Player,
        quotes.Current(ask.Player, method, ask.Money("amount"), ask.Text("quote_token")), Destination(ask, method));

    /// <summary>A request that names no account is only taken where there is nothing to choose.</summary>
    PayoutAccount Destination(Ask ask, string method)
    {
        var id = ask.Int("saved_payout_id");
        if (id == 0 && method == Stablecoin)
            return accounts.Check(
                ask.Player, method, ask.Text("chain"), ask.Text("asset"), ask.Text("wallet_address"), Tongue.English);
        var saved = accounts.Of(ask.Player).FindAll(it => it.Method == method && (id == 0 || it.Id == id));
        // An older form spells its destination out, and must never be paid to another.
        if (id == 0 && ask.Text("account_number") is not "" and var number)
        {
            var typed = accounts.Check(
                ask.Player, method, ask.Text("network"), ask.Text("account_name"), number, Tongue.English);
            saved.RemoveAll(account => (account.Network, account.Number) != (typed.Network, typed.Number));
        }
        return saved is [var only]
            ? only
            : throw new Refusal(400, "ACCOUNT_REQUIRED", "Add or select a withdrawal account before continuing.");
    }
}
