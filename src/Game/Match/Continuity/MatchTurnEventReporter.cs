namespace LudoMivel.Game;

/// <summary>Reports the local player's turns to the backend.</summary>
public static class MatchTurnEventReporter
{
    public static void ReportRollForSeat(RollEvent roll) { }
    public static void ReportMoveForSeat(MoveEvent move) { }
    public static void ReportSkipForSeat(SkipEvent skip) { }
}
