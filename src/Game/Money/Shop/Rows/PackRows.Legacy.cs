/*
 * Fills the pack rows that are copied from a template. Rows can be filled again, so each step sets
 * both the featured and the plain look, and the drop shadow is added or removed to match.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The rows that are copied from a template; shown in "Legacy.Shop.Tabs".
sealed partial class PackRows
{
    protected override float RowHeight => LudoMivelAAAMivelShopCardFactory.PackHeight;

    protected override Node EnsureTemplate(Node grid) => LudoMivelAAAMivelShopCardFactory.EnsurePackTemplate(grid);

    protected override void RepairList(Node panel) => LudoMivelAAAMivelShopListLayout.RepairPackList(panel);

    protected override void FillRow(Node row, MivelShopPackView view, int index)
    {
        // Views are records, so this compares the pack and wallet by value, not by instance; no
        // row matches while Featured is null.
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
        // Rows with a 3D control skip the outline width and drop shadow below, but have their
        // colors set above.
        if (row.Get<LudoMivelMivelShopControl3D>() is not null) return;
        row.Get<Outline>()?.Distance = new Vector2(1, -1) * (isFeatured ? 2 : 1.5f);
        // The search covers shadows in general, so outlines are left out or the row's border could
        // be taken for its drop shadow.
        var drop = row.Components.OfType<Shadow>().FirstOrDefault(effect => effect is not Outline);
        // Added only when missing, so filling a featured row twice does not stack two shadows.
        if (!isFeatured) drop?.DestroyNow();
        else if (drop is null)
            row.Add<Shadow>(added => (added.Color, added.Distance) = (new(1, 0.82f, 0, 0.35f), new(0, -3)));
    }
}
