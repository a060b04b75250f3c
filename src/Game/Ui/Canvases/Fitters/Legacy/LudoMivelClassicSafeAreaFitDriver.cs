/*
 * Nests the named parts of the Classic page into one another inside the safe area and keeps the
 * content as tall as its view or its stack, whichever is greater. OnLateUpdate does the work and
 * runs a second time before drawing. It calls Resolve when the canvas's revision has moved on, and
 * Resolve calls Fit when the set of parts is new. After that only the content's height is
 * followed.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Fits the Classic page into "SafeAreaRoot". It belongs on the canvas: on that rectangle it would keep the canvas from
/// fitting it. It acts only when parts or sizes have changed, so that a page taller than the screen can scroll.
/// </summary>
[Single, Order(35800)]
public sealed class LudoMivelClassicSafeAreaFitDriver : Component, IBeforeDraw
{
    const float GreatestInset = 40;

    Node? searched;
    int revision;
    float fittedHeight;

    /// <summary>
    /// Read through OrNull, as are the other parts, so that one which has become null is looked up
    /// again by the ??= in Resolve.
    /// </summary>
    [MayBeEmpty] public Node? SafeAreaRoot { get => field.OrNull(); set; }
    [MayBeEmpty] public Node? ClassicRoot { get => field.OrNull(); set; }
    [MayBeEmpty] public Node? ClassicContentRoot { get => field.OrNull(); set; }
    [MayBeEmpty] public Node? ClassicScroll { get => field.OrNull(); set; }
    [MayBeEmpty] public Node? Viewport { get => field.OrNull(); set; }
    [MayBeEmpty] public Node? Content { get => field.OrNull(); set; }
    [MayBeEmpty] public Node? TopStack { get => field.OrNull(); set; }

    /// <summary>
    /// Values are held between 0 and 40: setting 55 gives 40.
    /// </summary>
    public float TopInset { get; set => field = Math.Clamp(value, 0, GreatestInset); } = 8;
    public float BottomInset { get; set => field = Math.Clamp(value, 0, GreatestInset); }
    public bool EnableVerticalScrollFallback { get; set; } = true;
    public bool KeepTopAligned { get; set; } = true;
    public bool PreserveAuthoredSpacing { get; set; } = true;

    void IBeforeDraw.BeforeDraw() => OnLateUpdate();

    protected override void OnEnable()
    {
        BeforeDrawPass.Join(this);
        // Makes the next check resolve and fit anew, even if the parts are the same as before.
        searched = null;
        OnLateUpdate();
    }

    protected override void OnDisable() => BeforeDrawPass.Leave(this);

    protected override void OnLateUpdate()
    {
        if (searched == null || searched.Revision != revision) Resolve();
        if (SafeAreaRoot is null || ClassicRoot is null) return;
        // If Content were also TopStack, its height would feed its own minimum and grow by the
        // insets at each check.
        if (Content?.Parent is not { } view || Content == TopStack) return;
        // With insets 8 and 0 and a view of 1600, a stack of 900 gives 1592, so nothing scrolls. A
        // stack of 1700 gives 1708, which is taller than the view.
        var stackHeight = TopStack is null ? 0 : TopStack.Box.Height + TopInset + BottomInset;
        var height = Math.Max(view.Box.Height - TopInset - BottomInset, stackHeight);
        if (height != fittedHeight) Content.Box.SetHeight(fittedHeight = height);
    }

    void Resolve()
    {
        var isFirst = searched is null;
        searched = (Node.GetAbove<Canvas>(inactive: true) ?? Find.First<Canvas>(inactive: true))?.Node;
        if (searched is null) return;
        var before = Parts;
        // Parts that are already set are kept; only empty ones are searched by name. The order
        // counts, as Viewport is sought under ClassicScroll and Content under Viewport.
        SafeAreaRoot ??= Named("SafeAreaRoot");
        ClassicRoot ??= Named(
            "LudoMivelAAAClassicRoot", "ClassicRoot", "ClassicSceneRoot", "ClassicV2Root", "LudoMivelClassicRoot");
        ClassicContentRoot ??= Named("ClassicContentRoot", "ClassicContent", "ContentRoot", "BodyRoot");
        ClassicScroll ??= Named("ClassicScroll", "Scroll View", "ClassicScrollView", "ScrollRect");
        Viewport ??= ClassicScroll?.MaybeChild("Viewport");
        Content ??= Viewport?.MaybeChild("Content") ?? Named("Content", "ClassicStack", "ClassicContentStack");
        TopStack ??= Named("ClassicStack", "ClassicContentStack", "ClassicMainStack", "Content");
        ClassicContentRoot ??= ClassicScroll?.Parent ?? ClassicRoot;
        if (isFirst || before != Parts) Fit();
        // Taken after Fit, whose own moving of nodes would otherwise count as a change and cause
        // another search.
        revision = searched.Revision;
    }

    (Node?, Node?, Node?, Node?, Node?, Node?, Node?) Parts =>
        (SafeAreaRoot, ClassicRoot, ClassicContentRoot, ClassicScroll, Viewport, Content, TopStack);

    Node? Named(params ReadOnlySpan<string> names) => searched!.FirstBelow(names);

    void Fit()
    {
        if (SafeAreaRoot is null || ClassicRoot is null) return;
        var outer = SafeAreaRoot;
        // From the outside in: each part found becomes the parent of the next, and a missing one
        // is passed over. The test against outer matters when ClassicContentRoot has fallen back
        // to ClassicRoot, which must not be nested in itself.
        foreach (var part in (ReadOnlySpan<Node?>)[ClassicRoot, ClassicContentRoot, ClassicScroll, Viewport])
        {
            if (part is null || part == outer) continue;
            Nest(part, outer).Stretch().Pivot = Anchor.Middle;
            outer = part;
        }
        if (Content is not null && ClassicScroll is not null) PinToTop(Nest(Content, outer));
        if (TopStack is not null && KeepTopAligned) PinToTop(TopStack.Box);
        // No longer equal to a real height, so the next check sets the content's height again.
        fittedHeight = 0;
        if (ClassicScroll?.Get<ScrollView>() is { } scroll)
            (scroll.Horizontal, scroll.Vertical, scroll.Movement, scroll.Inertia) =
                (false, EnableVerticalScrollFallback, ScrollMovement.Clamped, true);
        if (!PreserveAuthoredSpacing && TopStack?.Get<ColumnGroup>() is { } column)
            (column.Spacing, column.Padding) = (16, column.Padding with { Top = 0, Bottom = 12 });
    }

    static Box Nest(Node part, Node parent)
    {
        part.SetParent(parent);
        (part.Box.Scale, part.Box.Rotation) = (Vector2.One, Vector3.Zero);
        return part.Box;
    }

    void PinToTop(Box box)
    {
        // Read before the anchors change, since the height depends on them. The box then spans its
        // parent's width and hangs TopInset below its top.
        var height = box.Height;
        (box.AnchorMin, box.AnchorMax, box.Pivot) = (Anchor.TopLeft, Anchor.TopRight, Anchor.Top);
        (box.Position, box.SizeDelta) = (new(0, -TopInset), new(0, height));
    }
}
