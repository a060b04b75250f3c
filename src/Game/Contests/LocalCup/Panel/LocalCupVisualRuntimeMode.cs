namespace LudoMivel.Game;

/// <summary>Whether the Local Cup's panel is one of home's, or lives in its own scene.</summary>
public enum LocalCupVisualRuntimeMode { LegacyPanel, BakedScene }
