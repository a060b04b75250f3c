namespace LudoMivel.Game;

/// <summary>Whether the backend keeps the player from paying at present.</summary>
public readonly record struct ResponsiblePlayRestriction(bool Blocked, string BlockedUntil, string BlockReason);
