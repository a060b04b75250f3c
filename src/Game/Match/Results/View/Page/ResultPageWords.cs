/*
 * Turns a result model into the finished sentences and labels of the page, without touching any
 * node. Of picks one of three writers: OfPractice, OfRun for tournaments and the cup, or OfMatch.
 * Each returns a complete record, in which an empty MoneyTitle, Money or Note tells the layout to
 * hide that text. IsAmount then decides how large and in what colour the layout shows Money.
 */
using static LudoMivel.Game.LudoMivelAAAResultPanelState;

namespace LudoMivel.Game;

/// <summary>What the result page says about a result, apart from its standings and details.</summary>
public sealed record ResultPageWords(
    string Heading, string Caption, string Kicker, string Pill, string Title, string Subtitle, string MoneyTitle,
    string Money, string StandingsTitle, string Note, string Primary)
{
    /// <summary>
    /// Compared with the model's PanelKicker by exact case, here and in the layout's Paint. Whoever
    /// fills the kicker must use this very text, or practice is shown as an ordinary match.
    /// </summary>
    public const string HardPractice = "Hard practice";

    /// <summary>An amount of money or points, not a word in its place.</summary>
    public bool IsAmount => Money.AsSpan().ContainsAnyInRange('0', '9');

    /// <summary>
    /// Practice is tested first and so wins over a tournament. The cup flag only matters once the
    /// model is a tournament.
    /// </summary>
    public static ResultPageWords Of(LudoMivelAAAResultPanelModel model, bool isCup) =>
        model.PanelKicker == HardPractice ? OfPractice(model)
        : model.IsTournament ? OfRun(model, isCup)
        : OfMatch(model);

    /// <summary>The value of a summary row, whatever the case of its label.</summary>
    public static string Row(LudoMivelAAAResultPanelModel model, string label, string fallback)
    {
        // The first matching row wins, even when its value is blank; the fallback only stands in
        // for a missing row.
        foreach (var row in model.SummaryRows)
            if (row.Label.Equals(label, StringComparison.OrdinalIgnoreCase)) return row.Value;
        return fallback;
    }

    /// <summary>
    /// The caption avoids repeating the heading, and the money title avoids repeating the pill: a
    /// defeat without a prize whose eyebrow already contains "No prize" gets no money title, while
    /// another such defeat gets "NO PRIZE". A draw shows neither money nor its title. Other results
    /// with a zero prize say "NO CASH REWARDS" and leave Money empty.
    /// </summary>
    static ResultPageWords OfMatch(LudoMivelAAAResultPanelModel model) => new(
        Heading: HeadingOf(model),
        Caption: model.PanelKicker.Equals(HeadingOf(model), StringComparison.OrdinalIgnoreCase)
            ? model.PanelTitle
            : model.PanelKicker,
        Kicker: model.HeroEyebrow,
        Pill: model.State == Processing
            ? model.StatusPill
            : model.HeroEyebrow.Or(model.StatusPill).Or(Outcome(model.State)),
        Title: model.HeroTitle,
        Subtitle: model.HeroSub,
        MoneyTitle: model.State == Draw ? ""
            : !LudoMivelAAAResultPanelModel.IsZeroPrizeText(model.MoneyValue) ? model.MoneyLabel
            : model.State == Defeat ? Has(model.HeroEyebrow, "No prize") ? "" : "NO PRIZE"
            : "NO CASH REWARDS",
        Money: model.State == Draw || LudoMivelAAAResultPanelModel.IsZeroPrizeText(model.MoneyValue)
            ? ""
            : model.MoneyValue,
        StandingsTitle: model.State == Processing ? "Final score" : model.RankingTitle,
        Note: model.MoneyNote,
        Primary: model.PrimaryAction);

    /// <summary>
    /// Unsettled and refunded matches get a neutral heading before the mode is looked at. Arena is
    /// tested before Duel, so a mode naming both reads "Arena result".
    /// </summary>
    static string HeadingOf(LudoMivelAAAResultPanelModel model)
    {
        if (model.State is Refund or Processing) return "Match update";
        var mode = Row(model, "Mode", model.PanelKicker);
        return Has(mode, "Arena") ? "Arena result" : Has(mode, "Duel") ? "Duel result" : "Match result";
    }

    static ResultPageWords OfRun(LudoMivelAAAResultPanelModel model, bool isCup)
    {
        var isWaiting = model.State == Processing;
        // Only a cup run that is neither lost nor waiting, in an event that has not ended, gets
        // the praising title; others keep the model's own.
        var isStrong = isCup && model.State != Defeat && !isWaiting && model.EventStatus != "Ended";
        return new(
            Heading: isCup ? "Mivel Cup result" : "Tournament result",
            Caption: "Your tournament run",
            Kicker: isCup && !isWaiting ? "RUN COMPLETE" : model.HeroEyebrow,
            Pill: isWaiting ? model.StatusPill : model.EventStatus.Or(model.StatusPill),
            Title: isStrong ? "A strong run." : model.HeroTitle,
            Subtitle: model.HeroSub,
            MoneyTitle: "YOUR SCORE",
            Money: model.Score,
            StandingsTitle: "Final score",
            Note: Join(model.RunNote, model.MoneyNote),
            Primary: isCup ? "View leaderboard" : model.PrimaryAction);
    }

    static ResultPageWords OfPractice(LudoMivelAAAResultPanelModel model)
    {
        // Any state besides Victory and Draw takes the last arm. The subtitle chosen here is only
        // a fallback for the run note.
        var (pill, title, subtitle) = model.State switch
        {
            Victory => ("PRACTICE WIN", "Practice victory!", "You beat Mr Mivel"),
            Draw => ("PRACTICE DRAW", "It’s a draw", "You and Mr Mivel tied"),
            _ => ("PRACTICE COMPLETE", "Keep practising!", "Mr Mivel wins this round"),
        };
        // The pill text serves as kicker too. "Free play" holds no digit, so IsAmount is false and
        // it is set in the smaller size.
        return new("Practice result", "You vs Mr Mivel · Hard", pill, pill, title, model.RunNote.Or(subtitle),
            "NO CASH REWARDS", "Free play", "Final score", Note: "", model.PrimaryAction);
    }

    /// <summary>
    /// The last resort for a match's pill, when eyebrow and status are both missing. Processing
    /// does not get this far, because OfMatch answers it first, so the default arm stands for a
    /// refund.
    /// </summary>
    static string Outcome(LudoMivelAAAResultPanelState state) => state switch
    {
        Victory => "WINNER",
        RunnerUp => "RUNNER UP",
        Defeat => "MATCH LOST",
        Draw => "DRAW",
        _ => "REFUNDED",
    };

    /// <summary>One below the other, a repeated one once.</summary>
    static string Join(string first, string second) =>
        first.IsBlank() ? second : second.IsBlank() || first == second ? first : first + "\n" + second;

    static bool Has(string text, string word) => text.Contains(word, StringComparison.OrdinalIgnoreCase);
}
