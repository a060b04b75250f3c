namespace LudoMivel.Game;

/// <summary>Whether the Elite panel lies in home or in its own scene, which is built whole.</summary>
public enum EliteVisualRuntimeMode { LegacyPanel, BakedScene }
