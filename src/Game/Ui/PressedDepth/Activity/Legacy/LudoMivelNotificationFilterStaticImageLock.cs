namespace LudoMivel.Game.Legacy;

/// <summary>Holds the colour of a picture on the notifications' filter sheet.</summary>
[Single, Order(34510), Needs(typeof(Picture))]
public sealed class LudoMivelNotificationFilterStaticImageLock : StaticVisualLock
{
    public LudoMivelNotificationFilterStaticImageLock() : base(LudoMivelNotificationStaticVisualLock.Untinted) =>
        LockOutline = LockShadow = false;
}
