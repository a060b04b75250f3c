namespace LudoMivel.Game;

/// <summary>The crown in its rings over a champion, or the fireworks around the card.</summary>
public sealed class MivelCupWinnerGraphic : MeshGraphic
{
    const float BurstLife = 1.1f;
    const int Sparks = 26, RingSteps = 80;

    /// <summary>
    /// The next spark flies so many places further round. Speeds grow from spark to spark, and beside each other they
    /// would draw hooked arms; so a slow spark flies between two fast ones.
    /// </summary>
    const int Apart = 9;

    static readonly Color[] Palette =
    [
        Color.Bytes(255, 216, 117), Color.Bytes(105, 216, 255), Color.Bytes(255, 134, 179), Color.Bytes(172, 151, 255),
        Color.Bytes(131, 231, 177),
    ];

    static readonly (float Radius, float Width, float Alpha)[] Rings =
        [(82, 1, 0.15f), (101, 18, 0.03f), (121, 20, 0.015f)];

    public bool Celebration { get; set => Set(ref field, value); }

    /// <summary>Since the card was presented.</summary>
    public float Seconds { get; set => Set(ref field, value); } = 1.3f;

    protected override void Fill(Mesh mesh)
    {
        if (Celebration) Fireworks(mesh, Box.Rect);
        else Crown(mesh, Box.Rect);
    }

    static void Crown(Mesh mesh, Rect area)
    {
        var (unit, middle, gold) = (area.Width / 386, (area.Min.X + area.Max.X) / 2, Color.Bytes(255, 223, 133));
        for (var radius = 150; radius > 0; radius -= 5)
            mesh.Disc(new(middle, area.Min.Y + 14 * unit), new(radius * unit),
                Color.Bytes(217, 182, 90).WithAlpha(0.004f), 48);
        foreach (var (radius, width, alpha) in Rings)
            for (var step = 0; step < RingSteps; step++)
                mesh.Line(P(0, 111) + Around(step, RingSteps) * radius * unit,
                    P(0, 111) + Around(step + 1, RingSteps) * radius * unit, width * unit,
                    Color.Bytes(229, 194, 116).WithAlpha(alpha));
        Spike(P(-15, 34), P(-11, 48), P(-4, 48));
        Spike(P(0, 28), P(-8, 48), P(8, 48));
        Spike(P(15, 34), P(4, 48), P(11, 48));
        mesh.Quad(P(-11, 46), P(11, 46), P(11, 53), P(-11, 53), gold);

        Vector2 P(float x, float y) => new(middle + x * unit, area.Max.Y - y * unit);

        void Spike(Vector2 tip, Vector2 left, Vector2 right)
        {
            mesh.Join(mesh.Add(tip, gold), mesh.Add(left, gold), mesh.Add(right, gold));
            mesh.Disc(tip, new(2 * unit), gold, 16);
        }
    }

    void Fireworks(Mesh mesh, Rect area)
    {
        var unit = area.Width / 430;
        for (var burst = Math.Max((int)Seconds - 1, 0); burst <= Seconds; burst++)
        {
            var age = Seconds - burst;
            if (age > BurstLife) continue;
            var centre = new Vector2(area.Min.X + area.Width * (0.16f + 0.371f * burst % 0.68f),
                area.Max.Y - area.Height * (0.17f + 0.137f * burst % 0.25f) - 45 * unit * age * age);
            var color = Palette[burst % Palette.Length].WithAlpha(1 - age / BurstLife);
            for (var spark = 0; spark < Sparks; spark++)
            {
                var speed = (70 + (11.3f * burst + 17.7f * spark) % 110) * unit;
                mesh.Disc(centre + age * speed * Around(Apart * spark % Sparks, Sparks), new(1.7f * unit), color, 12);
            }
        }
    }

    static Vector2 Around(int step, int steps) =>
        new(MathF.Cos(MathF.Tau * step / steps), MathF.Sin(MathF.Tau * step / steps));
}
