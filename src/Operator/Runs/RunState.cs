namespace LudoMivel.Operator;

/// <summary>Where a solo run stands.</summary>
public enum RunState { Active, Submitted, Forfeited, Expired }
