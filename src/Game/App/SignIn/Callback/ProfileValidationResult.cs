namespace LudoMivel.Game;

/// <summary>What the backend makes of a new token.</summary>
public enum ProfileValidationResult { Valid, Invalid, Unavailable }
