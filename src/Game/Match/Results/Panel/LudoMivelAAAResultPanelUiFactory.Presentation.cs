/*
 * Writes a result model onto a bound panel and derives the mood that its effects play. ApplyModel
 * sets the texts, shows either the money card or the run card and fills the rank list; after that
 * it gives the compact look to an ordinary panel, or the branding and a mood visual to the
 * authored scene. ApplyTournamentRank can correct the place later, and
 * PlayDynamicResultFxAfterActivation is to be called once the panel is active. Texts pass through
 * SanitizeDisplayText on their way, and parts that are missing are skipped.
 */
using static LudoMivel.Game.LudoMivelAAAResultPresentationMood;

namespace LudoMivel.Game;

// What a model says, written onto a panel.
public static partial class LudoMivelAAAResultPanelUiFactory
{
    /// <summary>A dot, a tick, dashes, arrows and the mascot whose bytes were read in the wrong encoding.</summary>
    static readonly (string Seen, string Plain)[] Garbled =
    [
        ("\u00C2\u00B7", "-"), ("\u00E2\u0153\u201C", "OK"), ("\u00E2\u20AC\u201D", "-"), ("\u00E2\u20AC\u201C", "-"),
        ("\u00E2\u2020\u0090", "<"), ("\u00E2\u2020\u2014", "SH"), ("\u00F0\u0178\u0090\u00B2", "LM"),
    ];

    public static void ApplyModel(UiRefs refs, LudoMivelAAAResultPanelModel model)
    {
        var isAuthored = IsAuthoredResultScene(refs);
        SetText(refs.PanelKickerText, model.PanelKicker);
        SetText(refs.PanelTitleText, isAuthored && model.IsTournament ? "Tournament Result" : model.PanelTitle);
        SetText(refs.HeroEyebrowText, model.HeroEyebrow);
        // The label's parent is the Eyebrow node with the tinted plate, so a blank eyebrow hides
        // the plate along with the words.
        refs.HeroEyebrowText?.Node.Parent?.Active = !model.HeroEyebrow.IsBlank();
        SetText(refs.HeroTitleText, model.HeroTitle);
        SetText(refs.HeroSubText, model.HeroSub);

        refs.MoneyCardRoot?.Active = !model.IsTournament;
        SetText(refs.MoneyLabelText, model.MoneyLabel);
        SetText(refs.MoneyValueText, model.MoneyValue);
        SetText(refs.StatusPillText, model.StatusPill);
        SetText(refs.MoneyNoteText, model.MoneyNote);

        refs.RunCardRoot?.Active = model.IsTournament;
        SetText(refs.RunLabelText, model.RunLabel);
        SetText(refs.RunsLabelText, "Attempts");
        SetText(refs.RunsValueText, model.Runs);
        SetText(refs.ScoreValueText, model.Score);
        SetText(refs.RankValueText, model.Rank);
        SetText(refs.EventStatusText, model.EventStatus);
        SetText(refs.RunNoteText, model.RunNote);

        refs.SummaryContent?.Active = false;
        refs.RankingCardRoot?.Active = model.RankRows.Count > 0;
        SetText(refs.RankingTitleText, model.RankingTitle);
        SetText(refs.RankingTagText, model.RankingTag);
        // The rows have to exist before the branding further down, which colours the children of
        // the list as it finds them.
        PopulateRankList(refs, model.RankRows);

        // The search includes inactive nodes because the button may still be hidden from an
        // earlier model; whether it is shown is decided just below.
        SetText(refs.HomeButtonRoot?.GetBelow<Label>(inactive: true), model.SecondaryAction);
        SetText(refs.PrimaryButton?.Node.GetBelow<Label>(inactive: true), model.PrimaryAction);
        // In the authored scene a tournament shows this button in any case; otherwise the model
        // decides.
        refs.HomeButtonRoot?.Active = model.ShowSecondaryAction || isAuthored && model.IsTournament;

        if (!isAuthored)
        {
            ApplyCompactPresentation(refs, model);
            return;
        }
        ApplyLudoMivelResultBranding(refs, model);
        refs.HeroBackground?.Node.Child("MivelStage")?.Get<LudoMivelAAAResultMoodVisual>()
            ?.Apply(ResolvePresentationMood(model), GetDynamicResultOutcomeAccent(model));
    }

    /// <summary>The place alone, when it became known late; a blank tag leaves the one that is there.</summary>
    public static void ApplyTournamentRank(UiRefs refs, string rankText, string rankingTag)
    {
        SetText(refs.RankValueText, LudoMivelTournamentRankContract.FormatRankText(rankText));
        if (!rankingTag.IsBlank()) SetText(refs.RankingTagText, rankingTag);
    }

