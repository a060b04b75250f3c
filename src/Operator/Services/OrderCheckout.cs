using static LudoMivel.Operator.DigitalOrder;
using static LudoMivel.Operator.Pieces;

namespace LudoMivel.Operator;

/// <summary>An order that is paid on a provider's page, for which a page of ours stands in.</summary>
public sealed class OrderCheckout(Catalogue catalogue, Orders orders, HandOffs handOffs, PaymentMethods methods) : IArea
{
    const string Root = "wallet/digital/", Path = "/order-checkout/";

    public void Map(Desk desk)
    {
        desk.Post(Root + "create-payment-intent.php", Create);
        desk.Get(Root + "get-payment-intent-status.php",
            ask => Status(ask, orders.Of(ask.Player, ask.Text("intent_ref"))));
        desk.Post(Root + "cancel-payment-intent.php", Cancel);
        handOffs.MapPage(desk, Path, Show, Send);
    }

    object Create(Ask ask)
    {
        var method = ask.Needed("payment_method");
        if (!catalogue.Checkouts(ask.Player).Contains(method))
            throw new Refusal(403, "METHOD_UNAVAILABLE", "That payment method is no longer available.");
        var wish = ask.Text("product_type") == GiftCard ? catalogue.GiftCard(ask) : catalogue.Topup(ask);
        return new { payment = Status(ask, orders.Place(ask.Player, wish, method, Players.NewToken())) };
    }

    /// <summary>With a fresh address while it can be paid, since each works once.</summary>
    object Status(Ask ask, DigitalOrder order) => new
    {
        intent_ref = order.Reference,
        status = order.Status,
        provider_status = order.State switch
        {
            States.Cancelled => "cancelled_by_user",
            States.Refunded => "refunded",
            _ => "",
        },
        product_type = order.Kind,
        wallet_amount = Wallets.Exact(order.Total),
        wallet_currency_code = ask.Player.Currency,
        service_fee = Wallets.Exact(order.Fee),
        checkout_url = order.State == States.Pending
            ? handOffs.Issue(ask, CheckoutPage.HostOf(ask.Player), Path, order.Reference) : "",
    };

    object Cancel(Ask ask)
    {
        var order = orders.Of(ask.Player, ask.Text("intent_ref"));
        if (order.State is States.Paid or States.Fulfilled or States.Refunded)
            throw new Refusal(409, "ALREADY_PAID", "This order has been paid already.");
        orders.GiveUp(order, States.Cancelled);
        return new { };
    }

    Reply Send(Visit visit)
    {
        var (order, action) =
            (orders.Of(visit.Player, visit.Subject), visit.Ask.OneOf("action", "cancel", "pay", "fail"));
        if (action == "pay") orders.Pay(visit.Player, order);
        else orders.GiveUp(order, action == "fail" ? States.Failed : States.Cancelled);
        return Reply.Redirect(visit.Here);
    }

    Reply Show(Visit visit)
    {
        var (order, tongue) = (orders.Of(visit.Player, visit.Subject), visit.Tongue);
        var facts = Facts((tongue.Say("Product", "Produit"), order.Product),
            (tongue.Say("Recipient", "Destinataire"), order.Recipient),
            (tongue.Say("Price", "Prix"), Wallets.Label(order.Cost, visit.Player.Currency)),
            (tongue.Say("MivelPay fee", "Frais MivelPay"), Wallets.Label(order.Fee, visit.Player.Currency)),
            (tongue.Say("Reference", "Référence"), order.Reference));
        var title = tongue.Say("Secure checkout", "Paiement sécurisé");
        if (order.State == States.Pending)
            return WebPage.Of(tongue, title, $"""
                <section><h2>{DepositMethod.Title(order.Method, tongue)}</h2>
                {CheckoutPage.Price(tongue, Wallets.Label(order.Total, visit.Player.Currency))}{facts}</section>
                {CheckoutPage.PayForm(tongue, order.Method == DepositMethod.MobileMoney ? methods.Networks(visit.Player) : [])}
                """);
        var received = tongue.Say("Payment received", "Paiement reçu");
        var (head, text, art) = order.State switch
        {
            States.Fulfilled =>
                (received, tongue.Say("Your order has been delivered.", "Votre commande a été livrée."), "Happy"),
            States.Paid =>
                (received, tongue.Say("Your order is on its way.", "Votre commande est en route."), "Thinking"),
            States.Refunded => (tongue.Say("Not delivered", "Commande non livrée"), tongue.Say(
                "Your money goes back the way you paid it.", "Votre argent repart par où vous avez payé."), "Sad"),
            _ => (tongue.Say("Not paid", "Non payé"), tongue.Say("Nothing was charged.", "Rien n'a été débité."),
                "Thinking"),
        };
        var isPaid = order.State is States.Fulfilled or States.Paid;
        return WebPage.Of(tongue, title, $"""
            {Hero(head, text, "Brand/mivel" + art)}<section>{facts}</section>
            {BackToApp(tongue, isPaid ? CheckoutPage.Completed : CheckoutPage.Cancelled)}
            """);
    }
}
