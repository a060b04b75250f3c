namespace LudoMivel.Game.Legacy;

/// <summary>The icon of a <see cref="NotificationReferenceCard"/>; it has the history's drawings.</summary>
public sealed class NotificationLineIcon : HistoryLineIcon;
