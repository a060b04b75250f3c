namespace LudoMivel.Game;

/// <summary>Classic's sub-modes: two seats or four.</summary>
public enum ClassicMode { Duel, Arena }
