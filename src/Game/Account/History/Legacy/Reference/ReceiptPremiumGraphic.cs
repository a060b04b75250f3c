/*
 * Makes the mesh of a rounded card with a gradient, a thin rim, a soft shadow if wanted and, for a
 * badge, a symbol made of strokes. Fill adds these from back to front, because what comes later
 * covers what came before. Shadow, rim and face come from the same Card method with other sizes
 * and colours. An empty box yields no mesh.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A raised card of the older receipt; as a badge it carries a symbol in the graphic's own colour.</summary>
public sealed class ReceiptPremiumGraphic : MeshGraphic
{
    const int Points = 36;
    const float Border = 1.5f;

    public enum Sign { Check, Clock, Cross, Arrow, Info }

    public Color Top { get; set => Set(ref field, value); } = Color.Hex("#1C3352");

    public Color Bottom { get; set => Set(ref field, value); } = Color.Hex("#0D1E34");

    public Color Rim { get; set => Set(ref field, value); } = Color.Hex("#5C7EA8").WithAlpha(100 / 255f);

    public float Radius { get; set => Set(ref field, value); } = 32;

    public float Shadow { get; set => Set(ref field, value); }

    public bool Badge { get; set => Set(ref field, value); }

    public Sign Symbol { get; set => Set(ref field, value); }

    protected override void Fill(Mesh mesh)
    {
        if (Box.Width <= 0 || Box.Height <= 0) return;
        // A shadow of 0.8 gives each of the three layers an alpha of 0.036. They run from the
        // largest, grown by 6 and lowered by 9, to the smallest, by 2 and 3, so the shade thickens
        // towards the card.
        var shade = Color.Black.WithAlpha(Shadow * 0.045f);
        for (var layer = 3; Shadow > 0 && layer > 0; layer--) Card(mesh, 2 * layer, 3 * layer, shade, shade);
        Card(mesh, 0, 0, Rim, Rim);
        // Smaller than the rim's card by Border on each side, which leaves the rim visible as a
        // line.
        Card(mesh, -Border, 0, Top, Bottom);
        if (!Badge) return;
        // One unit of a stroke is a quarter of the shorter side: on a badge of 100 by 100 it is
        // 25, halfway from the centre to the edge.
        var (centre, scale) = (Box.Rect.Center, Math.Min(Box.Width, Box.Height) / 4);
        foreach (var (x, y, toX, toY) in Strokes(Symbol))
            mesh.Line(centre + new Vector2(x, y) * scale, centre + new Vector2(toX, toY) * scale,
                Symbol is Sign.Check or Sign.Cross ? 6 : 5, Color);
    }

    /// <summary>
    /// Lines from one point to another, in units around the centre with y upwards. The dot of Info
    /// is a very short line. Arrow is the default case: 28 chords of 10 degrees, from -60 to 220,
    /// and one more stroke at the open end.
    /// </summary>
    static (float, float, float, float)[] Strokes(Sign sign) => sign switch
    {
        Sign.Check => [(-0.65f, 0, -0.15f, -0.45f), (-0.15f, -0.45f, 0.75f, 0.55f)],
        Sign.Clock => [(0, 0.65f, 0, 0), (0, 0, 0.48f, 0)],
        Sign.Cross => [(-0.5f, -0.5f, 0.5f, 0.5f), (-0.5f, 0.5f, 0.5f, -0.5f)],
        Sign.Info => [(0, -0.55f, 0, 0.2f), (-0.08f, 0.6f, 0.08f, 0.6f)],
        _ =>
        [
            .. from step in Enumerable.Range(0, 28)
               let start = 0.75f * Towards(10 * step - 60)
               let end = 0.75f * Towards(10 * step - 50)
               select (start.X, start.Y, end.X, end.Y),
            (0.37f, 0.65f, 0.8f, 0.7f),
        ],
    };

    static Vector2 Towards(float degrees) => new(float.CosPi(degrees / 180), float.SinPi(degrees / 180));

    /// <summary>The rectangle, grown on every side and moved down, with round corners.</summary>
    void Card(Mesh mesh, float spread, float drop, Color top, Color bottom)
    {
        // A negative spread shrinks the card, and one that shrinks to nothing is left out.
        var (centre, half) = (Box.Rect.Center - new Vector2(0, drop), Box.Size / 2 + new Vector2(spread));
        if (half.X <= 0 || half.Y <= 0) return;
        // Cut to half the shorter side: a radius of 100 on a card of 80 by 40 becomes 20.
        var radius = Math.Clamp(Radius + spread, 0, Math.Min(half.X, half.Y));
        // The outline's points have to follow this one directly, since the triangles find them by
        // counting on from its index.
        var middle = mesh.Add(centre, bottom.Blend(top, 0.5f));
        for (var i = 0; i < Points; i++)
        {
            // Nine points to a corner, anticlockwise from the bottom right, so Points has to be
            // four times nine. Point 12 is in corner 1, the top right one, at 3 * 11.25 = 33.75
            // degrees.
            var corner = i / 9;
            var side = new Vector2(corner < 2 ? 1 : -1, corner is 1 or 2 ? 1 : -1);
            var point = side * (half - new Vector2(radius)) + radius * Towards(90 * corner - 90 + i % 9 * 11.25f);
            // The height sets the colour: the share is 0 at the lower edge, 0.5 in the middle and
            // 1 at the upper edge.
            mesh.Add(centre + point, bottom.Blend(top, 0.5f + point.Y / half.Y / 2));
        }
        // The remainder joins point 35 to point 0 and so closes the outline.
        for (var i = 0; i < Points; i++) mesh.Join(middle, middle + 1 + i, middle + 1 + (i + 1) % Points);
    }
}
