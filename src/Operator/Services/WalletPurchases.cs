using System.Globalization;
using LudoMivel.Game;
using static LudoMivel.Operator.DigitalOrder;

namespace LudoMivel.Operator;

/// <summary>Quotes, purchases from the withdrawable balance, and a buyer's gift cards.</summary>
public sealed class WalletPurchases(Catalogue catalogue, Orders orders, Ledger ledger) : IArea
{
    const string Root = "wallet/reloadly/";

    public void Map(Desk desk)
    {
        desk.Post(Root + "quote-topup.php", ask => new { data = Facts(ask.Player, catalogue.Topup(ask)) });
        desk.Post(Root + "quote-gift-card.php",
            ask => new { data = Facts(ask.Player, catalogue.GiftCard(ask, isOrder: false)) });
        desk.Post(Root + "buy-topup.php", ask => Buy(ask, catalogue.Topup(ask)));
        desk.Post(Root + "buy-gift-card-v2.php", ask => Buy(ask, catalogue.GiftCard(ask)));
        desk.Get(Root + "get-gift-card-orders.php", ask => new
        {
            orders = orders.Of(ask.Player)
                .Where(order => order is { Kind: GiftCard, State: States.Paid or States.Fulfilled })
                .Select(order => Facts(ask.Player, order)),
        });
        desk.Post(Root + "get-gift-card-code.php", Code);
    }

    static string StatusOf(DigitalOrder order) =>
        order.State == States.Fulfilled ? "completed" : order.Kind == GiftCard ? "manual_review" : "processing";

    object Buy(Ask ask, DigitalOrder wish)
    {
        // Play money is for play: a top-up would turn a gift into cash.
        var method = ask.OneOf("payment_source", Wallet);
        var order = orders.Place(ask.Player, wish, method, ask.Needed("client_request_id"));
        return Outcome(ask.Player, orders.Pay(ask.Player, order));
    }

    public object Outcome(Player player, DigitalOrder order)
    {
        if (order.State == States.Refunded)
            return new Refusal(409, "DELIVERY_FAILED",
                "This number could not be topped up. Your money is back in your wallet.");
        return new
        {
            status = StatusOf(order),
            message = (order.Kind == GiftCard, order.State == States.Fulfilled) switch
            {
                (true, true) => "Your gift card is ready.",
                (true, false) => "Your gift card order is being reviewed.",
                (false, true) => "The top-up has arrived.",
                (false, false) => "Your top-up is on its way.",
            },
            data = Facts(player, order),
        };
    }

    object Code(Ask ask)
    {
        if (orders.Of(ask.Player, ask.Text("order_ref"),
            ask.Int("order_id")) is not { Kind: GiftCard, State: States.Fulfilled } order)
            throw new Refusal(409, "NOT_DELIVERED", "Gift card code delivery is pending.");
        var isCode = order.Delivery == "code";
        return new
        {
            data = new
            {
                code_delivery = order.Delivery,
                provider_reference = order.Reference,
                giftcard_code = isCode ? $"{order.Code[..4]}-{order.Code[4..8]}-{order.Code[8..12]}" : "",
                giftcard_pin = isCode ? order.Code[12..] : "",
                giftcard_claim_url = order.Delivery == "claim_url" ? "https://cards.example/claim/" + order.Code : "",
            },
        };
    }

    object Facts(Player player, DigitalOrder order) => new
    {
        order_id = order.Id,
        order_ref = order.Reference,
        provider_reference = order.Reference,
        status = order.Id == 0 ? "" : StatusOf(order),
        brand_name = order.Product,
        product_name = order.Product,
        code_delivery = order.Delivery,
        destination_amount = order.Face.ToString(
            "F" + LudoMivelExactMoney.PlacesOf(order.FaceCurrency), CultureInfo.InvariantCulture),
        destination_currency_code = order.FaceCurrency,
        wallet_amount = Wallets.Exact(order.Total),
        wallet_currency_code = player.Currency,
        service_fee = Wallets.Exact(order.Fee),
        provider_cost = Wallets.Exact(order.Cost),
        fx_rate_used = order.FaceCurrency == player.Currency ? ""
            : catalogue.Rate(order.FaceCurrency, player).ToString("0.######", CultureInfo.InvariantCulture),
        withdrawable_balance = Wallets.Exact(ledger.Balance(Account.Withdrawable(player))),
        created_at = order.Id == 0 ? default(DateTimeOffset?) : order.CreatedAt,
    };
}
