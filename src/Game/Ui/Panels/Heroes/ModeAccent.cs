namespace LudoMivel.Game;

public enum ModeAccent { Duel, Arena, Cup, Combat }
