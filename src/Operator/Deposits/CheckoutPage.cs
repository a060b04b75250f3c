using LudoMivel.Game;
using QRCoder;
using static LudoMivel.Operator.Pieces;

namespace LudoMivel.Operator;

/// <summary>Stands in for the providers' checkouts: whoever holds the link pays, lets it fail, or cancels.</summary>
public sealed class CheckoutPage(
    Database database, HandOffs handOffs, Deposits deposits, DepositOffers offers, Academy academy,
    PaymentMethods methods) : IArea
{
    const string Path = "/checkout/";
    public const string Completed = "ludomivel://payment-complete", Cancelled = "ludomivel://payment-cancelled";

    public void Map(Desk desk) => handOffs.MapPage(desk, Path, Show, Send);

    public static string HostOf(Player player) =>
        player.Market == "GM" ? "checkout.modempay.example" : "checkout.paystack.example";

    /// <summary>What there is to pay, and at once that it is only a test.</summary>
    public static Html Price(Tongue tongue, string total) => $"""
        <p class="amount">{total}</p>{Note(tongue.Say("This is a test checkout. No real money moves.",
            "Ceci est un paiement d'essai. Aucun argent réel ne circule."))}
        """;

    public static Html PayForm(Tongue tongue, List<string> networks) => Form(
        Html.Each(networks, network => Choice("network", network, network, chosen: network == networks[0])),
        Button(tongue.Say("Pay", "Payer"), "pay"),
        QuietButton(tongue.Say("Try a failed payment", "Simuler un échec"), "fail"),
        QuietButton(tongue.Say("Cancel", "Annuler"), "cancel"));

    public string Address(Ask ask, Deposit deposit)
    {
        var host = deposit.Method == DepositMethod.Stablecoin ? Sites.Local.payment : HostOf(ask.Player);
        return handOffs.Issue(ask, host, Path, deposit.Reference);
    }

    Deposit Of(Visit visit) => deposits.Of(visit.Player, id: 0, visit.Subject);

    Reply Send(Visit visit)
    {
        var (deposit, action) = (Of(visit), visit.Ask.OneOf("action", "cancel", "pay", "fail"));
        if (action == "pay") deposits.Pay(deposit);
        else deposits.GiveUp(deposit, action == "fail" ? DepositState.Failed : DepositState.Cancelled);
        return Reply.Redirect(visit.Here);
    }

    Reply Show(Visit visit)
    {
        var (deposit, tongue) = (Of(visit), visit.Tongue);
        if (visit.Ask.Flag("code") && StablecoinOrder.Of(database, deposit) is { } order)
            return Reply.File(PngByteQRCodeHelper.GetQRCode(order.Address, QRCodeGenerator.ECCLevel.M, 12),
                "image/png");
        return WebPage.Of(tongue, tongue.Say("Secure checkout", "Paiement sécurisé"),
            deposit.State == DepositState.Pending ? Offer(visit, deposit) : Outcome(visit, deposit));
    }

    Html Offer(Visit visit, Deposit deposit)
    {
        var (player, tongue) = (visit.Player, visit.Tongue);
        var order = StablecoinOrder.Of(database, deposit);
        var total = order is null
            ? Wallets.Label(deposit.Amount + deposit.Fee, player.Currency)
            : $"{Wallets.Exact(order.Dollars)} {order.Asset}";
        var credit = Wallets.Label(deposit.Amount, player.Currency);
        var bonus = offers.BonusOn(player, deposit) + (academy.BonusFor(player, deposit)?.On(deposit.Amount) ?? 0);
        if (bonus > 0) credit += $" + {Wallets.Label(bonus, player.Currency)} {tongue.Say("bonus", "de bonus")}";
        List<(string, string)> facts =
        [
            (tongue.Say("Wallet credit", "Crédit du portefeuille"), credit),
            (tongue.Say("Provider fee", "Frais du prestataire"), Wallets.Label(deposit.Fee, player.Currency)),
            (tongue.Say("Reference", "Référence"), deposit.Reference),
        ];
        if (order is not null) facts.Add((tongue.Say("Network", "Réseau"), order.Chain.ToUpperInvariant()));

        var address = Html.When(order is not null, $"""
            <h2>{tongue.Say("Send to this address", "Envoyez à cette adresse")}</h2>
            <img src="{visit.Here}&amp;code=1" alt="" height="130"><p>{order?.Address}</p>
            """);
        var networks = deposit.Method == DepositMethod.MobileMoney ? methods.Networks(player) : [];
        return $"""
            <section><h2>{DepositMethod.Title(deposit.Method, tongue)}</h2>{Price(tongue, total)}
            {Facts([.. facts])}{address}</section>{PayForm(tongue, networks)}
            """;
    }

    static Html Outcome(Visit visit, Deposit deposit)
    {
        var tongue = visit.Tongue;
        var amount = Wallets.Label(deposit.Amount, visit.Player.Currency);
        var nothing = tongue.Say("Nothing was charged.", "Rien n'a été débité.");
        var (title, text, art) = deposit.State switch
        {
            DepositState.Completed => (tongue.Say("Payment received", "Paiement reçu"),
                tongue.Say($"{amount} is in your wallet.", $"{amount} sont dans votre portefeuille."), "Happy"),
            DepositState.Processing => (tongue.Say("Payment on its way", "Paiement en route"),
                tongue.Say($"{amount} will reach your wallet shortly. You need not wait here.",
                    $"{amount} arriveront bientôt dans votre portefeuille. Inutile d'attendre ici."), "Thinking"),
            DepositState.Cancelled => (tongue.Say("Payment cancelled", "Paiement annulé"), nothing, "Thinking"),
            DepositState.Expired => (tongue.Say("Checkout expired", "Paiement expiré"), nothing, "Thinking"),
            _ => (tongue.Say("Payment failed", "Échec du paiement"), nothing, "Sad"),
        };
        var isPaid = deposit.State is DepositState.Completed or DepositState.Processing;
        var facts = Facts((tongue.Say("Reference", "Référence"), deposit.Reference));
        return $"""
            {Hero(title, text, "Brand/mivel" + art)}<section>{facts}</section>
            {BackToApp(tongue, isPaid ? Completed : Cancelled)}
            """;
    }
}
