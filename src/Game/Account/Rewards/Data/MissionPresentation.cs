namespace LudoMivel.Game;

/// <summary>A mission as the backend words it; a blank text leaves the screen's own.</summary>
public sealed record MissionPresentation(
    string? Title, string? Subtitle, int Progress, int Target, bool Completed, string? ActionLabel);
