namespace LudoMivel.Game;

/// <summary>How many seconds a turn and a match last: for the board, the operator and every text about them.</summary>
public static class MatchClocks
{
    public const int Turn = 12, Duel = 300, Arena = 600;

    public const int DuelMinutes = Duel / 60, ArenaMinutes = Arena / 60;
}
