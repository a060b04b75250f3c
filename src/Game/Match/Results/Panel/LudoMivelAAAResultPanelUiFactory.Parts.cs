/*
 * Builds the nodes of a panel. Part makes a named node with an optional fill and outline, AddText
 * makes a bold label, and the methods for buttons and run tiles combine the two. The names "Label"
 * and "Value" inside a run tile must stay as they are, since the binding looks the texts up by
 * them.
 */
namespace LudoMivel.Game;

// The pieces that a panel is put together from.
public static partial class LudoMivelAAAResultPanelUiFactory
{
    static Node Part(Node parent, string name, Color? fill = null, Color? outline = null)
    {
        var node = parent.Item(name);
        // Pictures made here let hits through; a caller that wants them turns TakesHits on
        // afterwards, as the scroll area does. Without a fill there is no Picture at all.
        if (fill is { } color) node.Add<Picture>(picture => (picture.Color, picture.TakesHits) = (color, false));
        if (outline is { } rim) ApplyOutline(node, rim);
        return node;
    }

    /// <summary>
    /// The size is scaled by S in here, so callers pass it unscaled. A one-line text is cut with an
    /// ellipsis, any other wraps and may run over its box.
    /// </summary>
    static Node AddText(Node parent, string name, string text, float size, Color color, TextAlign align,
        bool isOneLine = true)
    {
        var node = parent.Item(name);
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
        AddText(node, "Text", glyph, 16, TextMain, TextAlign.Center).Spanning(0, 0, 1, 1);
        return node.Tappable().Node;
    }

    static void CreateActionButton(Node parent, string name, string caption, bool isPrimary)
    {
        var (fill, rim) = isPrimary ? (PrimaryFill, GoldGlow) : (ButtonFill, Color.White.WithAlpha(0.09f));
        // Only the height is fixed; the flexible width lets buttons that stand side by side share
        // the row.
        var node = Part(parent, name, fill, rim).High(S(44)).Wide(flexible: 1);
        ApplyShadow(node, isPrimary ? GoldGlow : Color.Black.WithAlpha(0.2f), 0, -S(4));
        AddText(node, "Text", caption, 12, isPrimary ? Color.Hex("09090D") : TextMain, TextAlign.Center)
            .Spanning(0, 0, 1, 1);
        node.Tappable();
    }

    static void CreateRunTile(Node parent, string name, string label, string value, Color color)
    {
        var tile = Part(parent, name, Color.White.WithAlpha(0.045f), RowBorder).Column(S(8)).Padded(Si(12));
        AddText(tile, "Label", label, 9, TextMuted, TextAlign.Left);
        AddText(tile, "Value", value, 30, color, TextAlign.Left);
    }
}
