/*
 * Turns a screen point into the graphics under it by walking the node tree against the drawing
 * order. Search starts at the last canvas that Layers collects, and Topmost goes through a node's
 * children from last to first before the node's own graphic. A Way value carries down what the
 * canvas, fade groups and masks above allow. The static list of canvases is shared by all
 * searches, so they must not overlap.
 */
using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>Finds what a pointer points at.</summary>
public static class HitTest
{
    const float Flat = 1e-7f;
    static readonly List<Canvas> Shown = [];

    /// <summary>The topmost graphic at a point of the screen that takes hits.</summary>
    public static Graphic? At(Vector2 screenPoint) => Search(screenPoint, all: null);

    /// <summary>That one and all below it, from the top down.</summary>
    public static List<Graphic> AllAt(Vector2 screenPoint)
    {
        List<Graphic> all = [];
        Search(screenPoint, all);
        return all;
    }

    static Graphic? Search(Vector2 screenPoint, List<Graphic>? all)
    {
        // Each canvas collected here starts unmasked, while the fade groups above it are looked up
        // by TakesHitsAbove.
        Layers.Collect(Shown);
        Graphic? hit = null;
        for (var i = Shown.Count - 1; i >= 0 && hit is null; i--)
        {
            var layer = Shown[i];
            hit = Topmost(layer.Node, screenPoint, new Way(IsTested(layer), TakesHitsAbove(layer.Node), false, all));
        }
        Shown.Clear();
        return hit;
    }

    static Graphic? Topmost(Node node, Vector2 point, Way way)
    {
        // A group that ignores those above can open the way again, but only if it takes hits
        // itself.
        if (node.Get<FadeGroup>() is { Enabled: true } group)
            way.Open = group.TakesHits && (way.Open || group.IgnoresAbove);
        var graphic = node.Get<Graphic>();
        // A mask limits the children only; the node's own graphic is judged by the masks above it.
        var below = way with { Masked = way.Masked || (Masks(node, graphic) && !node.Box.Holds(point)) };
        for (var i = node.ChildList.Count - 1; i >= 0; i--)
            if (Enter(node.ChildList[i], point, below) is { } hit) return hit;
        var reachable = way.Tested && way.Open && graphic is { Enabled: true, TakesHits: true }
            && !(way.Masked && graphic.IsMasked);
        if (!reachable || !IsOn(graphic!, point)) return null;
        way.All?.Add(graphic!);
        // Null in list mode keeps the loops running, so that the graphics further down are added
        // too.
        return way.All is null ? graphic : null;
    }

    static bool IsOn(Graphic graphic, Vector2 point)
    {
        // Place leads from the object's space to the screen, so its inverse brings the point back
        // for IsHit. An object squeezed to nearly no area has no usable inverse and is never hit.
        var place = graphic.Box.Place;
        var isEdgeOn = MathF.Abs(place.GetDeterminant()) < Flat;
        return !isEdgeOn && Matrix3x2.Invert(place, out var back) && graphic.IsHit(Vector2.Transform(point, back));
    }

    static Graphic? Enter(Node node, Vector2 point, Way way)
    {
        if (!node.Active) return null;
        if (node.Get<Canvas>() is not { } canvas) return Topmost(node, point, way);
        // Skipped with all its children, a canvas with its own order is not searched as part of
        // its parent.
        if (canvas.HasOwnOrder || !canvas.Enabled) return null;
        return Topmost(node, point, way with { Tested = IsTested(canvas) });
    }

    static bool IsTested(Canvas canvas) => canvas.Get<HitTester>() is { Enabled: true };

    static bool Masks(Node node, Graphic? graphic) =>
        node.Get<ClipRect>() is { Enabled: true }
        || (graphic is { Enabled: true } && node.Get<ClipShape>() is { Enabled: true });

    static bool TakesHitsAbove(Node node)
    {
        // The nearest enabled group decides first: one that takes hits and ignores those above
        // ends the climb, whatever a higher one says.
        for (var n = node.Parent; n is not null; n = n.Parent)
        {
            if (n.Get<FadeGroup>() is not { Enabled: true } group) continue;
            if (!group.TakesHits) return false;
            if (group.IgnoresAbove) return true;
        }
        return true;
    }

    /// <summary>How the objects above let a pointer through. With a list, no hit ends the search.</summary>
    record struct Way(bool Tested, bool Open, bool Masked, List<Graphic>? All);
}
