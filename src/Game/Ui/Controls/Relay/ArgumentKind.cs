namespace LudoMivel.Game;

/// <summary>The type of a relayed call's argument.</summary>
public enum ArgumentKind { String, Integer, Float, Boolean }
