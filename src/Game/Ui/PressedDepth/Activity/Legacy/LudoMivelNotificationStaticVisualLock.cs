namespace LudoMivel.Game.Legacy;

/// <summary>Holds the colour of a surface of the notification centre.</summary>
[Single, Order(34010)]
public sealed class LudoMivelNotificationStaticVisualLock : StaticVisualLock
{
    internal static readonly DepthLook Untinted = new(Color.White, Color.White, Color.Black, drop: 2);

    public LudoMivelNotificationStaticVisualLock() : base(Untinted) => LockOutline = LockShadow = false;
}
