using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>Sums along the track of a slider or scrollbar.</summary>
static class TrackDirections
{
    public static Axis Axis(this TrackDirection direction) =>
        direction is TrackDirection.LeftToRight or TrackDirection.RightToLeft
            ? Engine.Axis.Horizontal
            : Engine.Axis.Vertical;

    /// <summary>Stretches a rectangle over a part of its parent, from one share of the way to another.</summary>
    public static void Span(this TrackDirection direction, Box box, float from, float to)
    {
        if (direction is TrackDirection.RightToLeft or TrackDirection.TopToBottom) (from, to) = (1 - to, 1 - from);
        var (min, max) = (box.AnchorMin, box.AnchorMax);
        var axis = (int)direction.Axis();
        (min[axis], max[axis]) = (from, to);
        (box.AnchorMin, box.AnchorMax) = (min, max);
    }

    /// <summary>
    /// How far along a rectangle a point of the screen lies, 0 to 1 within it, less a length kept free.
    /// </summary>
    public static float ShareAt(this TrackDirection direction, Box track, Vector2 screenPoint, float free = 0)
    {
        var axis = (int)direction.Axis();
        var rect = track.Rect;
        var room = rect.Size[axis] - free;
        if (room <= 0) return 0;
        var share = (track.FromScreen(screenPoint)[axis] - rect.Min[axis] - free / 2) / room;
        return direction is TrackDirection.RightToLeft or TrackDirection.TopToBottom ? 1 - share : share;
    }
}
