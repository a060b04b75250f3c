namespace LudoMivel.Game;

/// <summary>A button that is only a golden text.</summary>
[Single]
public sealed class LudoMivelAAAWalletTextLinkFX : WalletButtonFeedback
{
    public static readonly Color Normal = new(1, 0.82f, 0), Hover = new(1, 0.94f, 0.45f), Pressed = new(1, 0.72f, 0);

    public float hoverScale = 1.04f, pressedScale = 0.98f;

    protected override void Paint(bool isPressed) =>
        Node.GetBelow<Label>(inactive: true)?.Color = isPressed ? Pressed : IsHovered ? Hover : Normal;

    protected override ScaleLeg? MotionAt(Moment moment) => moment switch
    {
        Moment.Leave => new(1, 0.12f),
        Moment.Press => new(pressedScale, 0.06f),
        _ => new(IsHovered ? hoverScale : 1, 0.1f),
    };
}
