using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

/// <summary>The coin packs of a shop panel.</summary>
sealed class PackRows(LudoMivelAAAMivelShopPanelBackendBinder binder)
    : ShopRows<MivelShopPackView>(binder, ShopSection.Packs)
{
    public static readonly Color
        FeaturedBorder = new(1, 0.82f, 0, 0.55f), FeaturedFill = new(1, 0.82f, 0, 0.08f),
        NormalBorder = new(1, 1, 1, 0.1f), NormalFill = new(1, 1, 1, 0.04f);

    /// <summary>The one with the most bonus for its coins.</summary>
    public MivelShopPackView? Featured { get; set; }

    protected override float RowHeight => LudoMivelAAAMivelShopCardFactory.PackHeight;

    protected override Node EnsureTemplate(Node grid) => LudoMivelAAAMivelShopCardFactory.EnsurePackTemplate(grid);

    protected override void RepairList(Node panel) => LudoMivelAAAMivelShopListLayout.RepairPackList(panel);

    protected override void FillRow(Node row, MivelShopPackView view, int index)
    {
        var isFeatured = view == Featured;
        LudoMivelAAAMivelShopCardClick.WirePackRow(row, view.Id);
        Write(row, ("TextCol/Title", view.Title), ("TextCol/Sub", view.Subtitle), ("PriceSide/Price", view.Cost),
            ("PackIcon/Icon", MivelShopPackView.PickPackIcon(index)), ("TextCol/BonusPill/Label", view.BonusPill));
        row.MaybeAt("TextCol/BonusPill")?.Active = view.BonusPill != "";
        ShopLabels.SetOptionalDetailLabel(row, "TextCol/WalletTypeLabel", view.Source);
        ShopLabels.SetOptionalDetailLabel(row, "TextCol/WpuLabel", view.WpuValue);
        ShopLabels.SetOptionalDetailLabel(row, "TextCol/DescriptionLabel", view.Pack.Description);
        row.MaybeChild("FeaturedBadge")?.Active = isFeatured;
        LudoMivelAAAMivelShopCardFactory.ApplyFeaturedStyle(row, isFeatured);
        if (row.Get<LudoMivelMivelShopControl3D>() is not null) return;
        row.Get<Outline>()?.Distance = new Vector2(1, -1) * (isFeatured ? 2 : 1.5f);
        var drop = row.Components.OfType<Shadow>().FirstOrDefault(effect => effect is not Outline);
        if (!isFeatured) drop?.DestroyNow();
        else if (drop is null)
            row.Add<Shadow>(added => (added.Color, added.Distance) = (new(1, 0.82f, 0, 0.35f), new(0, -3)));
    }

    protected override void FillSlot(Node slot, MivelShopPackView view, int index)
    {
        var (title, sub, price) =
            (slot.MaybeBelow("PackTitle"), slot.MaybeBelow("PackSub"), slot.MaybeBelow("PackPrice"));
        var (pack, isFeatured) = (view.Pack, view == Featured);
        ShopChrome.SetText(title, pack.Title.Or(
            LudoMivelMivelShopFormatUtil.FormatCoins(Math.Max(pack.TotalCoinAmount, pack.CoinAmount)) + " WC"));
        ShopChrome.SetText(sub, view.Subtitle);
        ShopChrome.SetText(price, view.Cost);
        slot.Maybe<Picture>("PackArt")?.Sprite = Art.Sprite(view.Artwork);
        slot.MaybeChild("BonusPill")?.Active = view.BonusPill != "";
        Write(slot, ("BonusPill/Label", view.BonusPill));
        LudoMivelAAAMivelShopCardClick.WirePackRow(slot, view.Id);
        if (slot.Get<Button>() is { } card)
            slot.MaybeChild("PriceButton")?.Get<Button>()?.Clicked.AddOnce(card.OnSubmit);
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
        ShopChrome.SetText(buy?.MaybeChild("Label"),
            Binder.IsCoinPackPurchaseConnected ? Views[id].Pack.ButtonText.Or("BUY") : "Unavailable");
    }
}
