/*
 * Fills the built stage with one result and restyles it. Paint does the work: it keeps isCup and
 * localRank, writes the words it gets from ResultStageWords, fills the standings or the cup's
 * cells, decides which card is active and what can be pressed, and lets StyleStage pick picture
 * and accent. Place comes last, because it reads those fields and the active nodes. Reset only
 * stops the fireworks.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Shows a result as MrMivel on a drawn stage, over a money card and one card more. <see cref="ResultPrototypeLayout"/>
/// replaced it; shown in "Legacy.ResultStage.DuelWin" and its like.
/// </summary>
public sealed partial class ResultStageLook : ResultLook
{
    static readonly Color Gold = Color.Hex("#FFD77E"), Blue = Color.Hex("#76C2F2"), Practice = Color.Hex("#81CFED");

    /// <summary>
    /// Set by StyleStage and read while placing, where the kicker, a match's Status and the
    /// player's own row take it as their colour.
    /// </summary>
    Color accent;
    bool isCup;
    /// <summary>
    /// The player's own place; below 1 no row is marked as theirs.
    /// </summary>
    int localRank;

    public required Box Safe { get; init; }
    public required ResultColourFireworks Fireworks { get; init; }
    public required Box Wordmark { get; init; }
    public required ResultStageGraphic KickerRule { get; init; }
    public required Label Kicker { get; init; }
    public required Label Title { get; init; }
    public required Label Subtitle { get; init; }

    public required ResultStageGraphic Halo { get; init; }
    public required ResultStageGraphic Plinth { get; init; }

    /// <summary>Kept in its proportions within the place for it.</summary>
    public required TexturePicture Hero { get; init; }

    public required HomeReferenceSurface MoneyCard { get; init; }
    public required ResultStageGraphic MoneyTrim { get; init; }
    public required Label MoneyTitle { get; init; }
    public required Label Money { get; init; }
    public required Label MoneyNote { get; init; }
    public required Label Status { get; init; }

    public required Box RankingCard { get; init; }
    public required Label RankingTitle { get; init; }
    public required IReadOnlyList<ResultStageRow> Rows { get; init; }

    public required Box StatsCard { get; init; }
    public required IReadOnlyList<ResultStageCell> Cells { get; init; }

    public required Box DetailCard { get; init; }
    public required Label DetailNote { get; init; }

    public required Label PrimaryLabel { get; init; }
    public required Label HomeLabel { get; init; }
    public required Button Leaderboard { get; init; }
    public required Label LeaderboardLabel { get; init; }

    public override void Paint(ResultReferenceView view, LudoMivelAAAResultPanelModel model, bool isCup, bool isPreview)
    {
        this.isCup = isCup;
        localRank = model.LocalRank;
        var words = ResultStageWords.Of(model, isCup ? view.Cup : null);
        PaintTexts(isPreview ? words.AsSample(model, isCup) : words);
        PaintRows(model);
        if (isCup && isPreview) SetCells("#12", "6 / 8", "30 / 30");
        else if (isCup) PaintCells(model, view.Cup.ReferenceCup);
        StatsCard.Node.Active = isCup;
        // Needs PaintRows to have run, as that decides whether RankingCard is active. One card is
        // left active: stats for a cup, ranking for a match with rows, detail for a match without.
        DetailCard.Node.Active = !isCup && !RankingCard.Node.Active;

        HomeLabel.Text = view.HomeCaption;
        Leaderboard.Node.Active = isCup;
        Home.Interactable = Leaderboard.Interactable = isPreview || view.IsHomeReady;
        // A preview can be pressed at once. A cup run waits for IsHomeReady and for loading to
        // end, and once there is a ReferenceCup the cup must be open too.
        Primary.Interactable = isPreview || (isCup
            ? view.IsHomeReady && !view.Cup.IsLoading && (view.Cup.ReferenceCup is null || view.Cup.IsOpen)
            : view.IsPrimaryReady);
        // Only a match that was won sets them off; a runner-up gets the same picture in StyleStage
        // but no fireworks.
        Fireworks.Celebrates = !isCup && model.State == LudoMivelAAAResultPanelState.Victory;
        StyleStage(model);
        Place();
    }

    public override void Reset() => Fireworks.Celebrates = false;

    void PaintTexts(ResultStageWords words)
    {
        Kicker.Text = words.Kicker;
        Title.Text = words.Title;
        Subtitle.Text = words.Subtitle;
        MoneyTitle.Text = words.MoneyTitle;
        Money.Text = words.Money;
        MoneyNote.Text = words.MoneyNote;
        Status.Text = words.Status;
        DetailNote.Text = words.Detail;
        PrimaryLabel.Text = words.Primary;
    }

    void PaintRows(LudoMivelAAAResultPanelModel model)
    {
        // A cup and a refund show no standings. The loop is bounded by Rows, so of six standings
        // four rows show the first four; rows past count are hidden and keep their old text.
        var count = isCup || model.State == LudoMivelAAAResultPanelState.Refund ? 0 : model.RankRows.Count;
        RankingCard.Node.Active = count > 0;
        for (var i = 0; i < Rows.Count; i++)
        {
            var row = Rows[i];
            row.Face.Node.Active = i < count;
            if (i >= count) continue;
            row.Name.ShowName(model.RankRows[i].PlayerName);
            row.Score.Text = model.RankRows[i].Score;
            row.Number.Text = model.RankRows[i].Rank;
            row.Initial.Text = Initial(model.RankRows[i].PlayerName);
            ResultCountryFlags.Apply(row.Flag, model.RankRows[i].CountryCode);
        }
    }

    /// <summary>
    /// Gives "A" for " anna", and "?" for an empty name or one that begins with an emoji or a sign.
    /// </summary>
    static string Initial(string name) =>
        name.Trim() is [var first, ..] && char.IsLetterOrDigit(first) ? char.ToUpperInvariant(first).ToString() : "?";

    /// <summary>
    /// "Attempts left" counts down while "Moves" counts up: 1 of 3 attempts used shows "2 / 3", 12
    /// of 30 moves remaining shows "18 / 30". The default of -1 marks a missing setting and gives a
    /// dash. Without a cup reply the model's own rank and runs are used.
    /// </summary>
    void PaintCells(LudoMivelAAAResultPanelModel model, MivelCupResponse? cup)
    {
        var (allowed, left) = (App.Settings.GetInt("GC_MOVES_ALLOWED"), App.Settings.GetInt("GC_MOVES_REMAINING", -1));
        SetCells(
            cup is null ? model.Rank : cup.my_rank > 0 ? $"#{cup.my_rank}" : "Unranked",
            cup is null
                ? ResultStageWords.Remaining(model.Runs)
                : $"{Math.Max(cup.max_attempts - cup.attempts_used, 0)} / {cup.max_attempts}",
            allowed < 1 || left < 0 ? "—" : $"{Math.Max(allowed - left, 0)} / {allowed}");
    }

    /// <summary>
    /// Needs three cells, as many as ResultStagePage builds.
    /// </summary>
    void SetCells(string rank, string attempts, string moves)
    {
        (Cells[0].Name.Text, Cells[0].Value.Text) = ("Rank", rank);
        (Cells[1].Name.Text, Cells[1].Value.Text) = ("Attempts left", attempts);
        (Cells[2].Name.Text, Cells[2].Value.Text) = ("Moves", moves);
    }

    /// <summary>Warm for whoever got something, cool for the others.</summary>
    void StyleStage(LudoMivelAAAResultPanelModel model)
    {
        // A cup ignores the state. Processing has no case of its own and gets the defeat picture
        // in cool colours.
        var (pose, isWarm) = isCup ? (ResultPose.Cup, true) : model.State switch
        {
            LudoMivelAAAResultPanelState.Victory or LudoMivelAAAResultPanelState.RunnerUp => (ResultPose.Victory, true),
            LudoMivelAAAResultPanelState.Refund => (ResultPose.Refund, true),
            LudoMivelAAAResultPanelState.Draw => (ResultPose.Draw, false),
            _ => (ResultPose.Defeat, false),
        };
        // Practice goes before warm and cool, so a practice win isn't gold either, and its money
        // takes the cool gradient below.
        accent = model.PanelKicker == ResultPageWords.HardPractice ? Practice : isWarm ? Gold : Blue;
        foreach (var part in (ReadOnlySpan<ResultStageGraphic>)[Halo, Plinth, MoneyTrim, KickerRule])
            part.Accent = accent;
        MoneyCard.Rim = accent.WithAlpha(0.46f);
        Money.Gradient = accent == Gold
            ? new(Color.Hex("#FFF4D0"), Color.Hex("#EDBE5C"))
            : new(Color.Hex("#F1FAFF"), Color.Hex("#81C7F1"));
        (Hero.Texture, Hero.Source) = (ResultPose.Picture, pose.Part);
        // The poses are parts of one picture with their own proportions, so the ratio has to
        // change along with Source. Relies on the KeepAspect that BuildLook adds to the hero.
        Hero.Get<KeepAspect>()!.Ratio = pose.Ratio;
    }
}
