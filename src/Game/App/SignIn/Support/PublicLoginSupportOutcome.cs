namespace LudoMivel.Game;

/// <summary>How asking for help from the sign-in ended.</summary>
public enum PublicLoginSupportOutcome { Sent, Invalid, RateLimited, Unavailable, NetworkError, Failed }
