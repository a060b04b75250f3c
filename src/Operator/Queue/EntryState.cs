namespace LudoMivel.Operator;

/// <summary>Where a queue entry stands.</summary>
public enum EntryState { Waiting, Matched, Refunded, Settled }
