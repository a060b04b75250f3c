namespace LudoMivel.Game;

/// <summary>
/// A match that keeps the player from joining another. It may have been begun on another device, so this one goes by
/// what the backend's refusal names.
/// </summary>
static class UnfinishedMatch
{
    const string Code = "UNFINISHED_CLASSIC_ELITE_MATCH_EXISTS";
    const string Returning = "Your previous match is still running. Taking you back to it...";

    const string Unnamed = "Your previous Classic/Elite match is still active or processing. Go on with it on "
        + "the device where you began it, or wait for its result before joining another.";

    /// <summary>None for any other refusal, else what the player reads.</summary>
    /// <param name="page">Where the player has asked; who has left it finds the way back at home.</param>
    public static string? TakeUp(string refusal, Node page)
    {
        if (!JsonScan.Text(refusal, "code").SameAs(Code)) return null;
        var match = JsonScan.Text(refusal, "match_id");
        if (match == "" || Find.First<GameplayResumeBootstrap>() is not { } home) return Unnamed;
        if (GameplaySessionData.MatchId != match) GameplaySessionData.Clear();
        // Who has just closed a result would else stay at home.
        HomeResumePause.End();
        MatchExit.ResumeThroughHome(SceneNames.Gameplay, match, seat: 0);
        if (page.IsShown) home.TryResumeGameplay();
        return Returning;
    }
}
