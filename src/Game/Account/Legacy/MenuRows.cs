using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>Repairs the rows of the older menus and lists: "LiIcon", "LiMain" and "LiSide".</summary>
static class MenuRows
{
    public const float Height = 68, Spacing = 9, LeastTextWidth = 180;

    public static void Repair(Node row, string[] stretchTexts)
    {
        row.Box.HangFromTop().Put(Vector2.Zero, new(0, Scaled(Height))).AskForRow(Scaled(Height));
        row.SizingRow();
        foreach (var side in row.Children.Where(child => child.Name is "LiSide" or "Side"))
            side.Wide(Scaled(56), least: Scaled(46), flexible: 0);
        RepairTextColumn(row.MaybeChild("LiMain"), []);
        FixStretchTexts(row, stretchTexts);
        FixGlyph(row.MaybeAt("LiIcon/Glyph"));
    }

    public static void RepairTextColumn(Node? column, string[] stretchTexts)
    {
        if (column is null) return;
        column.TakingRest(Scaled(LeastTextWidth)).Get<ColumnGroup>()?.SizeAsStack();
        FixStretchTexts(column, stretchTexts);
    }

    public static void FixGlyph(Node? node)
    {
        if (node?.Get<Label>() is not { } glyph) return;
        glyph.Text = LudoMivelAAATextEmojiSupport.ResolveGlyphIcon(glyph.Text);
        LudoMivelAAATextEmojiSupport.Apply(glyph);
    }

    static void FixStretchTexts(Node root, string[] names)
    {
        foreach (var text in root.AllBelow<Label>(inactive: true).Where(text => names.Contains(text.Node.Name)))
        {
            var height = text.Get<LayoutHint>()?.PreferredHeight is > 0.01f and var own ? own : Scaled(16);
            text.Box.Span(Anchor.TopLeft, Anchor.TopRight, Anchor.TopLeft).SizeDelta = new(0, height);
            text.Box.AskForRow(height);
            text.Wrap = text.Node.Name == "ProfilePlayerSub";
            text.Overflow = text.Node.Name.EndsInAny("Sub") ? TextOverflow.Ellipsis : TextOverflow.Free;
        }
    }
}
