namespace LudoMivel.Game;

/// <summary>The screen of the MivelCup. Not built yet.</summary>
public static class MivelCupReferenceView
{
    /// <summary>False while a match is pending, and when there is no such screen.</summary>
    public static bool Open() => false;

    /// <summary>Has the home screen open the cup again: at its leaderboard, or with its next attempt begun.</summary>
    public static void QueueResultReturn(int eventId, bool leaderboard) { }

    /// <summary>False when the leaderboard cannot be opened now.</summary>
    public static bool OpenFinalLeaderboard(int eventId) => false;
}
