/*
 * Turns a result model into what the page shows, and is run again and again while the page is
 * open. Paint settles the compact flag and the words first, then fills the hero card, standings
 * and details, sets the buttons, and calls Place at the very end. Texts go through PageTexts,
 * which touches a label only when its text has changed. The Active flags set here decide which
 * parts Place makes room for.
 */
using System.Globalization;
using static LudoMivel.Game.LudoMivelAAAResultPanelState;

namespace LudoMivel.Game;

// What the page says.
public sealed partial class ResultPrototypeLayout
{
    static readonly Color
        chipBase = Color.Hex("#0F1D30"), chipRim = Color.Hex("#3E5269"), heroTop = Color.Hex("#19334D"),
        ownFrame = Color.Hex("#C4A35E"), otherFrame = Color.Hex("#496984");

    public override void Paint(ResultReferenceView view, LudoMivelAAAResultPanelModel model, bool isCup, bool isPreview)
    {
        // A new model or a changed preview flag starts the page over, with the scroll back at the
        // top. Painting the same result again leaves the player's scroll position alone.
        if (model != previous || isPreview != this.isPreview) Begin(model, isPreview);
        // Every match result but a pending one is compact. The flag picks the hero arrangement,
        // the button places and whether details are shown.
        isCompact = model is { IsTournament: false, State: not Processing };
        var isPractice = model.PanelKicker == ResultPageWords.HardPractice;
        // A tournament run also needs ShowConfetti: a Victory there without it keeps its golden
        // emblem but gets neither rays nor fireworks.
        var isWon = model.State is Victory or RunnerUp && (!model.IsTournament || model.ShowConfetti);
        var words = ResultPageWords.Of(model, isCup);

        texts.Write(Heading, words.Heading);
        texts.Write(Caption, words.Caption);
        PaintHero(words, ResultEmblem.Of(model), isWon);
        PaintStandings(model, words, isPractice);
        PaintDetails(model, isCup, view.Cup.Reply);
        texts.Write(NoteText, words.Note);
        Note.Node.Active = words.Note != "";

        texts.Write(PrimaryLabel, words.Primary);
        texts.Write(HomeLabel, view.HomeCaption);
        Home.Interactable = isPreview || view.IsHomeReady;
        // Outside a preview the button follows the panel's own primary button, and counts as
        // disabled when there is no source or no such button. For a cup run it waits for the same
        // readiness as Home.
        Primary.Interactable = isPreview || (isCup ? view.IsHomeReady : view.Source?.ReferencePrimaryButton is { Interactable: true });
        Hero.Fireworks.ReducedMotion = ReduceMotion;
        Hero.Fireworks.Celebrates = isWon && Age < FireworksSeconds;
        // Must come last, since it measures the texts and reads the Active flags set above.
        Place();
    }

    void PaintHero(ResultPageWords words, ResultEmblem emblem, bool isWon)
    {
        texts.Write(Hero.PillText, words.Pill);
        texts.Write(Hero.Kicker, words.Kicker);
        texts.Write(Hero.Title, words.Title);
        texts.Write(Hero.Subtitle, words.Subtitle);
        texts.Write(Hero.MoneyTitle, words.MoneyTitle);
        texts.Write(Hero.Money, words.Money);
        Hero.Kicker.Node.Active = Hero.Rings.Node.Active = !isCompact;
        Hero.EmblemFace.Node.Active = emblem.IsSign;
        Hero.Rays.Node.Active = isWon;
        Hero.MoneyTitle.Node.Active = words.MoneyTitle != "";
        Hero.Money.Node.Active = words.Money != "";

        (Hero.EmblemIcon.Shows, Hero.EmblemIcon.Color) = emblem;
        Hero.Rays.Color = emblem.Accent.WithAlpha(0.34f);
        Hero.PillText.Color = emblem.Accent;
        Hero.PillFace.PrototypeTop = Hero.PillFace.PrototypeBottom = chipBase.Blend(emblem.Accent, 0.16f);
        Hero.PillFace.PrototypeRim = chipRim.Blend(emblem.Accent, 0.35f);
        Hero.Face.PrototypeTop = heroTop.Blend(emblem.Accent, isCompact ? 0.075f : 0);
        isAmount = words.IsAmount;
        Hero.Money.HasGradient = isAmount && emblem.Accent == ActivityPrototypeLayout.Gold;
        // Three cases: a gold amount is white under its gradient, any other amount takes the
        // accent, and words in place of an amount get the normal text colour.
        Hero.Money.Color = Hero.Money.HasGradient ? Color.White : isAmount ? emblem.Accent : ResultText;
    }

