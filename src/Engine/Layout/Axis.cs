namespace LudoMivel.Engine;

/// <summary>Across or down.</summary>
public enum Axis { Horizontal, Vertical }
