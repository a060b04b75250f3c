namespace LudoMivel.Game;

/// <summary>The words and colours in which the two binders differ.</summary>
/// <param name="Noun">What the state pill calls the contest.</param>
/// <param name="Begun">What the timer says once the start has passed; <paramref name="Over"/>, the end.</param>
/// <param name="Accent">The chosen tab's fill on a panel without a design of its own, under a label in its ink.</param>
sealed record BinderTraits(
    string Noun, string Begun, string Over, string NoLeaderboardEvent, string PhotoName, Color Live, Color Accent,
    Color Ink, Func<Node, bool> IsDesigned)
{
    public static readonly Color
        LiveGreen = Color.Hex("#37F283"), UpcomingBlue = Color.Hex("#72B7FF"), EndedRed = Color.Hex("#FF786D"),
        CombatCyan = Color.Hex("#39C9FF"), CtaInk = Color.Hex("#041017");

    public static readonly BinderTraits
        LocalCup = new("CUP", "Started", "Ended", "Could not load cup event for leaderboard.",
            "LeaderboardAvatarPhoto", LiveGreen, Color.Hex("#FF9D22"), Color.Hex("#1A1005"),
            LudoMivelAAARideroVarPanelVisualUtility.HasOrangeHtmlStack)
        { WritesBelow = true },
        GlobalCombat = new("COMBAT", "Starting", "Ending", "Could not load Global Combat event for leaderboard.",
            "CombatLeaderboardAvatarPhoto", CombatCyan, CombatCyan, CtaInk,
            LudoMivelAAAGlobalCombatPanelVisualUtility.HasCyanHtmlStack)
        { ShowsOwnPhoto = true };

    /// <summary>A part without a label of its own passes its text on to the first one inside it.</summary>
    public bool WritesBelow { get; init; }

    /// <summary>The player's row shows the photo on this phone, without a download.</summary>
    public bool ShowsOwnPhoto { get; init; }
}
