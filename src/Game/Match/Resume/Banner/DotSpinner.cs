namespace LudoMivel.Game;

/// <summary>A ring of dots that turns while the player waits.</summary>
public sealed class DotSpinner : Component
{
    const int Dots = 8;
    const float Radius = 42, DotSize = 16, DegreesPerSecond = -115;

    public static DotSpinner Build(Node parent, string name, float up)
    {
        var ring = parent.Centred(name, 104, 104, up);
        for (var i = 0; i < Dots; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Dots);
            ring.Hung($"SpinnerDot_{i}", new Vector2(0.5f), new Vector2(cos, sin) * Radius, new Vector2(DotSize))
                .Tint(Color.White, corner: DotSize / 2);
        }
        var spinner = ring.Add<DotSpinner>();
        spinner.Paint(NoticeColors.GoldColor);
        return spinner;
    }

    public void Paint(Color tone)
    {
        for (var i = 0; i < Dots; i++)
            Node.Child(i).Get<Picture>()!.Color = tone.WithAlpha(0.28f + 0.72f * (i + 1) / Dots);
    }

    protected override void OnUpdate() => Box.Turn = (Box.Turn + DegreesPerSecond * App.Clock.UnscaledStep) % 360;
}
