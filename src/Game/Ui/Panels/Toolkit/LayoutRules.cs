namespace LudoMivel.Game;

/// <summary>The few shapes that the layout passes give to rectangles and groups again and again.</summary>
public static class LayoutRules
{
    extension(Box box)
    {
        /// <summary>As wide as its parent, hanging from the top edge; position and size stay.</summary>
        public Box HangFromTop() => box.Span(new(0, 1), new(1, 1), new(0.5f, 1));

        /// <summary>As wide as its parent, standing on the bottom edge; position and size stay.</summary>
        public Box StandOnBottom() => box.Span(new(0, 0), new(1, 0), new(0.5f, 0));

        /// <summary>Fills the parent and turns about its middle.</summary>
        public Box FillParent(float inset = 0)
        {
            box.Pivot = new Vector2(0.5f);
            return box.Stretch(inset, inset, inset, inset);
        }

        public Box Span(Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot)
        {
            (box.AnchorMin, box.AnchorMax, box.Pivot) = (anchorMin, anchorMax, pivot);
            return box;
        }

        /// <summary>Position and size, both measured from the anchors it has.</summary>
        public Box Put(Vector2 position, Vector2 sizeDelta)
        {
            (box.SizeDelta, box.Position) = (sizeDelta, position);
            return box;
        }

        /// <summary>A square that no group stretches or squeezes.</summary>
        public void FixSquare(float side)
        {
            var hint = box.Node.GetOrAdd<LayoutHint>();
            (hint.MinWidth, hint.PreferredWidth, hint.MinHeight, hint.PreferredHeight) = (side, side, side, side);
            (hint.FlexibleWidth, hint.FlexibleHeight, hint.Ignore) = (0, 0, false);
            box.Span(new(0.5f), new(0.5f), new(0.5f)).SizeDelta = new Vector2(side);
        }

        /// <summary>Asks the group above for just this height and all the width there is.</summary>
        public LayoutHint AskForRow(float height)
        {
            var hint = box.Node.GetOrAdd<LayoutHint>();
            (hint.MinHeight, hint.PreferredHeight, hint.FlexibleHeight, hint.FlexibleWidth) = (height, height, 0, 1);
            return hint;
        }
    }

    /// <summary>The standard stack: the group sizes its children and stretches their width, not their height.</summary>
    public static void SizeAsStack(this LineGroup group) =>
        (group.ControlWidth, group.ControlHeight, group.ExpandWidth, group.ExpandHeight) = (true, true, true, false);

    /// <summary>As high as what is in it, whatever the width.</summary>
    public static void FitHeightOnly(this FitContent fit) =>
        (fit.Width, fit.Height, fit.Enabled) = (Fit.Off, Fit.Preferred, true);

    public static void CutToOneLine(this Label text) => (text.Wrap, text.Overflow) = (false, TextOverflow.Ellipsis);

    /// <summary>A rim of one unit that fades with its graphic.</summary>
    public static void MakeHairline(this Outline outline, Color color) =>
        (outline.Color, outline.Distance, outline.FollowsAlpha) = (color, new Vector2(1, -1), true);

    /// <summary>How high it would like to be once laid out.</summary>
    public static float WantedHeight(this Node node)
    {
        Layout.Rebuild(node.Box);
        return Layout.PreferredHeight(node.Box);
    }

    /// <summary>Gives its layout hint, when it has one, this height.</summary>
    public static void HoldHeight(this Node? node, float height)
    {
        if (node?.Get<LayoutHint>() is { } hint) hint.MinHeight = hint.PreferredHeight = height;
    }

    public static void ShowOnTop(this Node overlay)
    {
        overlay.Active = true;
        overlay.MoveLast();
    }

    public static void ToTop(this ScrollView? scroll)
    {
        if (scroll?.Content is not { } content) return;
        Layout.Rebuild(content);
        scroll.Stop();
        scroll.VerticalPosition = 1;
    }
}
