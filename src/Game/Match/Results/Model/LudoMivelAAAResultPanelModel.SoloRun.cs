/*
 * Builds the panel for a solo score run, where runs, score, rank and event status take the place
 * of prize money. FromTournamentRun first settles the display texts for score, rank and event
 * name, then picks one set of words, and fills the model from both. Global Combat also shows the
 * player's country, in the summary and in the fallback ranking row.
 */
using System.Globalization;

namespace LudoMivel.Game;

// The end of a run of Global Combat or of a Local Cup.
public sealed partial class LudoMivelAAAResultPanelModel
{
    public static LudoMivelAAAResultPanelModel FromTournamentRun(string? eventTitle, string? eventKicker,
        bool isGlobalCombat, int score, string? rankText, int runsUsed, int runsAllowed,
        bool scoreIsZero, bool isNewBest, bool eventEnded, IReadOnlyList<Popup.ResultRowData?>? previewRows)
    {
        // A negative score shows as 0. The invariant culture keeps the comma on every device: 1280
        // becomes "1,280".
        var scoreText = Math.Max(0, score).ToString("#,0", CultureInfo.InvariantCulture);
        var rank = LudoMivelTournamentRankContract.FormatRankText(rankText);
        // A Local Cup keeps its own title, while Global Combat goes by its fixed name unless the
        // title is exactly the one reference title.
        var eventName = !isGlobalCombat ? eventTitle.Or("Local Cup")
            : eventTitle == MivelCupReferenceView.Title ? eventTitle
            : "Global Combat";
        // The first true case wins: an ended event hides a zero score or a new best in the hero
        // words.
        var words = eventEnded ? SoloRunWords.Ended(isGlobalCombat)
            : scoreIsZero ? SoloRunWords.ScoreZero(isGlobalCombat)
            : isNewBest ? SoloRunWords.NewBest(isGlobalCombat, rank)
            : SoloRunWords.Saved(isGlobalCombat, eventName);
        // State and summary do not follow the order of the words. A zero score is a Defeat even
        // once the event has ended, and the summary puts it before a new best and the end. Runs
        // read "1/4" with a limit, "2" without one and "-" when neither is known. The cast on the
        // last summary branch gives the bracketed lists their type.
        return new()
        {
            State = scoreIsZero ? LudoMivelAAAResultPanelState.Defeat : LudoMivelAAAResultPanelState.Victory,
            IsTournament = true,
            PanelKicker = eventKicker.Or(eventName + " Run"),
            PanelTitle = eventTitle.Or(eventName),
            HeroVariant = words.Hero,
            HeroEyebrow = words.Eyebrow,
            HeroTitle = words.Title,
            HeroSub = words.Sub,
            RunLabel = words.Label,
            Runs = runsAllowed >= 1 ? $"{Math.Max(0, runsUsed)}/{runsAllowed}" : runsUsed >= 1 ? $"{runsUsed}" : "-",
            Score = scoreText,
            Rank = rank,
            EventStatus = eventEnded ? "Ended" : "Live",
            RunNote = words.Note,
            SummaryRows =
            [
                new("Event", eventName),
                new("Mode", "Solo Score-Run"),
                .. isGlobalCombat ? CountryRow() : NoSummary,
                .. scoreIsZero ? [new("Reason", "No Confirmed Move")]
                    : isNewBest ? [new("New Best", scoreText, true)]
                    : eventEnded ? [new("Final Score", scoreText), new("Final Rank", rank, true)]
                    : (LudoMivelAAAResultSummaryRow[])[new("Submitted Score", scoreText)],
                new("Next Step", eventEnded ? "Open Leaderboard" : "View Leaderboard", true),
            ],
            RankingTitle = eventEnded ? "Final Ranking Preview" : "Leaderboard Preview",
            RankingTag = words.Tag,
            RankRows = previewRows is { Count: > 0 }
                ? BuildRankRows(previewRows, LudoMivelAAAResultPanelState.Victory, isArena: false)
                : [OwnRun(scoreText, isGlobalCombat)],
            PrimaryAction = "View Leaderboard",
            ShowSecondaryAction = false,
            ShowConfetti = isNewBest,
        };
    }

    /// <summary>
    /// Stands in as the single ranking row when there is no leaderboard preview, so the list is not
    /// left empty.
    /// </summary>
    static LudoMivelAAAResultRankRow OwnRun(string score, bool isGlobalCombat) => new(
        Rank: "You",
        PlayerName: "Your Run",
        Subtitle: isGlobalCombat
            ? LudoMivelCountryDisplayHelper.PrefixSubtitle(ResolveLocalCountryLabel(), "Submitted score")
            : "Submitted score",
        Score: score);
}
