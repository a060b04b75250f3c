namespace LudoMivel.Operator;

/// <summary>Preparing until every player is ready, live until its board has ended.</summary>
public enum MatchState { Preparing, Live, Settled, Cancelled }
