/*
 * Tints a submit button's fill and plays a sound on click, while the base class handles scale and
 * outline and calls Paint at each change.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// A submit button's feedback. <see cref="LudoMivelAAAPanelInteractiveFX"/> replaced it; shown in
/// "Legacy.Withdraw.Effects".
/// </summary>
[Single]
public sealed class LudoMivelAAAWithdrawSubmitButtonFX()
    : WithdrawButtonFeedback(hover: 1.025f, pressed: 0.96f, release: 0.14f, boost: 0.22f)
{
    public float hoverLift = 0.04f, pressDim = 0.05f;

    Color baseFillColor;

    Picture? Fill => Get<Button>() is { } button ? button.TargetGraphic as Picture : Get<Picture>();

    protected override void OnEnable()
    {
        baseFillColor = Fill?.Color ?? default;
        Get<Button>()?.Clicked.AddOnce(LudoMivelCinematicSfx.PlayTransition);
    }

    /// <summary>
    /// Hover and press add up: with the default values red and green change by 0.04 - 0.05 = -0.01.
    /// </summary>
    protected override void Paint(bool isHovered, bool isPressed) => Fill?.Color =
        LudoMivelAAAWithdrawFieldFX.Warmed(baseFillColor, isHovered ? hoverLift : 0, 0.45f, isPressed ? pressDim : 0);
}
