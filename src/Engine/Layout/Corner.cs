namespace LudoMivel.Engine;

/// <summary>A corner of a rectangle.</summary>
public enum Corner { TopLeft, TopRight, BottomLeft, BottomRight }
