namespace LudoMivel.Game;

/// <summary>Carries "Play Again" from the result of a free match to home, which opens the academy.</summary>
static class PlayFreeAgain
{
    static readonly PerRun<bool> IsAsked = new(() => false);

    /// <summary>False after any other match.</summary>
    public static bool Request() => IsAsked.Value = LudoMivelPracticePostMatchRefresh.IsPracticeMatchContext;

    public static bool Take()
    {
        var wasAsked = IsAsked.Value;
        IsAsked.Value = false;
        return wasAsked;
    }
}