    public static LudoMivelAAAResultPresentationMood ResolvePresentationMood(LudoMivelAAAResultPanelModel? model)
    {
        if (model is null) return Processing;
        if (!model.IsTournament)
            return model.State switch
            {
                LudoMivelAAAResultPanelState.Victory => Victory,
                LudoMivelAAAResultPanelState.RunnerUp => RunnerUp,
                LudoMivelAAAResultPanelState.Defeat => Defeat,
                LudoMivelAAAResultPanelState.Draw => Draw,
                LudoMivelAAAResultPanelState.Refund => Refund,
                _ => Processing,
            };
        // Defeat is tested before the end of the event, so a lost run in an ended event stays
        // Defeat.
        if (model.State == LudoMivelAAAResultPanelState.Defeat) return Defeat;
        // The status, the eyebrow or the title can each tell that the event is over: a title "Cup
        // ended" is enough, whatever the status says. This comes before the test for a new best,
        // so a "New best" in an ended event is still TournamentEnded.
        if (IsEnded(model) || Has("event ended", "ended")) return TournamentEnded;
        return Has("new best", "rank up") ? TournamentRankUp : TournamentSubmitted;

        bool Has(string inEyebrow, string inTitle) =>
            model.HeroEyebrow.Contains(inEyebrow, StringComparison.OrdinalIgnoreCase)
            || model.HeroTitle.Contains(inTitle, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>
    /// The scene that is authored for results keeps its own measures; any other panel gets those of this class.
    /// </summary>
    public static bool IsAuthoredResultScene(UiRefs refs) =>
        refs.Root.Scene?.Name == LudoMivelAAAResultSceneRuntime.SceneName;

    /// <summary>Only what is active can be set alight.</summary>
    public static void PlayDynamicResultFxAfterActivation(UiRefs refs, LudoMivelAAAResultPanelModel model)
    {
        refs.Root.Child("DynamicResultFx")?.Get<LudoMivelAAAResultMoodFx>()
            ?.Play(ResolvePresentationMood(model), GetDynamicResultOutcomeAccent(model));
        var confetti = refs.ParticlesRoot?.GetOrAdd<LudoMivelAAAResultPanelConfettiFx>();
        // Confetti is for panels outside the authored scene. Stopping it in all other cases keeps
        // a panel that is used again from going on with the confetti of the result before.
        if (model.ShowConfetti && !IsAuthoredResultScene(refs)) confetti?.Play();
        else confetti?.Stop();
    }

    static bool IsEnded(LudoMivelAAAResultPanelModel model) => model.EventStatus.Word() == "ended";

    static void SetText(Label? label, string text) => label?.Text = SanitizeDisplayText(text);

    /// <summary>
    /// Runs the text through the pairs of Garbled one after another. Null comes out as an empty
    /// string, so a label is cleared and does not keep the text of an earlier model.
    /// </summary>
    static string SanitizeDisplayText(string? text) =>
        Garbled.Aggregate(text ?? "", (clean, sign) => clean.Replace(sign.Seen, sign.Plain));

    static void PopulateRankList(UiRefs refs, IReadOnlyList<LudoMivelAAAResultRankRow> rows)
    {
        // Without a list or a template nothing is touched, and rows that are already there remain.
        if (refs is not { RankListContent: { } list, RankRowTemplate: { } template }) return;
        template.Active = false;
        // The template is spared because the new rows are cloned from it. ToArray takes a copy
        // first, since destroying rows may change the list that is being walked. Each row is
        // switched off before it is destroyed, so it is gone from view even if the destruction
        // takes effect later.
        foreach (var old in list.Children.Where(child => child != template).ToArray())
        {
            old.Active = false;
            old.Destroy();
        }
        for (var at = 0; at < rows.Count; at++)
        {
            var row = template.Clone(list);
            row.Name = $"RankRow_{at}";
            SetText(row.Find("Rank/Text")?.Get<Label>(), rows[at].Rank);
            // Names go through ShowName and not SetText, so they are cleaned here by hand.
            row.Find("Info/Name")?.Get<Label>()?.ShowName(SanitizeDisplayText(rows[at].PlayerName));
            SetText(row.Find("Info/Sub")?.Get<Label>(), rows[at].Subtitle);
            SetText(row.Find("Score")?.Get<Label>(), rows[at].Score);
            // Other players' names and countries are shown as they are written.
            foreach (var text in row.AllBelow<Label>(inactive: true)) text.Markup = false;
            // The row is switched on only now, when its texts are in and markup is off, so that it
            // does not appear with the template's contents.
            row.Active = true;
        }
    }
}
