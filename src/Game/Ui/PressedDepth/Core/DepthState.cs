namespace LudoMivel.Game;

public enum DepthState { Normal, Hover, Pressed, Selected }
