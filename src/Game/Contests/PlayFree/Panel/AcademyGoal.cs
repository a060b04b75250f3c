namespace LudoMivel.Game;

/// <summary>What there is to reach in the academy, and how far a player has come.</summary>
/// <param name="Row">The name of its card.</param>
public sealed record AcademyGoal(string Row, int Count, int Target)
{
    public bool IsDone => Count >= Target;

    public string Tally => IsDone ? "DONE" : $"{Count} / {Target}";

    public static AcademyGoal First(int played) => new("PlayFreeAcademyV3Mission_First", played, 1);

    public static AcademyGoal Wins(int wins) => new("PlayFreeAcademyV3Mission_Wins", wins, 5);

    public static AcademyGoal Finish(int played, int most) =>
        new("PlayFreeAcademyV3Mission_Finish", played, Math.Min(most, 25));

    public string Line(string what) => $"{Math.Min(Count, Target)} of {Target} {what} completed.";
}
