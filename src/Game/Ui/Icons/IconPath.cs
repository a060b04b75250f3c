using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The lines of an icon on its grid. Angles are degrees from the right, growing the way y does.</summary>
public sealed class IconPath
{
    readonly SKPathBuilder path = new();

    /// <summary>A line through points given as x, y, x, y, …</summary>
    public IconPath Line(params ReadOnlySpan<float> points)
    {
        path.MoveTo(points[0], points[1]);
        for (var i = 2; i < points.Length; i += 2) path.LineTo(points[i], points[i + 1]);
        return this;
    }

    /// <summary>The same, back to its first point.</summary>
    public IconPath Shape(params ReadOnlySpan<float> points)
    {
        Line(points);
        path.Close();
        return this;
    }

    public IconPath Circle(float x, float y, float radius) => Ellipse(x, y, radius, radius);

    /// <summary>A small disc, a little larger than the lines are wide.</summary>
    public IconPath Dot(float x, float y, float radius) => Circle(x, y, radius).Line(x - radius, y, x + radius, y);

    public IconPath Ellipse(float x, float y, float across, float along)
    {
        path.AddOval(new SKRect(x - across, y - along, x + across, y + along));
        return this;
    }

    public IconPath Arc(float x, float y, float radius, float from, float to) => Arc(x, y, radius, radius, from, to);

    public IconPath Arc(float x, float y, float across, float along, float from, float to)
    {
        path.AddArc(new SKRect(x - across, y - along, x + across, y + along), from, to - from);
        return this;
    }

    /// <summary>The outline of a rectangle with rounded corners.</summary>
    public IconPath Box(float x, float y, float width, float height, float radius = 0)
    {
        path.AddRoundRect(new SKRoundRect(SKRect.Create(x, y, width, height), radius));
        return this;
    }

    public static implicit operator SKPath(IconPath lines) => lines.path.Snapshot();
}
