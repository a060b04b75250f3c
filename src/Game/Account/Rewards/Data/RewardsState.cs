namespace LudoMivel.Game;

/// <summary>Where today's reward stands, as far as the app knows.</summary>
public enum RewardsState { Checking, SignedOut, Failed, Claimable, Claiming, Claimed, Unavailable }
