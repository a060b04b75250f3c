namespace LudoMivel.Game;

/// <summary>The layout of the MivelCup's leaderboard. Not built yet.</summary>
public sealed class MivelCupLeaderboardLayout
{
    /// <summary>The layout of the leaderboard that an object is on.</summary>
    public static MivelCupLeaderboardLayout? For(Node? node) => null;
}
