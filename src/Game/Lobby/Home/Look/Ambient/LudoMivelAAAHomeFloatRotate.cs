/*
 * Turns and moves the target from a rest position taken once on wake, so offsets never add up.
 * With the defaults, wave 1 gives a turn of 10 and a y lowered by 8.
 */
namespace LudoMivel.Game;

/// <summary>Lets a tilted decoration bob.</summary>
[Single]
public sealed class LudoMivelAAAHomeFloatRotate() : AmbientEffect(4.2f)
{
    Vector2 rest;

    [MayBeEmpty] public Box? Target { get; set; }

    public float BaseRotation { get; set; } = 12;

    public float RotationDelta { get; set; } = 2;

    public float FloatAmplitude { get; set; } = 8;

    protected override void OnWake() => rest = (Target ??= Box).Position;

    protected override void Show() =>
        (Target!.Turn, Target.Position) =
            (BaseRotation - RotationDelta * Wave, rest - new Vector2(0, Wave * FloatAmplitude));
}
