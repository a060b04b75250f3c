/*
 * Brings the lobby's stack into a state in which it can scroll, once through Restore and frame by
 * frame through Hold. Both first look for a "HomeScroll" viewport above the stack; if there is
 * one, HoldInScroll makes the stack the content of its scroll view. Otherwise the layout in baked
 * is put back, and a scroll view in or on the stack does the scrolling.
 */
namespace LudoMivel.Game;

/// <summary>
/// How the card lobby's stack hangs and scrolls: as the content of "HomeScroll", or, in an older lobby, where it was
/// authored and with a scroll view inside.
/// </summary>
sealed class StackFrame(Node stack)
{
    const string Scroll = "HomeScroll", Middle = "HomeMiddleScroll", MiddleViewport = "HomeScrollViewport";
    const float Sensitivity = 28;

    /// <summary>
    /// Read once, when the object is made, so it must be made while the stack's box still has the
    /// layout to go back to.
    /// </summary>
    readonly (Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 OffsetMin, Vector2 OffsetMax) baked =
        (stack.Box.AnchorMin, stack.Box.AnchorMax, stack.Box.Pivot, stack.Box.OffsetMin, stack.Box.OffsetMax);

    Node? Content
    {
        get
        {
            // The climb starts at the stack itself and ends with null when no content node is
            // above it, as the pattern fails on null.
            var above = stack;
            while (above is { Name: not HomeNames.Content }) above = above.Parent;
            return above;
        }
    }

    /// <summary>
    /// Null also when the viewport exists but the stack hangs elsewhere, which sends both callers
    /// down the older lobby's path.
    /// </summary>
    Node? Viewport =>
        Content?.MaybeChild(Scroll)?.MaybeChild("Viewport") is { } found && stack.IsBelow(found) ? found : null;

    /// <summary>
    /// Either a strip along the top edge, or a full stretch with both offsets shorter than 0.1
    /// units.
    /// </summary>
    bool IsFlattened => stack.Box is var box && box.AnchorMax == Vector2.One && (box.AnchorMin == Anchor.TopLeft
        || (box.AnchorMin == Vector2.Zero && box.OffsetMin.Length() < 0.1f && box.OffsetMax.Length() < 0.1f));

    public void Restore()
    {
        if (Viewport is { } viewport)
        {
            HoldInScroll(viewport);
            // Settled before the position is set, since a later change of the content's height
            // would shift what the player sees.
            Layout.Settle();
            viewport.Parent!.Get<ScrollView>()!.VerticalPosition = 1;
            return;
        }
        // The wrapper holds the stack here, but not through a viewport. The stack is moved out
        // first, because destroying the wrapper would take it along.
        if (Content?.MaybeChild(Scroll) is { } wrapper && stack.IsBelow(wrapper))
        {
            stack.SetParent(wrapper.Parent);
            wrapper.Destroy();
        }
        // The fitter has to go before the baked box comes back, as it could resize that box again.
        RestoreChrome();
        ApplyBaked();
        RestoreMiddleScroll();
    }

    /// <summary>For every frame. The height to which the player has scrolled is kept.</summary>
    public void Hold()
    {
        if (Viewport is { } viewport)
        {
            HoldInScroll(viewport);
            return;
        }
        if (IsFlattened) ApplyBaked();
        // A view in the middle part wins over one on the stack. It is written to only when it
        // can't scroll vertically or has no sensitivity, so other settings stay.
        if ((stack.MaybeChild(Middle)?.Get<ScrollView>() ?? stack.Get<ScrollView>()) is { } view
            && (!view.Vertical || view.Sensitivity <= 0))
            (view.Vertical, view.Sensitivity, view.Inertia) = (true, Sensitivity, true);
    }

    static ScrollView MakeScroll(Node host, Node viewport, Node content)
    {
        var view = host.GetOrAdd<ScrollView>();
        (view.Content, view.Viewport, view.Horizontal, view.Vertical) = (content.Box, viewport.Box, false, true);
        (view.Movement, view.Inertia, view.Sensitivity) = (ScrollMovement.Clamped, true, Sensitivity);
        viewport.Get<Picture>()?.TakesHits = true;
        return view;
    }

    void HoldInScroll(Node viewport)
    {
        // The Viewport property has already shown that "HomeScroll" and the content are above;
        // only the content's own parent can be missing, hence the null check in the loop.
        var host = viewport.Parent!;
        foreach (var node in (ReadOnlySpan<Node?>)[host.Parent!.Parent, host.Parent, host, viewport])
            node?.Box.Stretch().Scale = Vector2.One;
        stack.SetParent(viewport);
        // Anchored across the top with no side offset and no extra width, the stack is as wide as
        // the viewport. The fitter's width is therefore off, and it settles the height alone.
        var box = stack.Box;
        (box.AnchorMin, box.AnchorMax, box.Pivot, box.Scale) =
            (Anchor.TopLeft, Anchor.TopRight, Anchor.Top, Vector2.One);
        (box.Position, box.SizeDelta) = (box.Position with { X = 0 }, box.SizeDelta with { X = 0 });
        if (stack.Get<ColumnGroup>() is { } column) column.StackFromTop(column.Spacing);
        stack.Fitted().Get<FitContent>()!.Width = Fit.Off;
        var view = MakeScroll(host, viewport, stack);
        (view.Enabled, view.HorizontalBar, view.VerticalBar) = (true, null, null);
        viewport.GetOrAdd<ClipRect>();
    }

    void RestoreChrome()
    {
        stack.Remove<FitContent>();
        stack.Remove<LayoutHint>();
        // A viewport directly in the stack, with no middle part, makes the stack itself the scroll
        // host. It then loses its column, which would lay out the viewport, and gets a clear
        // picture that takes hits.
        if (stack.MaybeChild(MiddleViewport) is not null && stack.MaybeChild(Middle) is null)
        {
            stack.Remove<ColumnGroup>();
            stack.GetOrAdd<ScrollView>();
            var face = stack.GetOrAdd<Picture>();
            (face.Color, face.TakesHits) = (Color.Clear, true);
            return;
        }
        stack.Remove<ScrollView>();
        stack.GetOrAdd<ColumnGroup>().StackFromTop(0);
        stack.Padded(0);
    }

    void ApplyBaked()
    {
        var box = stack.Box;
        (box.AnchorMin, box.AnchorMax, box.Pivot, box.OffsetMin, box.OffsetMax) = baked;
        box.Scale = Vector2.One;
    }

    void RestoreMiddleScroll()
    {
        var host = stack.MaybeChild(Middle) ?? stack;
        if (host.MaybeChild(MiddleViewport)?.MaybeChild("HomeScrollContent") is not { } content) return;
        MakeScroll(host, content.Parent!, content);
        if (host == stack) return;
        // No fixed height, but a flexible share of 1, lets the middle part take the room that the
        // other rows of the column leave.
        var hint = host.FixedHeight(0).Get<LayoutHint>()!;
        hint.FlexibleHeight = hint.FlexibleWidth = 1;
    }
}
