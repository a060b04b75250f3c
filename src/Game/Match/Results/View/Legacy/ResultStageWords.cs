/*
 * Chooses the sentences on the stage from the result's model and, for a cup run, its event. Of is
 * the way in: practice and tournaments without an event return at once, other results get their
 * words from OfRun or OfMatch, and a defeat or a draw between two then replaces the three money
 * texts. AsSample alters finished words for a preview. Remaining serves the cup's cells: it turns
 * "2/5" into "3 / 5", and text it can't read into a dash.
 */
using System.Globalization;
using static LudoMivel.Game.LudoMivelAAAResultPanelState;

namespace LudoMivel.Game.Legacy;

/// <summary>What the stage says about a result, apart from standings and figures.</summary>
public sealed record ResultStageWords(
    string Kicker, string Title, string Subtitle, string MoneyTitle, string Money, string MoneyNote, string Status,
    string Detail, string Primary)
{
    public static ResultStageWords Of(LudoMivelAAAResultPanelModel model, ResultCupEvent? cup)
    {
        // Comes before the tournament check, so practice says there is no fee and no cash whatever
        // else the model holds.
        if (model.PanelKicker == ResultPageWords.HardPractice)
            return new(model.PanelKicker, model.HeroTitle, model.HeroSub, "YOUR SCORE", model.MoneyValue,
                "No entry fee · No cash rewards", "Hard practice", "", "Play again");
        // Without an event there is no Invitation or best score to take, so the model's own event
        // texts fill those places.
        if (model.IsTournament && cup is null)
            return new(model.PanelKicker, model.HeroTitle, model.HeroSub, "YOUR SCORE", model.Score, model.RunNote,
                model.EventStatus, model.RunLabel, model.PrimaryAction);
        var words = cup is null ? OfMatch(model) : OfRun(model, cup);
        // Applies to cup runs as well: their score gives way to the place reached, or to
        // "Complete" when LocalRank is 0.
        if (model.State == Defeat)
            return words with
            {
                MoneyTitle = model.LocalRank > 0 ? "FINAL POSITION" : "MATCH RESULT",
                Money = model.LocalRank > 0 ? LudoMivelAAAResultPanelModel.Ordinal(model.LocalRank) : "Complete",
                MoneyNote = model.MoneyNote,
            };
        // Needs exactly two standings, as it sets one score against the other: "12" and "12" give
        // "12 — 12". With more or fewer the words stay as they are.
        if (model is { State: Draw, RankRows: [var first, var second] })
            return words with
            {
                MoneyTitle = "FINAL SCORE",
                Money = $"{first.Score} — {second.Score}",
                MoneyNote = "Settlement follows the confirmed match result",
            };
        return words;
    }

    /// <summary>Says that it is a preview, with figures where a cup or a match would give them.</summary>
    public ResultStageWords AsSample(LudoMivelAAAResultPanelModel model, bool isCup) => this with
    {
        Kicker = "PREVIEW · SAMPLE VALUES",
        MoneyNote = isCup ? "Personal best 842" : MoneyNote,
        Primary = isCup || Primary == "Play again" && model.PanelKicker != ResultPageWords.HardPractice
            ? "Play again · D50"
            : Primary,
    };

    /// <summary>What is left of "used/allowed".</summary>
    public static string Remaining(string runs) =>
        runs.Split('/') is [var used, var allowed]
        && int.TryParse(used, out var gone) && int.TryParse(allowed, out var all) && all > 0
            ? $"{Math.Max(all - gone, 0)} / {all}"
            : "—";

    /// <summary>
    /// The button takes the first case that fits: processing or "Continue" keeps the model's own
    /// words, a refund offers another match, and otherwise a price is added if ReplayPrice finds
    /// one. That needs session data for this very match and a fee above 0, so the fee of another
    /// match isn't quoted.
    /// </summary>
    static ResultStageWords OfMatch(LudoMivelAAAResultPanelModel model) => new(
        model.PanelKicker,
        model.State switch
        {
            Victory => "You won!",
            Defeat => "Match complete",
            Draw => "Draw",
            Refund => "Entry refunded",
            _ => model.HeroTitle,
        },
        model.HeroSub, model.MoneyLabel, model.MoneyValue, model.MoneyNote, model.StatusPill,
        Detail: model.State switch
        {
            Refund or Processing => model.HeroSub,
            _ => model.StatusPill,
        },
        Primary: model.State == Processing || model.PrimaryAction == "Continue" ? model.PrimaryAction
            : model.State == Refund ? "Find another match"
            : ReplayPrice(model) is { Length: > 0 } price ? "Play again · " + price
            : "Play again");

    /// <summary>
    /// In the subtitle an ended event goes before a defeat. The best score comes from the cup's
    /// reply if there is one, and otherwise from the model's "New Best" row.
    /// </summary>
    static ResultStageWords OfRun(LudoMivelAAAResultPanelModel model, ResultCupEvent cup) => new(
        "MIVEL CUP",
        model.State == Processing ? model.HeroTitle : "Attempt complete",
        model.EventStatus == "Ended" ? "Mivel Cup · Event ended" : model.State == Defeat ? model.HeroSub : "Mivel Cup",
        "YOUR SCORE", model.Score,
        cup.ReferenceCup is { } reply ? "Personal best " + reply.best_score.Or("—")
            : ResultPageWords.Row(model, "New Best", "Best score updates on the leaderboard"),
        "Rankings provisional until validation", Detail: "", cup.Invitation);

    /// <summary>What the match just played cost to enter.</summary>
    static string ReplayPrice(LudoMivelAAAResultPanelModel model) =>
        GameplaySessionData.HasData && GameplaySessionData.EntryFeeAmount > 0
        && GameplaySessionData.MatchId == model.MatchId.ToString(CultureInfo.InvariantCulture)
            ? LudoMivelRuntimeFallbackResolver.FormatCompactMoney(
                GameplaySessionData.EntryFeeAmount, GameplaySessionData.Currency)
            : "";
}
