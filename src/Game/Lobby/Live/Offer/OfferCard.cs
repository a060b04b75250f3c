namespace LudoMivel.Game;

/// <summary>The deposit offer as a card over the whole screen.</summary>
static class OfferCard
{
    const float Width = 900, Height = 820, Corner = 30;

    static readonly Color Gold = Color.Hex("#FFD100");

    public static void Build(Node root, OfferPayload offer, Action deposit, Action close)
    {
        root.Layered(CanvasOrders.DepositOffer).Carrying<FadeGroup>();
        root.Filled("Backdrop").Tint(Color.Black.WithAlpha(0.86f), takesHits: true);
        root.Centred("CardShadow", Width, Height, up: -16).Tint(Color.Black.WithAlpha(0.72f), Corner);
        var card = root.Centred("OfferCard", Width, Height);
        card.Tint(Color.Hex("#11100E"), Corner);
        card.Add<Outline>(rim => (rim.Color, rim.Distance) = (Gold, new(3, -3)));
        card.Centred("TopAccent", Width - 2 * Corner, 8, up: 406).Tint(Gold);
        card.Centred("Kicker", 700, 45, up: 320).PopupText("LIMITED DEPOSIT OFFER", 24, Font.Bold, Gold);
        card.Centred("Title", 730, 105, up: 240)
            .PopupText(offer.popup_title.Or(offer.title.Or("DEPOSIT OFFER")), 47, Font.Bold, Color.White);
        card.Centred("Bonus", 760, 100, up: 118).PopupText(offer.BuildBonusHeadline(), 68, Font.Bold, Gold);
        card.Centred("Message", 720, 130, up: 4)
            .PopupText(offer.popup_message.Or("Deposit while this offer is active."), 28, Font.Regular,
                Color.Hex("#F1ECE3"));
        card.Centred("Minimum", 720, 48, up: -105)
            .PopupText(offer.BuildMinimumText(), 23, Font.Regular, Color.Hex("#BFB7AA"));
        card.Centred("DepositNowButton", 720, 110, up: -232)
            .PopupKey(offer.cta_label.Or("DEPOSIT NOW").ToUpperInvariant(), 32, Gold, Color.Hex("#090806"))
                .Calling(deposit)
            .Node.Add<Shadow>(shadow => (shadow.Color, shadow.Distance) = (Color.Black.WithAlpha(0.55f), new(0, -7)));
        card.Centred("NotNowButton", 720, 72, up: -342)
            .PopupKey("NOT NOW", 24, Color.Hex("#25221D"), Color.Hex("#E8E1D5")).Calling(close);
        card.Hung("CloseButton", Anchor.Middle, new(388, 360), new(68))
            .PopupKey("×", 38, Color.Hex("#24211D"), Color.White).Calling(close);
        LegacyOverlayTheme.ApplyTree(root);
    }
}
