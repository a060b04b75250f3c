/*
 * Fills the offer rows that are copied from a template, using the factory for the template and its
 * height. FillRow writes the main texts, then the optional ones, and wires the taps last.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The rows that are copied from a template; shown in "Legacy.Shop.Tabs".
sealed partial class OfferRows
{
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
        // The factory's own template has none of these nodes; they serve a template that was
        // authored with more detail.
        foreach (var (path, text) in details) ShopLabels.SetOptionalDetailLabel(row, path, text);
        // The Button must exist before the wiring, because BindAction only hooks up a Button that
        // it finds and otherwise relies on pointer clicks.
        if (row.MaybeAt(LudoMivelAAAMivelShopCardClick.OfferButton) is { } action)
            action.GetOrAdd<Button>().TargetGraphic = action.Get<Picture>();
        LudoMivelAAAMivelShopCardClick.WireOfferRow(row, view.Id);
    }
}
