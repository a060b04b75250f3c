/*
 * Offsets the box from its position on wake. RotationAmplitude counts twice: with the defaults the
 * turn runs from -2 at wave 0 to 2 at wave 1.
 */
namespace LudoMivel.Game;

/// <summary>Lets the hero's mascot bob and sway.</summary>
[Single]
public sealed class LudoMivelAAAHomeMascotFloatFx() : AmbientEffect(3.4f)
{
    Vector2 rest;

    public float FloatAmplitude { get; set; } = 7;

    public float RotationAmplitude { get; set; } = 2;

    public float BaseRotation { get; set; } = -2;

    protected override void OnWake() => rest = Box.Position;

    protected override void Show() =>
        (Box.Turn, Box.Position) =
            (BaseRotation + Wave * 2 * RotationAmplitude, rest - new Vector2(0, Wave * FloatAmplitude));
}
