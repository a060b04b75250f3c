/*
 * Finds the rectangles below a canvas that belong inside the screen's safe area and lays them out
 * there. Discover fills the target list, first from nodes named for the safe area and, failing
 * that, by judging the names of the canvas's direct children. Apply then gives each target the
 * anchors that PhoneShape works out, so it does nothing until a discovery has found something.
 * Position and size are taken at discovery, which lets Apply run again after each change of screen
 * without adding up margins.
 */
namespace LudoMivel.Game;

/// <summary>The rectangles of a canvas that hold its content, and so must keep off the notch.</summary>
sealed class SafeTargets(Node canvas)
{
    const float FrameTolerance = 4;

    static readonly string[] Decoration =
    [
        "Background", "Glow", "Vignette", "Stars", "Spark", "Particle", "Shadow", "Fade", "Dim", "Scrim", "Toast",
        "Blocker", "Spotlight", "Ambient", "Ring",
    ];

    readonly List<(Box Box, Vector2 Position, Vector2 SizeDelta)> targets = [];
    int searchedRevision = -1;

    public void DiscoverIfNone()
    {
        // The revision is remembered even when nothing was found, so an empty canvas is not
        // searched again until it changes.
        if (targets.Count == 0 && searchedRevision != canvas.Revision) Discover();
    }

    public void Discover()
    {
        targets.Clear();
        searchedRevision = canvas.Revision;
        if (AddNamedBelow(canvas)) return;
        foreach (var child in canvas.Children)
        {
            if (child.Get<Canvas>() is not null || !LooksLikeContent(child.Name)) continue;
            // A child with both a panel and decoration is fitted panel by panel, so that its
            // backdrop still reaches the screen's edges.
            var fitsPanels = HasChild(child, IsPanel) && HasChild(child, IsDecoration);
            if (!fitsPanels) Add(child, keepsMargins: true);
            else
                foreach (var panel in child.Children)
                    if (IsPanel(panel.Name)) Add(panel, keepsMargins: true);
        }
    }

    public void Apply()
    {
        var (min, max) = PhoneShape.Now.Anchors;
        foreach (var (box, position, sizeDelta) in targets)
            if (box.Node != null)
                (box.AnchorMin, box.AnchorMax, box.Pivot, box.Position, box.SizeDelta) =
                    (min, max, Anchor.Middle, position, sizeDelta);
    }

    /// <summary>Takes the outermost that are named for it; true when there is any, be it a screen's own.</summary>
    bool AddNamedBelow(Node parent)
    {
        var isFound = false;
        foreach (var child in parent.Children)
        {
            if (child.Get<Canvas>() is not null) continue;
            var isNamed = child.Name.HoldsAny("SafeArea") && !FitsItself(child);
            if (isNamed) Add(child, keepsMargins: false);
            // The search stops below a named node but goes on through its siblings, so no target
            // lies inside another named one.
            isFound |= isNamed || AddNamedBelow(child);
        }
        return isFound;
    }

    void Add(Node node, bool keepsMargins)
    {
        if (FitsItself(node) || ScreenOwners.Owns(node, Styling.Metrics)) return;
        // A design page fits the rectangle around it by itself; two hands on it would have it drawn again and again.
        if (node.Children.Any(child => child.Get<DesignFrame>() is not null)) return;
        var box = node.Box;
        var beside = Vector2.Abs(box.SizeDelta - PhoneShape.Reference);
        // A box of 1083 by 1917 with fixed anchors counts as a full design page and loses its
        // offsets; a stretched box never does, as its size delta holds margins and not a size.
        var isDesignFrame = (box.AnchorMin, box.AnchorMax) != (Vector2.Zero, Vector2.One)
            && beside is { X: <= FrameTolerance, Y: <= FrameTolerance };
        // The midpoint of the offsets is the position for a middle pivot: offsets (20, 40) and
        // (-20, -100) give (0, -30).
        targets.Add(keepsMargins && !isDesignFrame
            ? (box, (box.OffsetMin + box.OffsetMax) / 2, box.SizeDelta)
            : (box, Vector2.Zero, Vector2.Zero));
    }

    static bool FitsItself(Node node) =>
        node.Components.Any(component => component.ClassName.HoldsAny("SafeArea"));

    static bool HasChild(Node node, Func<string, bool> isNamed) => node.Children.Any(child => isNamed(child.Name));

    static bool IsDecoration(string name) => name.HoldsAny(Decoration);

    static bool LooksLikeContent(string name) => !IsDecoration(name)
        && (name.HoldsAny("Root", "Panel", "Screen", "SafeArea")
            || name.Equals("Content", StringComparison.OrdinalIgnoreCase));

    static bool IsPanel(string name) => !IsDecoration(name) && name.HoldsAny("Panel", "Screen")
        && !name.HoldsAny("Overlay", "Popup", "Modal", "Sheet");
}
