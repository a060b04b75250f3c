namespace LudoMivel.Game;

/// <summary>A reward that was paid.</summary>
public sealed record HistoryPresentation(string Title, string Subtitle, string Value);
