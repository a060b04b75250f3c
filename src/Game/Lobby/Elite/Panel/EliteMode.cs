namespace LudoMivel.Game;

/// <summary>Elite for two players or for four.</summary>
public enum EliteMode { Duel, Arena }
