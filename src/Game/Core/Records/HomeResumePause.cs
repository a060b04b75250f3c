namespace LudoMivel.Game;

/// <summary>The moments after a match was left on purpose, in which home resumes nothing.</summary>
static class HomeResumePause
{
    public static readonly StoredDeadline Until = new("LW_SKIP_HOME_RESUME_UNTIL");

    /// <summary>A new match or run is stored: the way back into it must not be taken for the old one's.</summary>
    public static void End() => Until.Forget();
}
