namespace LudoMivel.Game;

/// <summary>How many seconds a turn and a match last: for the board, the operator and every text about them.</summary>
public static class MatchClocks
{
    public const int Turn = 12, Duel = 300, Arena = 600;

    /// <summary>The most that a turn takes off the match clock, which then stands until the turn is over.</summary>
    public const int TurnTakes = 4;

    public const int DuelMinutes = Duel / 60, ArenaMinutes = Arena / 60;
}
