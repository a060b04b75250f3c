namespace LudoMivel.Game;

/// <summary>How a match or run ended for the player.</summary>
public enum LudoMivelAAAResultPanelState
{
    Victory,
    RunnerUp,
    Defeat,
    Draw,
    Refund,
    Processing,
}
