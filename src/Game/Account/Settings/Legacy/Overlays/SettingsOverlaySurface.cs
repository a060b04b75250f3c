namespace LudoMivel.Game.Legacy;

/// <summary>The raised face that <see cref="SettingsOverlayPresentation"/> lays under a card or a button.</summary>
public sealed class SettingsOverlaySurface : SettingsPageSurface;
