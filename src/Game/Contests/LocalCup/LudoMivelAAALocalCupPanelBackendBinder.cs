namespace LudoMivel.Game;

/// <summary>Brings the Local Cup's events to its panel. Not built yet.</summary>
public sealed class LudoMivelAAALocalCupPanelBackendBinder : Component
{
    public LocalCupEventDto? CurrentEvent => null;

    /// <summary>Of the displayed event, else of the current one, else empty.</summary>
    public string LeaderboardEventId => "";
}
