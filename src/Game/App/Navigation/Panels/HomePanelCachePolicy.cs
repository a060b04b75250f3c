namespace LudoMivel.Game;

/// <summary>Only the last makes a difference: no panel is ever destroyed.</summary>
public enum HomePanelCachePolicy { DestroyOnClose, KeepAlive, PreloadAndKeepAlive }
