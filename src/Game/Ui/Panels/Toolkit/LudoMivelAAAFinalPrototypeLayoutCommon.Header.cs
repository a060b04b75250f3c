/*
 * Repairs the header's icon buttons and title, and makes labels in groups and buttons fit their
 * space. EnsurePanelHeaderButtons finds the header by the panel's name and passes it on, first to
 * size each button and then to turn its label into a glyph. The text methods work through
 * LayoutHint, which tells the surrounding group how to share out width. The passes set fixed
 * values instead of adding to old ones, so they can be run again on the same panel.
 */
namespace LudoMivel.Game;

// The header's buttons and title, and texts inside groups and buttons.
public static partial class LudoMivelAAAFinalPrototypeLayoutCommon
{
    public static void EnsurePanelHeaderButtons(Node? panelRoot, string? panelName)
    {
        if (panelRoot == null || string.IsNullOrWhiteSpace(panelName)) return;
        // 42 design pixels come to about 110 canvas units. A missing header arrives as null and is
        // passed over.
        FixFunctionalHeaderIconButtons(panelRoot.MaybeBelow(panelName + "Header"), Scaled(42));
    }

    public static void FixFunctionalHeaderIconButtons(Node? header, float scaledSize)
    {
        if (header == null) return;
        foreach (var child in header.Children)
        {
            // The ending is matched with its letter case and on direct children only: "BackButton"
            // counts, "Backbutton" does not.
            if (!child.Name.EndsInAny("Button")) continue;
            EnsureFunctionalHeaderIconButton(child.Box, scaledSize);
            if (child.MaybeChild("Label")?.Get<Label>() is not { } glyph) continue;
            glyph.Text = LudoMivelAAATextEmojiSupport.ResolveGlyphIcon(glyph.Text);
            LudoMivelAAATextEmojiSupport.Apply(glyph);
            // Presses on the glyph must reach the button's face behind it.
            glyph.TakesHits = false;
        }
    }

    public static void EnsureFunctionalHeaderIconButton(Box? buttonRt, float scaledSize)
    {
        if (buttonRt.OrNull() is not { Node: var node }) return;
        var face = node.Get<Picture>();
        face?.TakesHits = true;
        var button = node.GetOrAdd<Button>();
        // A target graphic that was already set is kept; the face only fills a gap.
        button.TargetGraphic ??= face;
        (button.Interactable, button.ShowsState) = (true, false);
        node.Box.FixSquare(scaledSize);
    }

    public static void FixFunctionalHeaderTitleWrap(Box? titleWrap, float minWidth)
    {
        if (titleWrap.OrNull() is not { } box) return;
        var hint = box.Node.GetOrAdd<LayoutHint>();
        (hint.FlexibleWidth, hint.MinWidth, hint.FlexibleHeight, hint.Ignore) = (1, minWidth, 0, false);
        var left = new Vector2(0, 0.5f);
        box.Span(left, left, left).Position = Vector2.Zero;
        // A width above 120 is dropped to 0 and left to the hint, while 120 or less stays as it
        // is.
        if (box.SizeDelta.X > 120) box.SizeDelta = box.SizeDelta with { X = 0 };
        box.Node.Get<ColumnGroup>()?.SizeAsStack();
    }

    /// <summary>Lets every text here and below take the width that its group has left, on one line.</summary>
    public static void FixLayoutGroupTextLeaves(Node? root, float minWidth)
    {
        if (root == null) return;
        // A column stretches its children to its full width. A row does not, so there the spare
        // width goes by each child's FlexibleWidth.
        if (root.Get<LineGroup>() is { } group)
            (group.ControlWidth, group.ControlHeight, group.ExpandWidth) = (true, true, group is ColumnGroup);
        foreach (var child in root.Children)
        {
            if (child.Get<Label>() is not null) FixLayoutTextWidth(child.Box, minWidth);
            FixLayoutGroupTextLeaves(child, minWidth);
        }
    }

    public static void FixLayoutTextWidth(Box? rt, float minWidth)
    {
        if (rt.OrNull() is not { Node: var node }) return;
        var hint = node.GetOrAdd<LayoutHint>();
        hint.FlexibleWidth = 1;
        // A minWidth of 0 leaves the hint's present minimum alone.
        if (minWidth > 0.01f) hint.MinWidth = minWidth;
        node.Get<Label>()?.CutToOneLine();
    }

    public static void StretchPrimaryButtonLabel(Box? buttonRt)
    {
        if (buttonRt.OrNull() is not { Node: var button }) return;
        foreach (var child in button.Children)
        {
            if (child.Get<Label>() is not { } text) continue;
            // A layout group on the button would otherwise place the label again and undo the fill
            // below.
            child.Get<LayoutHint>()?.Ignore = true;
            child.Box.FillParent();
            (text.Align, text.TakesHits) = (TextAlign.Center, false);
            text.CutToOneLine();
        }
    }
}
