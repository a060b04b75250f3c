using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>Tells what became of a purchase whose answer was lost, and never carries one out.</summary>
public sealed class OrderOutcomes(Orders orders, WalletPurchases purchases, CoinShop shop) : IArea
{
    public const string NotPlaced = "Your last order did not go through. Nothing was charged.";

    public void Map(Desk desk) => desk.Get(DigitalOrders.OutcomePath, ask =>
    {
        var requestId = ask.Needed("client_request_id");
        return orders.PlacedAs(ask.Player, requestId) is { } order
            ? purchases.Outcome(ask.Player, order)
            : shop.Outcome(ask.Player, requestId) ?? throw new Refusal(409, "NOT_PLACED", NotPlaced);
    });
}
