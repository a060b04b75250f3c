namespace LudoMivel.Operator;

/// <summary>The app's side of a hosted deposit: it asks for a checkout, and then how the payment stands.</summary>
public sealed class DepositIntents(Deposits deposits, CheckoutPage checkout) : IArea
{
    public void Map(Desk desk)
    {
        desk.Post("wallet/create-deposit-intent.php", ask => Create(ask, Method(ask)));
        desk.Post("payments/paystack/create-deposit.php", ask => Create(ask, DepositMethod.Card));
        desk.Get("wallet/get-deposit-status.php", Status);
        desk.Get("payments/paystack/verify-deposit.php", Status);
        desk.Get("wallet/stablecoin/bitnob/get-deposit-status.php", Status);
    }

    /// <summary>An older form names the provider of cards instead.</summary>
    static string Method(Ask ask) => ask.Text("payment_method") == "paystack"
        ? DepositMethod.Card
        : ask.OneOf("payment_method", DepositMethod.MobileMoney, DepositMethod.BankTransfer, DepositMethod.Card);

    object Create(Ask ask, string method)
    {
        if (ask.Text("currency") is not "" and var currency && currency != ask.Player.Currency)
            throw new Refusal(409, "CURRENCY_MISMATCH", "Your wallet is kept in another currency.");
        var deposit = deposits.Begin(ask.Player, method, ask.Amount("amount"));
        return new
        {
            status = deposit.Status,
            reference = deposit.Reference,
            deposit_id = deposit.Id,
            checkout_url = checkout.Address(ask, deposit),
        };
    }

    object Status(Ask ask)
    {
        var deposit = deposits.Of(ask.Player, ask.Int("deposit_id"), ask.Text("reference"));
        return new { message = deposit.Reason, status = deposit.Status, reference = deposit.Reference };
    }
}
