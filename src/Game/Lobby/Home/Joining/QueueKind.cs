namespace LudoMivel.Game;

public enum QueueKind { Duel, Arena, Elite, Practice }
