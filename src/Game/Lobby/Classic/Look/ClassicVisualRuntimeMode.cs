namespace LudoMivel.Game;

/// <summary>Whether the Classic panel lies in home or in its own scene, which is built whole.</summary>
public enum ClassicVisualRuntimeMode { LegacyPanel, BakedScene }
