namespace LudoMivel.Game;

public enum PublicLoginSupportOutcome { Sent, Invalid, RateLimited, Unavailable, NetworkError, Failed }
