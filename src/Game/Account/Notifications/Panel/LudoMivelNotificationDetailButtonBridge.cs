namespace LudoMivel.Game;

/// <summary>Binds the detail view's buttons on a panel without a centre. Not built yet.</summary>
public sealed class LudoMivelNotificationDetailButtonBridge : Component;
