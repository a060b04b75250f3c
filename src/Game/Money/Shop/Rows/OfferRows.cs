using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

/// <summary>The deposit offers of a shop panel.</summary>
sealed class OfferRows(LudoMivelAAAMivelShopPanelBackendBinder binder)
    : ShopRows<MivelShopOfferView>(binder, ShopSection.Offers)
{
    public const float FunctionalOfferRowHeight = 176;

    static readonly string[] SpareLabels = ["Description", "Detail", "Subtitle"];

    static readonly (string Path, bool Wraps, float Size)[] SlotTexts =
        [("LiMain/LiTitle", false, 15), ("LiMain/LiSub", true, 12), ("LiMain/LiDetail", true, 11),
            ("LiSide", false, 13)];

    protected override float RowHeight => LudoMivelAAAMivelShopCardFactory.OfferHeight;

    protected override Node EnsureTemplate(Node grid) => LudoMivelAAAMivelShopCardFactory.EnsureOfferTemplate(grid);

    protected override void RepairList(Node panel) => LudoMivelAAAMivelShopListLayout.RepairOfferList(panel);

    protected override void FillRow(Node row, MivelShopOfferView view, int index)
    {
        Write(row, ("OfferTop/Copy/Title", view.Title), ("OfferTop/Copy/Sub", view.Receives),
            ("OfferTop/Badge/Label", view.Bonus), ("OfferBottom/Note", view.Note),
            ("OfferTop/OfferIcon/Icon", MivelShopOfferView.PickOfferIcon(index)),
            ("OfferBottom/OfferCta/Label", "Deposit Now"));
        (string, string)[] details =
        [
            ("OfferTop/Copy/Detail", view.Detail), ("OfferTop/Copy/Description", view.Offer.Description),
            ("OfferTop/Copy/Subtitle", view.CompactSubtitle), ("OfferBottom/Description", view.Offer.Description),
            ("OfferBottom/Detail", view.Detail),
        ];
        foreach (var (path, text) in details) ShopLabels.SetOptionalDetailLabel(row, path, text);
        if (row.MaybeAt(LudoMivelAAAMivelShopCardClick.OfferButton) is { } action)
            action.GetOrAdd<Button>().TargetGraphic = action.Get<Picture>();
        LudoMivelAAAMivelShopCardClick.WireOfferRow(row, view.Id);
    }

    protected override void FillSlot(Node slot, MivelShopOfferView view, int index)
    {
        Write(slot, ("LiMain/LiTitle", view.Title), ("LiMain/LiSub", view.CardSubtitle),
            ("LiSide", view.Offer.IsActive ? "Active" : "Locked"),
            ("LiIcon/Glyph", MivelShopOfferView.PickOfferIcon(index)));
        LudoMivelAAAMivelShopCardClick.WireOfferRow(slot, view.Id);
        if (Binder.IsFreshAuthoredRuntime) return;
        ShopLabels.SetOptionalDetailLabel(slot, "LiMain/LiDetail", view.Detail);
        foreach (var path in SpareLabels.Concat(SpareLabels.Select(name => "LiMain/" + name)))
            slot.MaybeAt(path)?.Active = false;
        foreach (var (path, wraps, size) in SlotTexts)
            ShopLabels.PolishFunctionalText(slot.MaybeAt(path), wraps, size);
        if (slot.Get<LayoutHint>() is { } hint) hint.MinHeight = hint.PreferredHeight = FunctionalOfferRowHeight;
    }

    protected override void ShowPurchaseState(Node card, string id) =>
        card.Get<Button>()?.Interactable = !Binder.IsBuying;
}
