/*
 * Fills the authored slots of the coin packs and keeps their buy buttons in step with the purchase
 * state. FillSlot writes the texts and art and wires the taps; ShowPurchaseState then decides
 * whether a card can be pressed and what its button says. Rows from a template share the second
 * step but are filled by FillRow.
 */
namespace LudoMivel.Game;

/// <summary>The coin packs of a shop panel.</summary>
sealed partial class PackRows(LudoMivelAAAMivelShopPanelBackendBinder binder)
    : ShopRows<MivelShopPackView>(binder, ShopSection.Packs)
{
    public static readonly Color
        FeaturedBorder = new(1, 0.82f, 0, 0.55f), FeaturedFill = new(1, 0.82f, 0, 0.08f),
        NormalBorder = new(1, 1, 1, 0.1f), NormalFill = new(1, 1, 1, 0.04f);

    /// <summary>The one with the most bonus for its coins.</summary>
    public MivelShopPackView? Featured { get; set; }

    protected override void FillSlot(Node slot, MivelShopPackView view, int index)
    {
        var (title, sub, price) =
            (slot.MaybeBelow("PackTitle"), slot.MaybeBelow("PackSub"), slot.MaybeBelow("PackPrice"));
        var (pack, isFeatured) = (view.Pack, view == Featured);
        // Without a title the slot names its coins, from the larger of the two counts: a total of
        // 0 with 1000 coins shows 1000.
        ShopChrome.SetText(title, pack.Title.Or(
            LudoMivelMivelShopFormatUtil.FormatCoins(Math.Max(pack.TotalCoinAmount, pack.CoinAmount)) + " MVC"));
        ShopChrome.SetText(sub, view.Subtitle);
        ShopChrome.SetText(price, view.Cost);
        slot.Maybe<Picture>("PackArt")?.Sprite = Art.Sprite(view.Artwork);
        slot.MaybeChild("BonusPill")?.Active = view.BonusPill != "";
        Write(slot, ("BonusPill/Label", view.BonusPill));
        LudoMivelAAAMivelShopCardClick.WirePackRow(slot, view.Id);
        // The price button passes its click to the card's own Button, so both lead to the same
        // action. AddOnce keeps a refilled slot from submitting twice.
        if (slot.Get<Button>() is { } card)
            slot.MaybeChild("PriceButton")?.Get<Button>()?.Clicked.AddOnce(card.OnSubmit);
        // What follows would override the type and colors that a fresh authored page has chosen.
        if (Binder.IsFreshAuthoredRuntime) return;
        ShopLabels.PolishFunctionalText(title, false, 16);
        ShopLabels.PolishFunctionalText(sub, true, 11);
        ShopLabels.PolishFunctionalText(price, false, 13);
        slot.Get<Picture>()?.Color = isFeatured ? FeaturedFill : NormalFill;
        slot.Get<Outline>()?.Color = isFeatured ? FeaturedBorder : NormalBorder;
        slot.Get<Outline>()?.Distance = new Vector2(1, -1) * (isFeatured ? 2 : 1);
    }

    protected override void ShowPurchaseState(Node card, string id)
    {
        var buy = LudoMivelAAAMivelShopCardClick.BuyButtonOf(card, id);
        (buy ?? card).Get<Button>()?.Interactable = Binder.CanBuy;
        card.MaybeChild("PriceButton")?.Get<Button>()?.Interactable = Binder.CanBuy;
        // The caption is worked out even if there is no label to take it, so while purchases are
        // connected the id must be found in Views.
        ShopChrome.SetText(buy?.MaybeChild("Label"),
            Binder.IsCoinPackPurchaseConnected ? Views[id].Pack.ButtonText.Or("BUY") : "Unavailable");
    }
}
