namespace LudoMivel.Game;

/// <summary>Marks a panel that brings its own scrolls. Its look for pages without a prototype: Not built yet.</summary>
public sealed class NotificationReferenceTheme : Component;
