namespace LudoMivel.Game;

/// <summary>Tints the shadow that a card has, and fully under the pointer.</summary>
[Single]
public sealed class LudoMivelAAANotificationShadowOnlyFx
    : Component, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease
{
    public static readonly Color NotificationShadow = Color.Hex("#E8961D");

    bool hovered, pressed;

    public void RefreshIdle() => Show(hovered, pressed);

    public void OnPointerEnter(PointerEvent pointer) => Show(true, pressed);

    public void OnPointerLeave(PointerEvent pointer) => Show(false, false);

    public void OnPointerPress(PointerEvent pointer) => Show(hovered, pressed || pointer.Button == PointerButton.Left);

    public void OnPointerRelease(PointerEvent pointer) => Show(hovered, false);

    protected override void OnEnable() => RefreshIdle();

    void Show(bool isHovered, bool isPressed)
    {
        (hovered, pressed) = (isHovered, isPressed);
        Node.GetExact<Shadow>()?.Color = NotificationShadow.WithAlpha(hovered || pressed ? 1 : 0.5f);
    }
}
