namespace LudoMivel.Game;

/// <summary>Carries "Play Again" from the result of a free match to home, which opens the academy.</summary>
static class PlayFreeAgain
{
    static readonly PerRun<bool> asked = new(() => false);

    public static bool IsAsked => asked.Value;

    /// <summary>False after any other match.</summary>
    public static bool Request() => asked.Value = LudoMivelPracticePostMatchRefresh.IsPracticeMatchContext;

    public static bool Take()
    {
        var wasAsked = asked.Value;
        asked.Value = false;
        return wasAsked;
    }
}
