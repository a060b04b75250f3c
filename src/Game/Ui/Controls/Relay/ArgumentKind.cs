namespace LudoMivel.Game;

public enum ArgumentKind { String, Integer, Float, Boolean }
