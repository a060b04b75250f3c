namespace LudoMivel.Game.Legacy;

/// <summary>
/// Swells a button under the pointer and shrinks it under a press. <see cref="PrototypeButtonFace"/> replaced it; shown
/// in "Legacy.Legal.V3".
/// </summary>
[Single, Order(32320)]
public sealed class LudoMivelLegalResponsibleMotionV1 : PointerAware
{
    public float hoverScale = 1.01f, pressedScale = 0.985f, motionSpeed = 22;

    Vector2 baseScale;

    protected override void OnWake() => baseScale = Box.Scale;

    protected override void OnDisable()
    {
        base.OnDisable();
        Box.Scale = baseScale;
    }

    protected override void OnLateUpdate()
    {
        var wanted = baseScale
            * (Get<Button>() is { Interactable: false } ? 1 : IsPressed ? pressedScale : IsInside ? hoverScale : 1);
        var share = 1 - MathF.Exp(-Math.Max(motionSpeed, 1) * App.Clock.UnscaledStep);
        Box.Scale = Vector2.Distance(Box.Scale, wanted) < 1e-4f ? wanted : Vector2.Lerp(Box.Scale, wanted, share);
    }

    protected override void ShowState() { }
}
