namespace LudoMivel.Game;

/// <summary>A "live" marker that breathes: it grows and brightens, then shrinks and fades.</summary>
[Single]
public sealed class LivePulse : Component
{
    float elapsed;

    [MayBeEmpty]
    public Graphic? TargetGraphic { get => field.OrNull() ?? Get<Graphic>(); set; }

    /// <summary>Of one whole breath; without one the marker rests.</summary>
    public float Duration { get; set; } = 1.8f;

    public float MinScale { get; set; } = 0.82f;
    public float MaxScale { get; set; } = 1.18f;
    public float MinAlpha { get; set; } = 0.45f;
    public float MaxAlpha { get; set; } = 1;

    protected override void OnEnable() => elapsed = 0;

    protected override void OnUpdate()
    {
        if (Duration <= 0 || !Node.IsSeen) return;
        elapsed = (elapsed + App.Clock.UnscaledStep) % Duration;
        var swell = 1 - MathF.Abs(2 * elapsed / Duration - 1);
        Box.Scale = new Vector2(float.Lerp(MinScale, MaxScale, swell));
        if (TargetGraphic is { } graphic)
            graphic.Color = graphic.Color.WithAlpha(float.Lerp(MinAlpha, MaxAlpha, swell));
    }
}
