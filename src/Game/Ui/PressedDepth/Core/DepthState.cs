namespace LudoMivel.Game;

/// <summary>The states that a raised control shows.</summary>
public enum DepthState { Normal, Hover, Pressed, Selected }
