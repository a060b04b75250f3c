/*
 * Brings a list up to a least number of pack or offer slots and returns how many it had to make.
 * Ensure gathers the slots already there, adds hidden ones that PackSlot or OfferSlot furnishes
 * with empty texts, then numbers the names. Sizes here are plain units and are not put through Wf
 * as in the one-page builder.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Words for the builder of a functional shop panel: its plain slots. "MivelShopScene" has its own.</summary>
public static class ShopSlots
{
    static readonly Color Sand = Color.Hex("#BDB5A6"), Yellow = Color.Hex("#FFD600");

    /// <returns>How many were made.</returns>
    public static int EnsureAuthoredPackSlots(Node list, int least) => Ensure(list, least, ShopSection.Packs, PackSlot);

    public static int EnsureAuthoredOfferSlots(Node list, int least) =>
        Ensure(list, least, ShopSection.Offers, OfferSlot);

    static int Ensure(Node list, int least, ShopSection section, Action<Node> furnish)
    {
        if (least < 1) return 0;
        // Union leaves out a child that RowsIn already gave, so a slot matched both ways is
        // counted once.
        var slots = section.RowsIn(list).Union(list.Children.Where(child => !ShopSection.IsFurniture(child)
            && child.Name.Word() is var name
            && (name.StartsWith("card_") || name.StartsWith("coinpack")
                || name.Contains(section.Kind.Word() + "card")))).ToList();
        var had = slots.Count;
        while (slots.Count < least) slots.Add(list.Item(section.Prefix).Hidden().With(furnish));
        // With two slots and a least of 3, one is made, the names end in 0 to 2 and 1 is returned;
        // slots found earlier are renamed as well.
        foreach (var (index, slot) in slots.Index()) slot.Name = section.Prefix + index;
        return slots.Count - had;
    }

    static void PackSlot(Node slot)
    {
        slot.Tint(PackRows.NormalFill).Node.Edged(PackRows.NormalBorder).Column(4).Padded(13)
            .Tappable().ShowsState = false;
        Text(slot, "PackTitle", 18, Color.White).CharacterSpacing = -0.4f;
        Text(slot, "PackSub", 11, Sand);
        Text(slot, "PackPrice", 13, Yellow);
    }

    static void OfferSlot(Node slot)
    {
        slot.FixedHeight(OfferRows.FunctionalOfferRowHeight).Tint(new(1, 1, 1, 0.035f)).Node
            .EnsureRow(10, Alignment.Left, new(11)).Tappable().ShowsState = false;
        slot.Item("LiIcon").FixedSize(38, 38).Tint(new(1, 0.84f, 0, 0.11f)).Node.Edged(new(1, 0.84f, 0, 0.14f))
            .Filled("Glyph").Write("", 18, Font.Bold, Color.White);
        var main = slot.Item("LiMain").Wide(flexible: 1).Column(2, Alignment.Left);
        // The hint must exist by now, or this line throws.
        main.Get<LayoutHint>()!.MinHeight = 124;
        Text(main, "LiTitle", 13, Color.White);
        Wrapped(Text(main, "LiSub", 11, Sand), 48);
        Wrapped(Text(main, "LiDetail", 10, Color.Hex("#A8A094")), 42).Font = Font.Regular;
        var side = Text(slot, "LiSide", 12, Yellow);
        side.Align = TextAlign.Right;
        side.Node.Wide(56, 46, 0);
    }

    static Label Text(Node parent, string name, float size, Color color) =>
        parent.Item(name).High(size + 4).Write("", size, Font.Bold, color, TextAlign.Left);

    static Label Wrapped(Label text, float height)
    {
        (text.Wrap, text.Overflow) = (true, TextOverflow.Cut);
        // Replaces the one-line height that Text gave; what does not fit is cut.
        text.Node.FixedHeight(height);
        return text;
    }
}
