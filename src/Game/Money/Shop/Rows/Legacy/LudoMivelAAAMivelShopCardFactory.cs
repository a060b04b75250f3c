/*
 * Builds hidden row templates for packs and offers, from which a list's rows are copied. The
 * Ensure methods keep a template that has the needed nodes, and otherwise destroy it and create
 * another. The Create methods assemble a row from a tinted card, text lines and filled plates. The
 * node names given here form the paths that PackRows, OfferRows and LudoMivelAAAMivelShopCardClick
 * look up, so a renamed node must be renamed there too.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Builds the row templates for a shop panel that has no slots and no sound templates of its own.</summary>
public static class LudoMivelAAAMivelShopCardFactory
{
    /// <summary>
    /// PackRows and OfferRows return the two row heights as their RowHeight, so a change here
    /// reaches both the template and its list.
    /// </summary>
    public const float PackHeight = 184, OfferHeight = 196, IconSize = 84, BuyHeight = 46;

    /// <summary>
    /// A new pack row starts with PackFill and PackBorder; ApplyFeaturedStyle swaps these two for
    /// the featured pair and back.
    /// </summary>
    static readonly Color
        PackFill = new(1, 1, 1, 0.07f), PackBorder = Gold(0.15f),
        FeaturedFill = Gold(0.14f), FeaturedBorder = Gold(0.38f),
        OfferFill = new(1, 1, 1, 0.08f), OfferBorder = Gold(0.14f), IconFill = Gold(0.18f),
        TitleColor = new(1, 0.97f, 0.9f), SubColor = new(0.83f, 0.79f, 0.71f), BuyYellow = new(1, 0.82f, 0.08f),
        Ink = new(0.08f, 0.08f, 0.08f);

    /// <summary>
    /// Asks for the title, the price side and the row layout. The first check also rules out a null
    /// row, on which the row! after it relies.
    /// </summary>
    public static bool IsValidPackTemplate(Node? row) => row.MaybeAt("TextCol/Title") is not null
        && row!.MaybeChild("PriceSide") is not null && row.Get<RowGroup>() is not null;

    /// <summary>
    /// The button is looked up by the same path that WireOfferRow uses, so a template that passes
    /// has a button to wire.
    /// </summary>
    public static bool IsValidOfferTemplate(Node? row) => row.MaybeAt("OfferTop/Copy/Title") is not null
        && row.MaybeAt(LudoMivelAAAMivelShopCardClick.OfferButton) is not null
        && row!.Get<ColumnGroup>() is not null;

    /// <summary>
    /// The buy button starts with the general name that BuyButtonOf falls back to; WirePackRow
    /// later renames it after the pack. The texts are placeholders until FillRow writes the real
    /// ones.
    /// </summary>
    public static Node EnsurePackTemplate(Node grid) => Ensure(grid, ShopSection.Packs.Template, IsValidPackTemplate,
        name => CreatePackRow(name, "MivelShopPackBuyButton", "🪙", "Coin Pack", "—", "—", "Buy"));

    public static Node EnsureOfferTemplate(Node grid) => Ensure(grid, ShopSection.Offers.Template, IsValidOfferTemplate,
        name => CreateOfferRow(name, "🎁", "Deposit Offer", "—", "Offer", "Limited time offer.", "Deposit Now"));

    /// <summary>
    /// Sets the plain colors as well as the featured ones, so a row that is no longer featured
    /// loses its highlight when filled again.
    /// </summary>
    public static void ApplyFeaturedStyle(Node? row, bool featured)
    {
        row?.Get<Picture>()?.Color = featured ? FeaturedFill : PackFill;
        row?.Get<Outline>()?.Color = featured ? FeaturedBorder : PackBorder;
    }

    public static Node CreatePackRow(
        string name, string buyName, string icon, string title, string subtitle, string price, string buyLabel)
    {
        var row = Card(name, PackHeight, PackFill, PackBorder).Row(16).Padded(20, 18, 20, 18);
        Plate(row.Item("PackIcon").FixedSize(IconSize, IconSize), IconFill, "Icon", icon, 40, TitleColor);
        // Copy returns the column, so the bonus pill can be added below the title and subtitle.
        var texts = Copy(row.Item("TextCol"), title, 30, subtitle);
        Plate(texts.Item("BonusPill").FixedHeight(30), new(0.13f, 0.88f, 0.51f, 0.13f), "Label", "Bonus", 14,
            new(0.27f, 0.95f, 0.63f)).CharacterSpacing = 0.4f;
        var side = row.Item("PriceSide").Wide(118, 100).Column(10, Alignment.TopRight);
        Line(side.Item("Price"), price, 28, TitleColor).Align = TextAlign.Right;
        // The button plate's text node is named "Label", which ShowPurchaseState finds under the
        // button to write its caption.
        Action(side.Item(buyName).FixedHeight(BuyHeight), buyLabel, 17);
        return row;
    }

    /// <summary>
    /// Two stacked parts: OfferTop with icon, texts and badge, and OfferBottom with the note and
    /// the button. The note takes the spare width, which pushes the button to the right.
    /// </summary>
    public static Node CreateOfferRow(
        string name, string icon, string title, string subtitle, string badge, string note, string buttonLabel)
    {
        var row = Card(name, OfferHeight, OfferFill, OfferBorder).Column(14).Padded(22, 20, 22, 20);
        var top = row.Item("OfferTop").EnsureRow(16, Alignment.Left);
        Plate(top.Item("OfferIcon").FixedSize(78, 78), IconFill, "Icon", icon, 36, TitleColor);
        Copy(top.Item("Copy"), title, 28, subtitle);
        Plate(top.Item("Badge").FixedSize(92, 36), Gold(0.14f), "Label", badge, 14, new(1, 0.89f, 0.48f));
        var bottom = row.Item("OfferBottom").EnsureRow(16);
        Line(bottom.Item("Note").Wide(flexible: 1), note, 20, SubColor);
        Action(bottom.Item("OfferCta").FixedSize(128, 48), buttonLabel, 16);
        return row;
    }

    static Color Gold(float alpha) => new(1, 0.82f, 0, alpha);

    static Node Ensure(Node grid, string name, Func<Node?, bool> isValid, Func<string, Node> create)
    {
        var template = grid.MaybeChild(name);
        // A valid template is reused but hidden, since only its copies are meant to be seen.
        if (isValid(template)) return template!.Hidden();
        // Removed at once and before the new one joins the grid, so that two children never share
        // the name.
        template?.DestroyNow();
        template = create(name).Hidden();
        template.SetParent(grid);
        return template;
    }

    static Node Card(string name, float height, Color fill, Color border)
    {
        var card = new Node(name).FixedHeight(height).Wide(flexible: 1);
        // Anchored to the parent's top edge over its full width: a width delta of 0 adds nothing
        // to the parent's width, and the height is fixed.
        var box = card.Box;
        (box.AnchorMin, box.AnchorMax, box.Pivot, box.SizeDelta) = (new(0, 1), new(1, 1), new(0.5f, 1), new(0, height));
        // The background takes hits so that a tap between the texts still reaches the row.
        return card.Tint(fill, takesHits: true).Node.Edged(border, 1.5f);
    }

    static Node Copy(Node column, string title, float size, string subtitle)
    {
        Line(column.Wide(flexible: 1).Column(6).Item("Title"), title, size, TitleColor);
        Line(column.Item("Sub"), subtitle, 20, SubColor);
        return column;
    }

    static Label Line(Node node, string text, float size, Color color)
    {
        // Leaves 6 units over the type size, so a title of size 30 gets a minimum height of 36.
        node.GetOrAdd<LayoutHint>().MinHeight = size + 6;
        var label = node.Write(text, size, Font.Bold, color, TextAlign.Left);
        label.Wrap = true;
        return label;
    }

    /// <summary>
    /// Returns the inner label rather than the plate, which lets a caller go on to style the text,
    /// as the bonus pill does.
    /// </summary>
    static Label Plate(Node node, Color fill, string name, string text, float size, Color color) =>
        node.Tint(fill).Node.Filled(name).Write(text, size, Font.Bold, color);

    static void Action(Node node, string text, float size)
    {
        Plate(node, BuyYellow, "Label", text, size, Ink);
        node.Tappable();
    }
}
