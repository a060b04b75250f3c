namespace LudoMivel.Game;

/// <summary>The queues that home can start.</summary>
public enum QueueKind { Duel, Arena, Elite, Practice }
