namespace LudoMivel.Game;

public enum LudoMivelAAAResultPanelState
{
    Victory,
    RunnerUp,
    Defeat,
    Draw,
    Refund,
    Processing,
}
