namespace LudoMivel.Game;

/// <summary>A wallet button that brightens under the pointer and gives way when it is pressed.</summary>
[Single]
public sealed class LudoMivelAAAWalletActionButtonFX : WalletButtonFeedback
{
    public static readonly Color WalletHoverOutlineGreen = new(0.086f, 0.725f, 0.404f, 0.42f);

    public float pressedScale = 0.97f, pressDuration = 0.07f, releaseDuration = 0.13f;
    public float hoverLift = 0.05f, pressDim = 0.04f, outlineHoverBoost = 0.18f;

    Picture? fill;
    Color baseFill, baseOutline;

    protected override void OnEnable()
    {
        fill = Get<Button>() is { } button ? button.TargetGraphic as Picture : Get<Picture>();
        (baseFill, baseOutline) = (fill?.Color ?? default, Get<Outline>()?.Color ?? default);
        base.OnEnable();
    }

    /// <summary>A tap that hides the page must not leave its hover colour to be taken for the button's own.</summary>
    protected override void OnDisable() => Show(isHovered: false, isPressed: false);

    protected override void Paint(bool isPressed) => Show(IsHovered, isPressed);

    protected override ScaleLeg? MotionAt(Moment moment) => moment switch
    {
        Moment.Enter => null,
        Moment.Press => new(pressedScale, pressDuration),
        _ => new(1, releaseDuration),
    };

    static float Unit(float share) => Math.Clamp(share, 0, 1);

    void Show(bool isHovered, bool isPressed)
    {
        if (fill == null) return;
        var (lift, dim) = (isHovered ? hoverLift : 0, isPressed ? pressDim : 0);
        fill.Color = new(Unit(baseFill.R + lift - dim), Unit(baseFill.G + lift - dim),
            Unit(baseFill.B + 0.45f * lift - dim), baseFill.A);
        var lit = Node.MaybeAbove("WalletV3Root") is null
            ? baseOutline
            : baseOutline.Blend(WalletHoverOutlineGreen, 0.65f);
        Get<Outline>()?.Color =
            isHovered || isPressed ? lit.WithAlpha(Unit(baseOutline.A + outlineHoverBoost)) : baseOutline;
    }
}
