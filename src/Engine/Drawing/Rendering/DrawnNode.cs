using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>One object as a target shows it. It reports to the changes whatever it finds different.</summary>
sealed class DrawnNode(Node node)
{
    /// <summary>What an object hands down; while it stays the same, untouched children need no look.</summary>
    readonly record struct Setting(Matrix3x2 Place, Rect Rect, float Alpha, Mask? Mask, int MaskVersion);

    List<DrawnNode>? children;
    Mask? rectMask, shapeMask;
    Setting setting;
    long seenAt;
    bool isHidden = true;

    public DrawItem Item;

    /// <summary>How long the item has been as it is, and its picture if one is kept.</summary>
    public StillUse Use;

    public Node Node { get; } = node;

    /// <summary>Around all that shows here and below.</summary>
    public SKRectI Bounds { get; private set; }

    /// <param name="isStale">What lies above has changed, so that it is looked at even if it was not touched.</param>
    public void Update(DrawTree tree, float alpha, Mask? mask, bool isStale, bool isLayer = false)
    {
        var (wasHidden, isTouched, childrenStale) = (isHidden, Node.TouchedAt >= seenAt, false);
        // A clear object is always looked at: a group below it may have begun or ceased to ignore it.
        if (isStale || isTouched || isHidden || setting.Alpha <= 0)
        {
            if (Look(tree, alpha, mask, isLayer) is not { } now)
            {
                Hide(tree.Changes);
                return;
            }
            (childrenStale, setting, isHidden) = (now != setting, now, false);
        }
        if (isTouched && (children is not null || Node.ChildCount > 0))
            childrenStale |= tree.Matcher.Match(children ??= [], Node.ChildList);
        Bounds = PixelGrid.Join(Item.Bounds, UpdateChildren(tree, childrenStale));
        seenAt = DrawTree.Next;
        if (wasHidden) tree.Changes.Add(Bounds);
    }

    public void Collect(SKRectI area, List<DrawnNode> into)
    {
        if (!Bounds.IntersectsWith(area)) return;
        if (Item.Bounds.IntersectsWith(area)) into.Add(this);
        if (children is null) return;
        foreach (var child in children) child.Collect(area, into);
    }

    SKRectI UpdateChildren(DrawTree tree, bool areStale)
    {
        SKRectI bounds = default;
        if (children is null) return bounds;
        foreach (var child in children)
        {
            if (areStale || child.Node.TouchedBelowAt >= seenAt)
                child.Update(tree, setting.Alpha, setting.Mask, areStale);
            bounds = PixelGrid.Join(bounds, child.Bounds);
        }
        return bounds;
    }

    /// <summary>Takes over the object's own values; null when nothing here or below can show.</summary>
    Setting? Look(DrawTree tree, float alpha, Mask? mask, bool isLayer)
    {
        if (!Node.Active) return null;
        var parts = new DrawnParts(Node);
        if (parts.Canvas is { } canvas && (!canvas.Enabled || (canvas.HasOwnOrder && !isLayer))) return null;
        if (parts.Group is { } group) alpha = group.IgnoresAbove ? group.Alpha : alpha * group.Alpha;
        if (alpha <= 0 && !FadeGroup.IsIgnoredBelow(Node)) return null;

        var (box, graphic) = (Node.Box, parts.Graphic);
        Show(tree, graphic is null || parts.ClipShape is { ShowsGraphic: false }
            ? default
            : DrawItem.Of(graphic, parts, alpha, graphic.IsMasked ? mask : null, tree.Grid));
        if (parts.ClipRect is { } clip) mask = (rectMask ??= new()).Lay(box, mask, clip.Softness, null, tree);
        if (parts.ClipShape is not null && graphic is not null)
            mask = (shapeMask ??= new()).Lay(box, mask, default, graphic.IsPlain ? null : graphic, tree);
        return new Setting(box.Place, box.Rect, alpha, mask, mask?.Version ?? 0);
    }

    void Show(DrawTree tree, in DrawItem item)
    {
        if (item.Graphic is null ? Item.Graphic is null : item == Item) return;
        tree.Changes.Add(isHidden ? default : Item.Bounds, item.Bounds);
        Use.Changed(tree.Age, keepsLook: item.Look == Item.Look);
        Item = item;
    }

    /// <summary>What lies below is kept as it was, and caught up with when it shows again.</summary>
    void Hide(Changes changes)
    {
        changes.Add(Bounds);
        (Bounds, isHidden) = (default, true);
    }
}
