namespace LudoMivel.Engine;

public enum Axis { Horizontal, Vertical }
