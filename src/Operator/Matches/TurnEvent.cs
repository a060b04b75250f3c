namespace LudoMivel.Operator;

/// <summary>One roll, move, skip or quit, as the acting player's program reports it.</summary>
public sealed record TurnEvent(
    int SeatNo, int TurnNo, int ActionNo, string? ActionType, int DiceValue, int TokenIndex, int FromStep, int ToStep,
    int ScoreBefore, int ScoreDelta, int ScoreAfter, string? ClientEventId, long StateVersionBefore,
    long StateVersionAfter, TurnDetail? MoveJson)
{
    public bool IsMove => ActionType == "move";
    public bool IsQuit => ActionType == "quit";
    public bool HasKilled => MoveJson?.Killed == true;
}
