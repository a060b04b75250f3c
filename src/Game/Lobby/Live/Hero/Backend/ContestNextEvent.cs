namespace LudoMivel.Game;

/// <summary>The event that follows a settled one.</summary>
public sealed record ContestNextEvent(bool available, string? event_title);
