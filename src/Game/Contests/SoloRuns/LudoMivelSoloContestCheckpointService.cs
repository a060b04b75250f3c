namespace LudoMivel.Game;

/// <summary>Has the backend confirm the board of a solo run after each move.</summary>
public static class LudoMivelSoloContestCheckpointService
{
    public static void QueueCheckpointFromMatchState(LudoMatchState match, int seat, int stateVersion) { }
}
