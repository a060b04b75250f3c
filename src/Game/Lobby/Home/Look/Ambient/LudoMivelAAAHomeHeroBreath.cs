/*
 * Swells the box by scale, or moves it when UseScaleOnly is off, measured from values taken on
 * wake so rounds do not accumulate. At wave 1 the default scale is 1.012 times the rest.
 */
namespace LudoMivel.Game;

/// <summary>Lets the hero swell, or rise, as if it breathed.</summary>
[Single]
public sealed class LudoMivelAAAHomeHeroBreath() : AmbientEffect(4.5f)
{
    Vector2 restPosition, restScale;

    public bool UseScaleOnly { get; set; } = true;

    public float ScaleAmplitude { get; set; } = 0.012f;

    public float Amplitude { get; set; } = 3;

    protected override void OnWake() => (restPosition, restScale) = (Box.Position, Box.Scale);

    protected override void Show()
    {
        if (UseScaleOnly) Box.Scale = restScale * (1 + ScaleAmplitude * Wave);
        else Box.Position = restPosition + new Vector2(0, Amplitude * Wave);
    }
}
