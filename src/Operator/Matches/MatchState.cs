namespace LudoMivel.Operator;

/// <summary>
/// Preparing until every player is ready, live while it is played, ended until its result is certain.
/// </summary>
public enum MatchState { Preparing, Live, Ended, Settled, Cancelled }
