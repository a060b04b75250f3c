/*
 * Builds panel models for the practice academy and for unfinished or failed settlements from plain
 * arguments, since no result record exists to read them from. Each TryShow method builds its
 * model, hands it to the presenter together with the button actions, and returns the presenter's
 * answer. The Build methods show nothing themselves, which lets the previews use them too. The
 * texts only describe what happened: no reward is credited and no balance is changed here.
 */
namespace LudoMivel.Game;

/// <summary>
/// Results that no match reports: the practice academy's, and those of a settlement under way or failed.
/// </summary>
public static partial class LudoMivelAAAResultPanelAllModes
{
    /// <summary>Offered, as is the next.</summary>
    public static bool TryShowPractice(bool won, bool graduated, int gamesPlayed, int gamesRequired, string reward,
        Action? onHome, Action? onPrimary) => LudoMivelAAAResultPanelPresenter.TryShowTournament(
            BuildPractice(won, graduated, gamesPlayed, gamesRequired, reward), onHome, onPrimary);

    /// <summary>
    /// The home action is passed for the primary button as well, because there is nothing to retry
    /// while the settlement is under way.
    /// </summary>
    public static bool TryShowSettlementPending(string mode, string matchTitle, Action? onHome) =>
        LudoMivelAAAResultPanelPresenter.TryShowTournament(BuildSettlementPending(mode, matchTitle), onHome, onHome);

    /// <summary>
    /// The reason is shown to the player word for word as the hero text, so it must be fit for
    /// display.
    /// </summary>
    public static bool TryShowSettlementError(string mode, string reason, Action? onHome, Action? onRetry) =>
        LudoMivelAAAResultPanelPresenter.TryShowTournament(BuildSettlementError(mode, reason), onHome, onRetry);

    /// <summary>
    /// The two flags steer different things. Hero, titles and button look at graduated first, while
    /// the state, money colour and status pill follow won alone. The reward text is shown as it
    /// comes, also after a loss.
    /// </summary>
    public static LudoMivelAAAResultPanelModel BuildPractice(bool won, bool graduated, int played, int required,
        string reward)
    {
        // Must come before the next two lines: zero would make the percentage a division by zero,
        // and a negative limit would make Math.Clamp throw because its maximum lay below its
        // minimum.
        required = Math.Max(1, required);
        // Keeps the count and the percentage within bounds: 60 games of 50 show as "50 / 50" and
        // 100%, and a negative count as 0.
        played = Math.Clamp(played, 0, required);
        // The float factor prevents integer division, which would cut fractions off before
        // rounding. 23 of 50 gives 46%. Halves go to the even number, so 1 of 8, which is 12.5,
        // shows as 12%.
        var progress = $"{(int)MathF.Round(played * 100f / required)}%";
        return new()
        {
            State = won ? LudoMivelAAAResultPanelState.Victory : LudoMivelAAAResultPanelState.Defeat,
            PanelKicker = "Practice Academy",
            PanelTitle = graduated ? "Graduation Result" : "Practice Result",
            HeroVariant = graduated ? LudoMivelAAAResultHeroVariant.Default
                : won ? LudoMivelAAAResultHeroVariant.Cyan : LudoMivelAAAResultHeroVariant.Red,
            HeroEyebrow = graduated ? "Academy Complete" : won ? "Practice Win" : "Keep Learning",
            HeroTitle = graduated ? "Graduated" : won ? "You Win" : "Try Again",
            HeroSub = graduated
                ? "You completed all Academy games and unlocked the next step."
                : "Your Practice Academy progress has been saved.",
            MoneyVariant = won ? LudoMivelAAAResultMoneyVariant.Green : LudoMivelAAAResultMoneyVariant.Blue,
            MoneyLabel = "Practice Reward",
            MoneyValue = reward,
            StatusPill = won ? "Credited" : "Progress Saved",
            MoneyNote = graduated
                ? "Academy graduation is complete."
                : "Practice rewards and progress are applied by the Academy service.",
            SummaryRows =
            [
                new("Games", $"{played} / {required}"),
                new("Progress", progress),
                new("Next Step", graduated ? "Enter Classic" : "Continue Practice", true),
            ],
            RankingTitle = "Academy Progress",
            RankingTag = progress,
            RankRows = [Rank("1", "You", graduated ? "Academy graduate" : "Current progress", $"{played}/{required}")],
            PrimaryAction = graduated ? "Enter Classic" : "Play Again",
            ShowConfetti = graduated,
        };
    }

    /// <summary>
    /// Shows words where amount, rank and score would be, so that nothing looks final before the
    /// settlement is. The secondary button is hidden, which leaves the primary one, labelled
    /// "Please Wait".
    /// </summary>
    public static LudoMivelAAAResultPanelModel BuildSettlementPending(string mode, string title) => new()
    {
        State = LudoMivelAAAResultPanelState.Processing,
        PanelKicker = mode + " Result",
        PanelTitle = title,
        HeroVariant = LudoMivelAAAResultHeroVariant.Cyan,
        HeroEyebrow = "Match Complete",
        HeroTitle = "Calculating",
        HeroSub = "Verifying scores and authoritative wallet settlement.",
        MoneyVariant = LudoMivelAAAResultMoneyVariant.Blue,
        MoneyLabel = "Settlement",
        MoneyValue = "Please Wait",
        StatusPill = "Processing",
        MoneyNote = "Do not close the app while the final result is being verified.",
        SummaryRows = [new("Mode", mode), new("Status", "Settlement Pending"), new("Next Step", "Automatic", true)],
        RankingTitle = "Result Verification",
        RankingTag = "Pending",
        RankRows = [Rank("...", "LudoMivel", "Checking final result", "...")],
        PrimaryAction = "Please Wait",
        ShowSecondaryAction = false,
    };

    /// <summary>
    /// Borrows the Defeat state and the red cards although no match was necessarily lost, so code
    /// that reads the state cannot tell this panel from a real defeat. The secondary button is not
    /// switched off as it is for a pending settlement, since the note offers returning Home beside
    /// the retry.
    /// </summary>
    public static LudoMivelAAAResultPanelModel BuildSettlementError(string mode, string reason) => new()
    {
        State = LudoMivelAAAResultPanelState.Defeat,
        PanelKicker = mode + " Result",
        PanelTitle = "Settlement Status",
        HeroVariant = LudoMivelAAAResultHeroVariant.Red,
        HeroEyebrow = "Verification Delayed",
        HeroTitle = "Try Again",
        HeroSub = reason,
        MoneyVariant = LudoMivelAAAResultMoneyVariant.Red,
        MoneyLabel = "Settlement",
        MoneyValue = "Unverified",
        StatusPill = "Retry",
        MoneyNote = "No balance is changed locally. Retry verification or return Home and check History later.",
        SummaryRows = [new("Mode", mode), new("Status", "Verification Failed"), new("Safety", "No Local Award", true)],
        RankingTitle = "Recovery",
        RankingTag = "Safe",
        RankRows = [Rank("!", "LudoMivel", "Authoritative settlement required", "Retry")],
        PrimaryAction = "Retry",
    };

    /// <summary>
    /// Fills the four text columns by name and leaves the row's other fields, such as country and
    /// avatar, at their defaults. The samples build their rows with it too.
    /// </summary>
    static LudoMivelAAAResultRankRow Rank(string rank, string name, string subtitle, string score) =>
        new(Rank: rank, PlayerName: name, Subtitle: subtitle, Score: score);
}
