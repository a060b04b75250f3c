namespace LudoMivel.Game;

/// <summary>Lets the alpha of a graphic breathe.</summary>
public sealed class LudoMivelAAAPulseGraphic : Component
{
    Color baseColor;

    [MayBeEmpty]
    public Graphic? Graphic { get; set; }

    public float MinAlpha { get; set; } = 0.35f;
    public float MaxAlpha { get; set; } = 0.95f;

    /// <summary>Radians a second.</summary>
    public float Speed { get; set; } = 2.2f;

    protected override void OnWake()
    {
        Graphic ??= Get<Graphic>();
        baseColor = Graphic?.Color ?? Color.White;
    }

    protected override void OnUpdate()
    {
        if (Graphic == null || !Node.IsSeen) return;
        var breath = (float)(Math.Sin(App.Clock.UnscaledTime * Speed) + 1) / 2;
        Graphic.Color = baseColor.WithAlpha(Math.Clamp(float.Lerp(MinAlpha, MaxAlpha, breath) * baseColor.A, 0, 1));
    }
}
