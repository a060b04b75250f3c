/*
 * Fills and widens text labels in shop rows. SetOptionalDetailLabel finds a label by its path, or
 * makes one, and hides it when there is nothing to say. PolishFunctionalText raises text and
 * heights to a least size by taking the larger value, so bigger authored ones survive.
 */
namespace LudoMivel.Game;

/// <summary>The texts of a row that its author may have left out, or made too small.</summary>
static class ShopLabels
{
    /// <summary>Only the label itself is made when it is missing, never what leads to it.</summary>
    public static void SetOptionalDetailLabel(Node row, string path, string value)
    {
        // "Info/Detail" splits into parent "Info" and child "Detail". The path needs a slash:
        // without one, cut is -1 and the slice throws.
        var cut = path.LastIndexOf('/');
        if (row.MaybeAt(path[..cut]) is not { } parent) return;
        var label = parent.MaybeChild(path[(cut + 1)..]) ?? DetailLabel(parent.Item(path[(cut + 1)..]));
        label.Active = !value.IsBlank() && value != "—";
        if (label.Active) ShopChrome.SetText(label, value);
    }

    public static void PolishFunctionalText(Node? node, bool wraps, float leastSize)
    {
        if (node?.Get<Label>() is not { } text) return;
        var isSide = node.Name == "LiSide";
        (text.Wrap, text.Overflow) = (wraps, wraps ? TextOverflow.Cut : TextOverflow.Ellipsis);
        (text.Align, text.TakesHits) = (isSide ? TextAlign.Center : TextAlign.Left, false);
        text.Size = Math.Max(text.Size, leastSize);
        // A box narrower than 8 is stretched along its parent's top edge; a width delta of 0 then
        // means the parent's full width.
        if (node.Box is { Width: < 8 } box)
        {
            var size = new Vector2(0, Math.Max(box.Height, leastSize + 4));
            (box.AnchorMin, box.AnchorMax, box.Pivot, box.SizeDelta) = (new(0, 1), new(1, 1), new(0.5f, 1), size);
        }
        if (node.Get<LayoutHint>() is not { } hint) return;
        // Side labels get 36. A single line gets leastSize + 10, so 12 gives 22; wrapped text gets
        // 42 up to size 11.5 and 52 above it.
        var height = isSide ? 36 : !wraps ? leastSize + 10 : leastSize <= 11.5f ? 42 : 52;
        (hint.FlexibleWidth, hint.MinWidth) = isSide ? (0, 70) : (1, 40);
        if (isSide) hint.PreferredWidth = Math.Max(hint.PreferredWidth, 78);
        (hint.MinHeight, hint.PreferredHeight) =
            (Math.Max(hint.MinHeight, height), Math.Max(hint.PreferredHeight, height));
    }

    static Node DetailLabel(Node node)
    {
        node.Add<LayoutHint>(hint =>
            (hint.PreferredHeight, hint.MinHeight, hint.FlexibleWidth, hint.MinWidth) = (24, 16, 1, 40));
        var text = node.Write("", 10, Font.Regular, Color.White.WithAlpha(0.72f), TextAlign.Left);
        (text.Wrap, text.Overflow, text.TakesHits) = (true, TextOverflow.Cut, false);
        return node;
    }
}
