namespace LudoMivel.Game;

/// <summary>What home makes of the backend's word about an interrupted match.</summary>
public enum ResumeResult { Success, PreStart, PreStartTerminal, MatchOver, SeatLeft, AuthFailed, TransientError }
