/*
 * Fills the authored slots of the deposit offers and locks them while a purchase runs. On a
 * freshly authored page only the texts, icon and tap are set; on other pages the type and height
 * are adjusted too.
 */
namespace LudoMivel.Game;

/// <summary>The deposit offers of a shop panel.</summary>
sealed partial class OfferRows(LudoMivelAAAMivelShopPanelBackendBinder binder)
    : ShopRows<MivelShopOfferView>(binder, ShopSection.Offers)
{
    public const float FunctionalOfferRowHeight = 176;

    /// <summary>
    /// Looked for both directly in the slot and under LiMain, and hidden in both places, as
    /// LiDetail carries the detail text.
    /// </summary>
    static readonly string[] SpareLabels = ["Description", "Detail", "Subtitle"];

    static readonly (string Path, bool Wraps, float Size)[] SlotTexts =
        [("LiMain/LiTitle", false, 15), ("LiMain/LiSub", true, 12), ("LiMain/LiDetail", true, 11),
            ("LiSide", false, 13)];

    protected override void FillSlot(Node slot, MivelShopOfferView view, int index)
    {
        Write(slot, ("LiMain/LiTitle", view.Title), ("LiMain/LiSub", view.CardSubtitle),
            ("LiSide", view.Offer.IsActive ? "Active" : "Locked"),
            ("LiIcon/Glyph", MivelShopOfferView.PickOfferIcon(index)));
        LudoMivelAAAMivelShopCardClick.WireOfferRow(slot, view.Id);
        // A fresh authored page keeps its own type, spare labels and slot height.
        if (Binder.IsFreshAuthoredRuntime) return;
        ShopLabels.SetOptionalDetailLabel(slot, "LiMain/LiDetail", view.Detail);
        foreach (var path in SpareLabels.Concat(SpareLabels.Select(name => "LiMain/" + name)))
            slot.MaybeAt(path)?.Active = false;
        foreach (var (path, wraps, size) in SlotTexts)
            ShopLabels.PolishFunctionalText(slot.MaybeAt(path), wraps, size);
        if (slot.Get<LayoutHint>() is { } hint) hint.MinHeight = hint.PreferredHeight = FunctionalOfferRowHeight;
    }

    /// <summary>
    /// Unlike packs, offers stay open when packs can't be bought; only a running purchase blocks
    /// them.
    /// </summary>
    protected override void ShowPurchaseState(Node card, string id) =>
        card.Get<Button>()?.Interactable = !Binder.IsBuying;
}
