namespace LudoMivel.Game;

/// <summary>What a result feels like; effects and pictures follow it.</summary>
public enum LudoMivelAAAResultPresentationMood
{
    Victory,
    RunnerUp,
    Defeat,
    Draw,
    Refund,
    Processing,
    TournamentSubmitted,
    TournamentRankUp,
    TournamentEnded,
}
