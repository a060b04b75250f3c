using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>The shapes that the older wallet's passes give again and again. Lengths are design pixels.</summary>
static class WalletLayoutWords
{
    extension(Node node)
    {
        public bool NameHas(string part) => node.Name.Contains(part, StringComparison.Ordinal);

        public bool NameEnds(string ending) => node.Name.EndsWith(ending, StringComparison.Ordinal);

        /// <summary>Takes part in its parent's stack; a height, in units, is fixed.</summary>
        public Node InStack(float height = 0)
        {
            ClearIgnoreLayout(node.Box);
            ResetTopStretchChild(node.Box);
            SetFixedHeight(node.Box, height);
            return node;
        }

        /// <summary>Makes its group, if it has one, the standard stack. Without a spacing it keeps its own.</summary>
        public T? WalletStack<T>(float? spacing = null) where T : LineGroup
        {
            if (node.Get<T>() is not { } group) return null;
            group.SizeAsStack();
            (group.Enabled, group.Spacing) = (true, spacing is { } px ? Wf(px) : group.Spacing);
            return group;
        }

        public void PutUnder(Node parent, int index)
        {
            node.SetParent(parent);
            node.SiblingIndex = Math.Min(index, parent.ChildCount - 1);
        }

        /// <summary>Frees a card's height; what comes back is its "Inner", hanging from the top as a stack.</summary>
        public Node? OpenInner(float? spacing)
        {
            node.InStack().Get<FitContent>()?.Enabled = false;
            if (node.MaybeChild("Inner") is not { } inner) return null;
            inner.Box.HangFromTop().Put(Vector2.Zero, Vector2.Zero);
            inner.WalletStack<ColumnGroup>(spacing);
            inner.Get<FitContent>()?.FitHeightOnly();
            return inner;
        }

        /// <summary>Makes a card as high as its "Inner" wants, or else as the estimate.</summary>
        public void CloseAround(Node inner, Func<Node, float>? estimate = null)
        {
            var height = inner.WantedHeight();
            if (height < 1) height = estimate?.Invoke(inner) ?? 0;
            if (height > 1) SetFixedHeight(node.Box, height + GetVerticalPadding(inner.Box));
        }
    }

    public static int WholeUnits(float px) => (int)MathF.Round(Wf(px));

    public static void ApplyStretchLayoutText(Node? node, bool wrap)
    {
        if (node is null) return;
        var (box, hint, text) = (node.Box, node.Get<LayoutHint>(), node.Get<Label>());
        var height = hint?.PreferredHeight > 0 ? hint.PreferredHeight
            : hint?.MinHeight > 0 ? hint.MinHeight
            : box.SizeDelta.Y;
        hint?.FlexibleWidth = 1;
        box.Span(Anchor.TopLeft, Anchor.TopRight, Anchor.TopLeft).SizeDelta = new(0, height > 0 ? height : 20);
        if (text is null) return;
        (text.Wrap, text.Overflow) = (wrap, wrap ? TextOverflow.Cut : TextOverflow.Ellipsis);
        if (box.Width < 8) box.SizeDelta = new(0, Math.Max(box.SizeDelta.Y, text.Size + 4));
    }
}
