namespace LudoMivel.Game.Legacy;

/// <summary>Tints the shadow that a card has, and fully under the pointer.</summary>
[Single]
public sealed class LudoMivelAAANotificationShadowOnlyFx : PointerAware
{
    public static readonly Color NotificationShadow = Color.Hex("#E8961D");

    public void RefreshIdle() => ShowState();

    protected override void ShowState() =>
        Node.GetExact<Shadow>()?.Color = NotificationShadow.WithAlpha(IsInside || IsPressed ? 1 : 0.5f);
}