    void PaintStandings(LudoMivelAAAResultPanelModel model, ResultPageWords words, bool isPractice)
    {
        // Refunds and tournament runs list nobody. Otherwise the first lines win, up to the number
        // of rows built.
        var count = model is { IsTournament: false, State: not Refund } ? Math.Min(model.RankRows.Count, Rows.Count) : 0;
        texts.Write(Standings.Title, words.StandingsTitle);
        Standings.Box.Node.Active = count > 0;
        for (var i = 0; i < Rows.Count; i++)
        {
            Rows[i].Node.Active = i < count;
            if (i < count) PaintRow(Rows[i], model.RankRows[i], model, isPractice);
        }
    }

    void PaintRow(ResultViewRow row, LudoMivelAAAResultRankRow line, LudoMivelAAAResultPanelModel model, bool isPractice)
    {
        // "#3" gives 3. A rank that is no number leaves 0, which is neither first nor the player's
        // own.
        var isNumber = int.TryParse(line.Rank.AsSpan().TrimStart('#'), CultureInfo.InvariantCulture, out var rank);
        // Practice goes by the name "You". Elsewhere the rank must be at least 1, so an unset
        // local rank of 0 does not claim a line.
        var isOwn = isPractice ? line.PlayerName == "You" : isNumber && rank >= 1 && rank == model.LocalRank;
        texts.Write(row.Number, line.Rank);
        texts.Write(row.Name, line.PlayerName);
        texts.Write(row.Score, line.Score);
        // Keeps what follows the first bar: "Peru | Level 3" becomes "Level 3". Without a bar
        // IndexOf gives -1, the cut starts at 0 and the whole text stays. When nothing is left,
        // the role is named instead.
        texts.Write(row.Subtitle, WithoutCountry(line.Subtitle).Or((isPractice, isOwn) switch
        {
            (true, true) => "Your score",
            (true, false) => "AI opponent",
            (false, true) => "You",
            _ => "Player",
        }));
        texts.Write(row.Initials, line.Initials.Or(FirstLetter(line.PlayerName)));
        row.Number.Node.Active = isCompact;
        row.Number.Color = rank == 1 ? ActivityPrototypeLayout.Gold : ResultSecondary;
        row.Name.Color = isOwn && isCompact ? ActivityPrototypeLayout.Gold : ResultText;
        row.Score.Color = isOwn && (isPractice || model.State is Victory or RunnerUp) ? ActivityPrototypeLayout.Gold : ResultText;
        row.AvatarFace.PrototypeRim = isOwn && isCompact ? ownFrame : otherFrame;
        ResultCountryFlags.Apply(row.Flag, line.CountryCode);
        var portrait = line.Avatar ?? LudoMivelAAAResultPanelUiFactory.LoadResultAvatarSpriteFromId(line.AvatarId);
        LudoMivelAAAResultRankAvatarUrlLoader.Bind(row.Avatar, row.Initials, portrait, line.AvatarUrl);
    }

    void PaintDetails(LudoMivelAAAResultPanelModel model, bool isCup, MivelCupResponse? cup)
    {
        Details.Box.Node.Active = !isCompact;
        if (isCompact) return;
        texts.Write(Details.Title, model.IsTournament ? "Run details" : "Match details");
        var filled = 0;
        if (isCup)
        {
            Set("Score", model.Score);
            // Until the backend has answered, the rank stored with the result is shown. After that
            // its rank counts, and 0 or less reads as "Unranked".
            Set("Current rank", cup is null ? model.Rank : cup.my_rank > 0 ? $"#{cup.my_rank}" : "Unranked");
            Set("Tournament", model.PanelTitle);
            Set("Status", model.EventStatus);
            Set("Attempts used", model.Runs);
        }
        else
            foreach (var row in model.SummaryRows)
                if (row.Label != "Next Step") Set(row.Label, row.Value);
        // Keeps the table from standing empty when the model brought no usable rows.
        if (filled == 0)
        {
            Set("Result", model.HeroTitle);
            Set("Status", model.StatusPill);
        }
        for (var i = 0; i < DetailRows.Count; i++) DetailRows[i].Node.Active = i < filled;

        // Fills the next free row, so the order of calls is the order on the page. Blank names and
        // calls beyond the last row are dropped, and a missing value becomes a dash.
        void Set(string name, string value)
        {
            if (filled == DetailRows.Count || name.IsBlank()) return;
            texts.Write(DetailRows[filled].Name, name);
            texts.Write(DetailRows[filled].Value, value.Or("—"));
            filled++;
        }
    }

    /// <summary>The flag says it.</summary>
    static string WithoutCountry(string subtitle) => subtitle[(subtitle.IndexOf('|') + 1)..].Trim();

    /// <summary>
    /// Takes a whole text element, so an accent or emoji made of several chars is not cut apart: "
    /// anna" gives "A", a blank name "?".
    /// </summary>
    static string FirstLetter(string name) =>
        name.IsBlank() ? "?" : StringInfo.GetNextTextElement(name.Trim()).ToUpperInvariant();
}
