namespace LudoMivel.Game;

/// <summary>Keeps a hero's art alive: it bobs, tilts, spins and answers the pointer.</summary>
public abstract class HeroBoardMotion : PointerAware
{
    public float IdleLift = 2.6f, IdleTilt = 1.35f, IdleSpeed = 1.15f, Smooth = 13;
    public float HoverLift = 7, HoverScale = 1.045f, PressedScale = 0.965f;
    public float RotationSpeed = 14, HoverRotationSpeed = 26, HoverLean = 1.6f, PressSink = 2;
    public bool RotateContinuously = true;

    Vector2 basePosition, baseScale;
    float baseTurn, spinAngle, hover, press;

    public void RefreshBase() =>
        (basePosition, baseScale, baseTurn) =
        (Box.Position, Box.Scale == Vector2.Zero ? Vector2.One : Box.Scale, Box.Turn);

    protected override void OnEnable()
    {
        RefreshBase();
        foreach (var graphic in Node.EachBelow<Graphic>(inactive: true)) graphic.TakesHits = graphic.Node == Node;
        hover = press = spinAngle = 0;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        (Box.Position, Box.Scale, Box.Turn) = (basePosition, baseScale, baseTurn);
    }

    protected override void OnUpdate()
    {
        if (!Node.IsSeen) return;
        var step = App.Clock.UnscaledStep;
        var wave = (float)Math.Sin(App.Clock.UnscaledTime * IdleSpeed);
        var follow = 1 - MathF.Exp(-Smooth * step);
        if (RotateContinuously)
            spinAngle = (spinAngle + step * float.Lerp(RotationSpeed, HoverRotationSpeed, hover)) % 360;

        var rise = wave * IdleLift + hover * HoverLift - PressSink * press;
        var size = float.Lerp(1, HoverScale, hover) * float.Lerp(1, PressedScale, press);
        var turn = baseTurn + wave * IdleTilt - HoverLean * hover + spinAngle;
        Box.Position = Vector2.Lerp(Box.Position, basePosition + new Vector2(0, rise), follow);
        Box.Scale = Vector2.Lerp(Box.Scale, baseScale * size, follow);
        Box.Turn = (Box.Turn + MathF.IEEERemainder(turn - Box.Turn, 360) * follow) % 360;

        hover = Math.Clamp(hover + (IsInside ? 7.5f : -7.5f) * step, 0, 1);
        press = Math.Clamp(press + (IsPressed ? 12 : -12) * step, 0, 1);
    }

    protected override void ShowState() { }
}
