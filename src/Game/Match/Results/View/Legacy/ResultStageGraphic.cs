/*
 * Draws one of seven decorations into a mesh, chosen by Shows and sized by the node's box. Fill
 * hands the area to the method for that finish, which places its shapes mostly by fractions of the
 * area and builds them from the shared helpers Glow, Arc, Star and Upright. Within a mesh, later
 * shapes lie over earlier ones, so the order of the calls matters. Only the halo moves, by redraws
 * that OnUpdate asks for. Backdrop and sheen have colours of their own, and the medal goes by
 * Emphasis instead of Accent.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The drawn parts of the stage on which a result stands, in the colour of the result.</summary>
public sealed class ResultStageGraphic : MeshGraphic
{
    public enum Finish { Backdrop, Halo, Plinth, RewardTrim, HeaderRule, Medal, Sheen }

    const int Ticks = 40;
    /// <summary>
    /// In seconds: the halo is redrawn at most thirty times a second, however fast the frames come.
    /// </summary>
    const double PulsePause = 1 / 30.0;

    static readonly Color
        floor = Color.Hex("#050C18"), plinth = Color.Hex("#1F3046"), plate = Color.Hex("#0D1A2E"),
        shade = Color.Hex("#050C19"), goldRim = Color.Hex("#FFE29A"), goldFace = Color.Hex("#F1C159"),
        blueRim = Color.Hex("#506C8E"), blueFace = Color.Hex("#1D2F45");

    double nextPulse;

    public ResultStageGraphic() => TakesHits = false;

    public Finish Shows { get; set => Set(ref field, value); }

    public Color Accent { get; set => Set(ref field, value); } = Color.Hex("#FFD77E");

    /// <summary>The medal of the first place.</summary>
    public bool Emphasis { get; set => Set(ref field, value); }

    protected override void OnUpdate()
    {
        if (Shows != Finish.Halo || App.Clock.UnscaledTime < nextPulse) return;
        // Counted from now and not from the time that was due, so a long frame is not followed by
        // a burst of redraws. Unscaled time keeps the halo moving while game time stands still.
        nextPulse = App.Clock.UnscaledTime + PulsePause;
        Redraw();
    }

    protected override void Fill(Mesh mesh)
    {
        var area = Box.Rect;
        // A box without width or height leaves the mesh empty.
        if (area.Width <= 0 || area.Height <= 0) return;
        switch (Shows)
        {
            case Finish.Backdrop: FillBackdrop(mesh, area); break;
            case Finish.Halo: FillHalo(mesh, area); break;
            case Finish.Plinth: FillPlinth(mesh, area); break;
            case Finish.RewardTrim: FillTrim(mesh, area); break;
            case Finish.HeaderRule: FillRule(mesh, area); break;
            case Finish.Medal: FillMedal(mesh, area); break;
            case Finish.Sheen: FillSheen(mesh, area); break;
        }
    }

    static void FillBackdrop(Mesh mesh, Rect area)
    {
        var (top, bottom) = (new Color(0.021f, 0.057f, 0.119f, 0.78f), new Color(0.012f, 0.025f, 0.059f, 0.96f));
        Upright(mesh, area, bottom, top);
        Glow(mesh, At(area, 0.5f, 0.88f), area.Size * new Vector2(0.85f, 0.44f), new(0.06f, 0.23f, 0.49f, 0.31f));
        Glow(mesh, At(area, 0.5f, 0.3f), area.Size * new Vector2(0.8f, 0.3f), new(0.035f, 0.09f, 0.19f, 0.2f));
        // Scales the side lines with the width: at 1080 they stand 36 in from the edges and are 1
        // thick, at 540 they stand 18 in and are 0.5 thick.
        var unit = area.Width / 1080;
        foreach (var x in (ReadOnlySpan<float>)[area.X + 36 * unit, area.Max.X - 36 * unit])
            mesh.Line(new(x, area.Max.Y - 40 * unit), new(x, area.Y + 40 * unit), unit, new(0.27f, 0.4f, 0.58f, 0.1f));
    }

    void FillHalo(Mesh mesh, Rect area)
    {
        // The radius follows the shorter side. In a box of 200 by 300 it is 92, and the long ticks
        // end at 1.16 * 92, about 106.7 from the centre, so they reach slightly past the sides.
        var (center, radius) = (area.Center, 0.46f * Math.Min(area.Width, area.Height));
        Glow(mesh, center, new Vector2(1.35f, 1.25f) * radius, new(0.08f, 0.21f, 0.39f, 0.2f));
        Glow(mesh, center, new Vector2(0.88f * radius), Accent.WithAlpha(0.035f));
        // The ring breathes between 0.982 and 1.018 of the radius, once in about seven seconds
        // (tau / 0.9).
        Ring(1 + 0.018f * MathF.Sin(0.9f * (float)App.Clock.UnscaledTime), 1.2f, 0.17f, 0, 360);
        Ring(0.87f, 1, 0.07f, 0, 360);
        // This arc and the next are 180 degrees apart, so they face each other across the halo.
        Ring(1.06f, 2.3f, 0.45f, 13, 70);
        Ring(1.06f, 2.3f, 0.45f, 193, 250);
        for (var i = 0; i < Ticks; i++)
        {
            // Forty ticks stand 9 degrees apart; every fifth is long, which gives eight long ones,
            // 45 degrees apart.
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Ticks);
            var (way, isLong) = (new Vector2(cos, sin) * radius, i % 5 == 0);
            var end = center + (isLong ? 1.16f : 1.135f) * way;
            mesh.Line(center + 1.12f * way, end, 1, Accent.WithAlpha(isLong ? 0.32f : 0.1f));
        }
        Star(mesh, center + new Vector2(-0.98f, 0.46f) * radius, 7, Accent.WithAlpha(0.75f));
        Star(mesh, center + new Vector2(0.94f, -0.35f) * radius, 5, Accent.WithAlpha(0.65f));
        Star(mesh, center + new Vector2(0.65f, 0.91f) * radius, 3, Accent.WithAlpha(0.55f));

        void Ring(float size, float width, float alpha, float from, float to) =>
            Arc(mesh, center, new Vector2(size * radius), from, to, width, Accent.WithAlpha(alpha));
    }

    void FillPlinth(Mesh mesh, Rect area)
    {
        Glow(mesh, At(area, 0.5f, 0.45f), area.Size * new Vector2(0.49f, 0.48f), Color.Black.WithAlpha(0.4f));
        mesh.Disc(At(area, 0.5f, 0.38f), area.Size * new Vector2(0.405f, 0.22f), floor);
        mesh.Disc(area.Center, area.Size * new Vector2(0.42f, 0.22f), plinth);
        mesh.Disc(At(area, 0.5f, 0.535f), area.Size * new Vector2(0.4f, 0.17f), plate);
        // Y grows upwards here, so 180 to 360 degrees is the lower, near edge. It gets the thick
        // bright line, and the far edge a thin faint one.
        Arc(mesh, area.Center, area.Size * new Vector2(0.42f, 0.22f), 180, 360, 2.5f, Accent.WithAlpha(0.75f));
        Arc(mesh, area.Center, area.Size * new Vector2(0.42f, 0.22f), 0, 180, 1, Accent.WithAlpha(0.24f));
        Glow(mesh, area.Center, area.Size * new Vector2(0.3f, 0.24f), Accent.WithAlpha(0.1f));
    }

    void FillTrim(Mesh mesh, Rect area)
    {
        // Only the side margin follows the width (22 at a width of 400). The other distances are
        // fixed, so the short strokes stay 19 long at any size.
        var (top, rim) = (area.Max.Y, 0.055f * area.Width);
        mesh.Line(new(area.X + rim, top - 2), new(area.Max.X - rim, top - 2), 2, Accent.WithAlpha(0.66f));
        foreach (var x in (ReadOnlySpan<float>)[area.X + 28, area.Max.X - 28])
            mesh.Line(new(x, top - 44), new(x, top - 25), 2, Accent.WithAlpha(0.68f));
    }

    void FillRule(Mesh mesh, Rect area)
    {
        // The two entries mirror each other. At a width of 500 the left line runs from 0 to 90
        // with its star at 100, the right one from 500 to 410 with its star at 400.
        foreach (var (edge, inner, star) in (ReadOnlySpan<(float, float, float)>)[(0, 0.18f, 0.2f), (1, 0.82f, 0.8f)])
        {
            mesh.Line(At(area, edge, 0.5f), At(area, inner, 0.5f), 1, Accent.WithAlpha(0.35f));
            Star(mesh, At(area, star, 0.5f), 3, Accent.WithAlpha(0.8f));
        }
    }

    void FillMedal(Mesh mesh, Rect area)
    {
        // From back to front: a shadow 3 lower, the rim, then the face. The face is smaller by
        // 0.05 each way, which leaves the rim showing around it.
        Hexagon(area.Center - new Vector2(0, 3), 0.48f, 0.42f, shade);
        Hexagon(area.Center, 0.48f, 0.42f, Emphasis ? goldRim : blueRim);
        Hexagon(area.Center, 0.43f, 0.37f, Emphasis ? goldFace : blueFace);

        void Hexagon(Vector2 center, float width, float height, Color color)
        {
            var first = mesh.Add(center, color);
            // Seven points for six corners: the last, at 390 degrees, repeats the one at 30 and
            // closes the fan. Join counts on Add giving consecutive indices, and starts at i = 1,
            // when two corners exist. The offset of 30 degrees puts a corner at the top and one at
            // the bottom.
            for (var i = 0; i <= 6; i++)
            {
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(30 + 60 * i));
                mesh.Add(center + area.Size * new Vector2(width * cos, height * sin), color);
                if (i > 0) mesh.Join(first, first + i, first + i + 1);
            }
        }
    }

    static void FillSheen(Mesh mesh, Rect area)
    {
        // Covers the top 47 percent: at a height of 100 the white begins at 53 with alpha 0 and
        // rises to 0.13 at the top.
        var upper = new Rect(area.X, area.Max.Y - 0.47f * area.Height, area.Width, 0.47f * area.Height);
        Upright(mesh, upper, Color.White.WithAlpha(0), Color.White.WithAlpha(0.13f));
        var top = area.Max.Y - 3;
        mesh.Line(new(area.X + 24, top), new(area.Max.X - 24, top), 1, Color.White.WithAlpha(0.4f));
    }

    /// <summary>
    /// Corners run from bottom left over top left and top right to bottom right; the colours must
    /// keep that order for the gradient to stand upright.
    /// </summary>
    static void Upright(Mesh mesh, Rect area, Color bottom, Color top) =>
        mesh.Quad(area.Min, new(area.X, area.Max.Y), area.Max, new(area.Max.X, area.Y), bottom, top, top, bottom);

    /// <summary>
    /// Fades to the same colour at alpha 0, so the hue holds out to the edge.
    /// </summary>
    static void Glow(Mesh mesh, Vector2 center, Vector2 radii, Color color) =>
        mesh.Disc(center, radii, color, color.WithAlpha(0), steps: 64);

    static void Arc(Mesh mesh, Vector2 center, Vector2 radii, float from, float to, float width, Color color)
    {
        const float Step = 5;
        // Steps of 5 degrees, the last cut off at the end angle: from 13 to 70 the twelfth line
        // runs from 68 to 70. Nothing is drawn if the end is not beyond the start.
        for (var angle = from; angle < to; angle += Step)
            mesh.Line(On(angle), On(Math.Min(angle + Step, to)), width, color);

        Vector2 On(float angle)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
            return center + radii * new Vector2(cos, sin);
        }
    }

    /// <summary>
    /// A narrow diamond whose size is half its height: 7 gives 14 high and 5.32 wide.
    /// </summary>
    static void Star(Mesh mesh, Vector2 center, float size, Color color)
    {
        var (up, side) = (new Vector2(0, size), new Vector2(0.38f * size, 0));
        mesh.Quad(center + up, center + side, center - up, center - side, color);
    }

    /// <summary>
    /// Fractions count from the lower left corner and are not clamped.
    /// </summary>
    static Vector2 At(Rect area, float x, float y) => area.Min + area.Size * new Vector2(x, y);
}
