namespace LudoMivel.Game;

/// <summary>Whether Global Combat's panel is one of home's, or lives in its own scene.</summary>
public enum GlobalCombatVisualRuntimeMode { LegacyPanel, BakedScene }
