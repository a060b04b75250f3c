namespace LudoMivel.Operator;

/// <summary>Where a contest's event stands.</summary>
public enum EventStage { Upcoming, Live, Ended, Settled }
