using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>What a still shows. Pictures of one sprite in one size and colour have equal keys.</summary>
/// <param name="Source">The graphic, or the sprite or class that it shares with others.</param>
/// <param name="Beyond">The eighths of a pixel of its <see cref="StillPlace"/>.</param>
readonly record struct StillKey(object Source, ItemLook Look, Vector2 Beyond)
{
    /// <param name="alpha">What is left for the drawing of the still: a fading picture needs only one.</param>
    public static StillKey Of(in DrawItem item, Vector2 beyond, out float alpha)
    {
        alpha = 1;
        var look = item.Look;
        if (item.Graphic!.SharedLook is { } shared)
            return new(item.Graphic.GetType(), look with { Stamp = shared }, beyond);
        if (item.Graphic is not Picture { SharedSprite: { } sprite } picture) return new(item.Graphic, look, beyond);
        if (look.Shadows != 0)
            return new(sprite, look with { Stamp = HashCode.Combine(picture.Manner, picture.Color) }, beyond);
        var color = look.Ink.Of(picture.Color);
        alpha = color.A;
        return new(sprite, look with { Stamp = picture.Manner, Ink = new(color.WithAlpha(1), InkKind.Flat) }, beyond);
    }

    public override int GetHashCode() =>
        HashCode.Combine(Source, Look.Stamp ^ Look.Shadows, Look.Box.Size.X * Look.Axes.X, Beyond.X, Beyond.Y,
            Look.Ink.Color.R + 2 * Look.Ink.Color.G + 4 * Look.Ink.Color.B + 8 * Look.Ink.Color.A);
}
