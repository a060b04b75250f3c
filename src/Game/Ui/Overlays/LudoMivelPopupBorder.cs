/*
 * Draws two thin rounded rings, one inside the other, as a mesh. Attach puts such a frame on a
 * pop-up, or finds the one already there by name, so it can be called again and again. Fill builds
 * both rings from quads between an outer and an inner outline, whose points come from Point.
 */
namespace LudoMivel.Game;

/// <summary>The thin double frame that pop-ups, sheets and drawers share.</summary>
public sealed class LudoMivelPopupBorder : MeshGraphic
{
    public const string ObjectName = "LudoMivelSharedPopupBorder";
    /// <summary>
    /// Nine points make eight steps of 11.25 degrees, which is a quarter circle.
    /// </summary>
    const int PointsPerCorner = 9, Points = 4 * PointsPerCorner;
    const float Gap = 6;

    public static readonly Color OuterColor = Color.Hex("#4B6C99F5"), InnerColor = Color.Hex("#7E9BC387");

    public float CornerRadius { get; set => Set(ref field, value); } = 30;

    /// <summary>Lays the frame over a pop-up's content, in place of its outline. Never a second one.</summary>
    public static void Attach(Box? target)
    {
        if (target?.Node is not { } popup) return;
        var border = (popup.MaybeChild(ObjectName) ?? popup.Item(ObjectName)).Loose();
        border.Box.Stretch().Scale = Vector2.One;
        border.GetOrAdd<LudoMivelPopupBorder>().TakesHits = false;
        // As the last child the frame is drawn over the content.
        border.MoveLast();
        foreach (var outline in popup.All<Outline>()) outline.Enabled = false;
    }

    protected override void Fill(Mesh mesh)
    {
        if (Box.Width <= 8 || Box.Height <= 8) return;
        Ring(mesh, Box.Rect, CornerRadius, 3, OuterColor);
        // The radius shrinks with the inset, 30 to 24, so both rings bend around the same centres.
        Ring(mesh, Inset(Box.Rect, Gap), Math.Max(0, CornerRadius - Gap), 1.5f, InnerColor);
    }

    static void Ring(Mesh mesh, Rect outer, float radius, float thickness, Color color)
    {
        // A radius above half the shorter side would make the corners overlap: a box 40 by 100
        // turns 30 into 20.
        radius = Math.Min(radius, Math.Min(outer.Width, outer.Height) / 2);
        var (inner, innerRadius) = (Inset(outer, thickness), Math.Max(0, radius - thickness));
        for (var at = 0; at < Points; at++)
        {
            // The last point joins the first and closes the ring. The quads between two corners
            // form the straight sides.
            var next = (at + 1) % Points;
            mesh.Quad(Point(at, outer, radius), Point(next, outer, radius),
                Point(next, inner, innerRadius), Point(at, inner, innerRadius), color);
        }
    }

    /// <summary>Against the clock, from where the lower right corner begins.</summary>
    static Vector2 Point(int index, Rect rect, float radius)
    {
        // Index 0 is corner 0 at -90 degrees, the bottom of the lower right arc. Index 9 is corner
        // 1, step 0, at 0 degrees, where the upper right arc begins.
        var (corner, step) = Math.DivRem(index, PointsPerCorner);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(step * 11.25f + corner * 90 - 90));
        var centres = Inset(rect, radius);
        return new Vector2(corner < 2 ? centres.Max.X : centres.X, corner is 1 or 2 ? centres.Max.Y : centres.Y)
            + radius * new Vector2(cos, sin);
    }

    static Rect Inset(Rect rect, float by) => new(rect.Min + new Vector2(by), rect.Size - new Vector2(2 * by));
}
