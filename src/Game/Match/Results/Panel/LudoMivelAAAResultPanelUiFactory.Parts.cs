namespace LudoMivel.Game;

// The pieces that a panel is put together from.
public static partial class LudoMivelAAAResultPanelUiFactory
{
    static Node Part(Node parent, string name, Color? fill = null, Color? outline = null)
    {
        var node = new Node(name, parent);
        if (fill is { } color) node.Add<Picture>(picture => (picture.Color, picture.TakesHits) = (color, false));
        if (outline is { } rim) ApplyOutline(node, rim);
        return node;
    }

    /// <summary>Spans a share of its parent, counted from the lower left.</summary>
    static Node Anchored(this Node node, float left, float bottom, float right, float top)
    {
        node.Box.Stretch();
        (node.Box.AnchorMin, node.Box.AnchorMax) = (new(left, bottom), new(right, top));
        return node;
    }

    /// <summary>Hangs from the upper edge of its parent, as wide as that.</summary>
    static Node Topped(this Node node)
    {
        node.Anchored(0, 1, 1, 1).Box.Pivot = new(0.5f, 1);
        return node;
    }

    static Node High(this Node node, float height)
    {
        node.GetOrAdd<LayoutHint>().PreferredHeight = height;
        return node;
    }

    static Node Wide(this Node node, float preferred = -1, float least = -1, float flexible = -1)
    {
        var hint = node.GetOrAdd<LayoutHint>();
        (hint.PreferredWidth, hint.MinWidth, hint.FlexibleWidth) = (preferred, least, flexible);
        return node;
    }

    /// <summary>Lays what is below one under the other, each as high as it wants.</summary>
    static Node Stacked(this Node node, float spacing, Padding padding = default,
        Alignment alignment = Alignment.TopLeft)
    {
        node.Add<ColumnGroup>(column => (column.Spacing, column.Padding, column.ChildAlignment, column.ExpandHeight) =
            (spacing, padding, alignment, false));
        return node;
    }

    static Node InRow(this Node node, float spacing, bool expand, Alignment alignment = Alignment.Center,
        Padding padding = default)
    {
        node.Add<RowGroup>(row =>
            (row.Spacing, row.ExpandWidth, row.ChildAlignment, row.Padding) = (spacing, expand, alignment, padding));
        return node;
    }

    static Node AddText(Node parent, string name, string text, float size, Color color, TextAlign align,
        bool isOneLine = true)
    {
        var node = new Node(name, parent);
        node.Add<Label>(label =>
        {
            (label.Text, label.Size, label.Color, label.Align) = (text, S(size), color, align);
            (label.FontStyle, label.TakesHits) = (FontStyle.Bold, false);
            (label.Wrap, label.Overflow) = isOneLine ? (false, TextOverflow.Ellipsis) : (true, TextOverflow.Free);
        });
        return node;
    }

    static Node CreateIconButton(Node parent, string name, string glyph)
    {
        var node = Part(parent, name, ButtonFill, Color.White.WithAlpha(0.09f)).High(S(42)).Wide(S(42));
        ApplyShadow(node, Color.Black.WithAlpha(0.2f), 0, -S(3));
        AddText(node, "Text", glyph, 16, TextMain, TextAlign.Center).Anchored(0, 0, 1, 1);
        return MakeButton(node);
    }

    static void CreateActionButton(Node parent, string name, string caption, bool isPrimary)
    {
        var (fill, rim) = isPrimary ? (PrimaryFill, GoldGlow) : (ButtonFill, Color.White.WithAlpha(0.09f));
        var node = Part(parent, name, fill, rim).High(S(44)).Wide(flexible: 1);
        ApplyShadow(node, isPrimary ? GoldGlow : Color.Black.WithAlpha(0.2f), 0, -S(4));
        AddText(node, "Text", caption, 12, isPrimary ? Color.Hex("09090D") : TextMain, TextAlign.Center)
            .Anchored(0, 0, 1, 1);
        MakeButton(node);
    }

    static void CreateRunTile(Node parent, string name, string label, string value, Color color)
    {
        var tile = Part(parent, name, Color.White.WithAlpha(0.045f), RowBorder).Stacked(S(8), new(Si(12)));
        AddText(tile, "Label", label, 9, TextMuted, TextAlign.Left);
        AddText(tile, "Value", value, 30, color, TextAlign.Left);
    }

    static Node MakeButton(Node node)
    {
        node.Get<Picture>()!.TakesHits = true;
        node.Add<Button>();
        return node;
    }
}
