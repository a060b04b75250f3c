/*
 * Draws one of two things, as LoadingTrack says: a gradient painted once into a small texture and
 * stretched over the box, or a mesh of a rail with a golden segment. Time does not advance here:
 * the segment's place follows from AnimationSeconds, which has to be set from outside. Fill turns
 * the shares from Segment into pills, adding the rail first so that the segment lies over it.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The splash's backdrop, or its loading track with the segment that slides to and fro.</summary>
public sealed class SplashPrototypeGraphic : MeshGraphic
{
    /// <summary>
    /// An odd number of columns puts one exactly in the middle, where aside is 0.
    /// </summary>
    const int Columns = 45, Rows = 89, CornerPoints = 9;
    const float Period = 2.5f;

    static readonly Color
        Night = Color.Hex("#07182E"), Pool = Color.Hex("#1E4D86"), Middle = Color.Hex("#153964"),
        Glow = Color.Hex("#3977C1"), Rail = Color.Hex("#52749644"), Tail = Color.Hex("#D3AA50"),
        Head = Color.Hex("#FFE8A4");

    /// <summary>A few pixels, stretched: as many triangles would hold up the app's first picture.</summary>
    static readonly Texture Backdrop =
        Texture.Paint(Columns, Rows, (column, row) => Light(column / (Columns - 1f) - 0.5f, row / (Rows - 1f)));

    public bool LoadingTrack { get; set => Set(ref field, value); }
    public float AnimationSeconds { get; set => Set(ref field, value); } = 1.25f;
    public bool ReducedMotion { get; set => Set(ref field, value); }

    /// <summary>What shows of the segment, in shares of the track.</summary>
    public (float Left, float Right) Segment
    {
        get
        {
            if (ReducedMotion) return (0, 0.65f);
            const float length = 0.42f;
            // At 0 s left is -0.462 and the right end -0.042, so both clamp to 0 and nothing
            // shows; at 1.25 s the segment covers 0.63 to 1.
            var left = length * (-1.1f + 2.6f * (1 - MathF.Cos(MathF.Tau * AnimationSeconds / Period)) / 2);
            return (Math.Clamp(left, 0, 1), Math.Clamp(left + length, 0, 1));
        }
    }

    protected override Rect Reach => LoadingTrack ? base.Reach : Box.Rect;

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        if (LoadingTrack) base.Draw(canvas, ink);
        else Backdrop.Draw(canvas, SKRect.Create(Box.Width, Box.Height), ink.Of(Color.White));
    }

    protected override void Fill(Mesh mesh)
    {
        // An empty box gets no mesh, which also keeps Pill from dividing by a zero width.
        if (Box.Rect is not { Width: > 0, Height: > 0 } rect) return;
        Pill(mesh, rect, Rail, Rail);
        if (Segment is var (left, right) && right > left)
            Pill(mesh, new(rect.X + left * rect.Width, rect.Y, (right - left) * rect.Width, rect.Height), Tail, Head);
    }

    /// <summary>
    /// Each blend works on the result of the one before, so their order matters.
    /// </summary>
    static Color Light(float aside, float up) => Night
        .Blend(Pool, 1 - float.Hypot((1 - up) / 0.53f, aside / 0.75f))
        .Blend(Middle, 0.4f * (1 - float.Hypot((up - 0.57f) / 0.49f, aside / 0.7f)))
        .Blend(Glow, 0.08f * MathF.Exp(-24 * (up - 0.65f) * (up - 0.65f) - 12 * aside * aside));

    static void Pill(Mesh mesh, Rect rect, Color left, Color right)
    {
        const int points = 4 * CornerPoints;
        var radius = Math.Min(rect.Width, rect.Height) / 2;
        // The distance from the middle to the corner centres: a box of 100 by 10 has radius 5 and
        // reach (45, 0).
        var reach = rect.Size / 2 - new Vector2(radius);
        var centre = mesh.Add(rect.Center, left.Blend(right, 0.5f));
        for (var i = 0; i < points; i++)
        {
            var (corner, step) = Math.DivRem(i, CornerPoints);
            // Each corner sweeps a quarter turn: i = 13 is corner 1, step 4, so 135 degrees.
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 * (corner + step / (CornerPoints - 1f)));
            var side = new Vector2(corner is 0 or 3 ? 1 : -1, corner < 2 ? 1 : -1);
            var point = rect.Center + side * reach + radius * new Vector2(cos, sin);
            mesh.Add(point, left.Blend(right, (point.X - rect.X) / rect.Width));
            // Relies on the rim points directly following the centre in the mesh; the remainder
            // joins the last one to the first.
            mesh.Join(centre, centre + 1 + i, centre + 1 + (i + 1) % points);
        }
    }
}
