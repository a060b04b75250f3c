namespace LudoMivel.Game;

/// <summary>Lets a glow breathe: its alpha rises a little above its own and sinks back.</summary>
[Single]
public sealed class LudoMivelAAAHomeSoftGlow : Component
{
    const float Rise = 0.05f;

    Color baseColor;

    /// <summary>The glow; the graphic beside this one unless set.</summary>
    public Graphic? Graphic { get; set; }

    /// <summary>Seconds for one breath.</summary>
    public float Duration { get; set; } = 3.8f;

    protected override void OnWake()
    {
        Graphic ??= Get<Graphic>();
        if (Graphic is not null) baseColor = Graphic.Color;
    }

    protected override void OnUpdate()
    {
        if (!Node.IsSeen || Graphic.OrNull() is not { } glow) return;
        var phase = (Math.Sin(App.Clock.UnscaledTime / Duration * Math.Tau) + 1) / 2;
        glow.Color = baseColor.WithAlpha(baseColor.A + Rise * (float)phase);
    }
}
