namespace LudoMivel.Game.Legacy;

/// <summary>
/// A field that grows and lightens under the pointer and in focus; shown in "Legacy.Withdraw.Effects".
/// </summary>
[Single]
public sealed class LudoMivelAAAWithdrawFieldFX : Component, IPointerEnter, IPointerLeave, ISelect, IDeselect
{
    public float focusScale = 1.012f, hoverScale = 1.006f, animateDuration = 0.14f;
    public float focusOutlineBoost = 0.28f, focusFillLift = 0.03f;

    Color baseFill, baseOutline;
    bool focused, hovered;
    float glow;
    Routine? colorRoutine;

    /// <summary>On every input field and drop-down of a panel.</summary>
    public static void EnsureOnFields(Node panel)
    {
        foreach (var control in panel.AllBelow<Control>(inactive: true))
            if (control is InputField or DropDown) control.Node.GetOrAdd<LudoMivelAAAWithdrawFieldFX>();
    }

    public void OnPointerEnter(PointerEvent pointer) => Become(focused, isHovered: true);

    public void OnPointerLeave(PointerEvent pointer) => Become(focused, isHovered: false);

    public void OnSelect() => Become(isFocused: true, hovered);

    public void OnDeselect() => Become(isFocused: false, hovered);

    /// <summary>Lighter by the lift, of which blue gets only a share.</summary>
    internal static Color Warmed(Color color, float lift, float blueShare, float dim = 0) => new(
        Math.Clamp(color.R + lift - dim, 0, 1), Math.Clamp(color.G + lift - dim, 0, 1),
        Math.Clamp(color.B + lift * blueShare - dim, 0, 1), color.A);

    protected override void OnEnable() =>
        (baseFill, baseOutline) = (Get<Picture>()?.Color ?? default, Get<Outline>()?.Color ?? default);

    /// <summary>Back to rest, or a lit colour would be taken for the field's own when it is next shown.</summary>
    protected override void OnDisable()
    {
        focused = hovered = false;
        Stop(colorRoutine);
        PressScale.Of(Box).Reset();
        Show(0);
    }

    void Become(bool isFocused, bool isHovered)
    {
        if (!IsActiveAndEnabled) return;
        (focused, hovered) = (isFocused, isHovered);
        var (scale, to) = focused ? (focusScale, 1) : hovered ? (hoverScale, 0.45f) : (1, 0f);
        var from = glow;
        PressScale.Of(Box).Play(this, new ScaleLeg(scale, animateDuration));
        Stop(colorRoutine);
        colorRoutine = Run(UIEase.Tween(this, animateDuration, share => Show(float.Lerp(from, to, share)), Ease.Out));
    }

    void Show(float share)
    {
        glow = share;
        Get<Picture>()?.Color = Warmed(baseFill, focusFillLift * share, blueShare: 0.5f);
        Get<Outline>()?.Color = baseOutline.WithAlpha(Math.Min(baseOutline.A + focusOutlineBoost * share, 1));
    }
}
