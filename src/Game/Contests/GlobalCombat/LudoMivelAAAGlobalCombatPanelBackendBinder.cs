namespace LudoMivel.Game;

/// <summary>Brings Global Combat's events to its panel. Not built yet.</summary>
public sealed class LudoMivelAAAGlobalCombatPanelBackendBinder : Component
{
    public LocalCupEventDto? CurrentEvent => null;

    /// <summary>Of the current event, else of the settled one, else empty.</summary>
    public string LeaderboardEventId => "";

    public void RefreshPrimaryActionAffordability() { }
}
