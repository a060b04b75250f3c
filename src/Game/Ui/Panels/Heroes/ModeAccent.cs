namespace LudoMivel.Game;

/// <summary>The colour family of a mode's hero.</summary>
public enum ModeAccent { Duel, Arena, Cup, Combat }
