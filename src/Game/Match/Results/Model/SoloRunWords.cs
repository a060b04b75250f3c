namespace LudoMivel.Game;

/// <summary>
/// How the end of a solo contest run is put into words. No amounts: prizes are shared out after the event.
/// </summary>
readonly record struct SoloRunWords(
    LudoMivelAAAResultHeroVariant Hero, string Eyebrow, string Title, string Sub, string Label, string Tag, string Note)
{
    const string Submitted = "Tournament Run Submitted";

    public static SoloRunWords Ended(bool isGlobalCombat) => new(
        LudoMivelAAAResultHeroVariant.Cyan, "Event Ended", "Ended",
        "The tournament has ended. Check the leaderboard for final ranking and prize tiers.",
        "Tournament Finished", "Ended",
        isGlobalCombat
            ? "No amount is shown on this run result panel. Final reward handling belongs to the "
                + "leaderboard/settlement view."
            : "This result panel still does not show amount won. Final rewards are handled in the "
                + "leaderboard/settlement view.");

    public static SoloRunWords ScoreZero(bool isGlobalCombat) => new(
        LudoMivelAAAResultHeroVariant.Red, "Run Consumed", "Score 0",
        "No move was confirmed, so this tournament run was submitted as score 0.", Submitted, "Submitted",
        isGlobalCombat
            ? "The paid run is consumed. Start another run if the event is still live."
            : "The entry/run is consumed. Join again if the event is still live and more entries are allowed.");

    public static SoloRunWords NewBest(bool isGlobalCombat, string rank) => new(
        LudoMivelAAAResultHeroVariant.Blue, "New Best Score", "Rank Up",
        "This run improved your tournament score and ranking.", "New Best Run", rank,
        isGlobalCombat
            ? "Your best score is saved. Rewards are shown after event settlement, not on the run result screen."
            : "Your best score is used on the leaderboard. Prize information belongs inside the leaderboard/rules "
                + "screen, not this result panel.");

    public static SoloRunWords Saved(bool isGlobalCombat, string eventName) => new(
        isGlobalCombat ? LudoMivelAAAResultHeroVariant.Violet : LudoMivelAAAResultHeroVariant.Default,
        "Run Submitted", "Score Saved",
        $"Your {eventName} run has been submitted to the tournament leaderboard.", Submitted, "Live",
        isGlobalCombat
            ? "No amount is shown here. Global Combat rewards are calculated from the final leaderboard after "
                + "settlement."
            : "No amount is shown here. Rewards are calculated later from the final leaderboard after the event ends.");
}
