/*
 * Puts a result into the labels, colours and visibility of the page. Paint first restarts the
 * entrance if the result is new, then fills hero, standings and details, and ends with Place. The
 * order matters: the painters set isCompact, isAmount and the texts, and Place measures those
 * texts to find the heights. Painting the same result again updates the page without replaying its
 * entrance.
 */
using static LudoMivel.Game.LudoMivelAAAResultPanelState;

namespace LudoMivel.Game;

// What the page says.
public sealed partial class ResultPrototypeLayout
{
    static readonly Color
        chipBase = Color.Hex("#0F1D30"), chipRim = Color.Hex("#3E5269"), heroTop = Color.Hex("#19334D");

    public override void Paint(ResultReferenceView view, LudoMivelAAAResultPanelModel model, bool isCup, bool isPreview)
    {
        // Must come first, since it resets the clock that the fireworks below are timed by.
        if (model != previous || isPreview != this.isPreview) Begin(model, isPreview);
        // A match that is no longer processing gets the large picture and no details. Painters and
        // placing both read this, so it is set before them.
        isCompact = model is { IsTournament: false, State: not Processing };
        var isPractice = model.PanelKicker == ResultPageWords.HardPractice;
        // A tournament counts as won only if the model also asks for confetti; a match needs just
        // the state.
        var isWon = model.State is Victory or RunnerUp && (!model.IsTournament || model.ShowConfetti);
        var words = ResultPageWords.Of(model, isCup);

        Heading.Text = words.Heading;
        Caption.Text = words.Caption;
        Support.Node.Active = NativeSupportRoute.IsOpen;
        PaintHero(words, ResultEmblem.Of(model), isWon);
        PaintStandings(model, words, isPractice);
        PaintDetails(model, isCup, view.Cup.ReferenceCup);
        NoteText.Text = words.Note;
        Note.Node.Active = words.Note != "";

        PrimaryLabel.Text = words.Primary;
        HomeLabel.Text = view.HomeCaption;
        Home.Interactable = isPreview || view.IsHomeReady;
        // A preview keeps both buttons usable. In the cup the primary button follows the readiness
        // of Home instead of its own.
        Primary.Interactable = isPreview || (isCup ? view.IsHomeReady : view.IsPrimaryReady);
        Hero.Fireworks.ReducedMotion = ReduceMotion;
        // Decided at each paint. A practice win celebrates only while the result is younger than
        // 1.65 seconds; other wins have no such limit.
        Hero.Fireworks.Celebrates = isWon && (!isPractice || Age < PracticeCheerSeconds);
        // Last, because which texts are active and how long they are decides every height.
        Place();
    }

    void PaintHero(ResultPageWords words, ResultEmblem emblem, bool isWon)
    {
        Hero.PillText.Text = words.Pill;
        Hero.Kicker.Text = words.Kicker;
        Hero.Title.Text = words.Title;
        Hero.Subtitle.Text = words.Subtitle;
        Hero.MoneyTitle.Text = words.MoneyTitle;
        Hero.Money.Text = words.Money;
        // The large picture has no kicker or rings, and PlaceLargeHero does not place the kicker
        // either.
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
        // Kept in a field for Place, which sets an amount at 46 pixels and words at 26.
        isAmount = words.IsAmount;
        // A gold amount gets the gradient over white, any other amount the plain accent, and words
        // such as "Free play" the normal text colour.
        Hero.Money.HasGradient = isAmount && emblem.Accent == ActivityPrototypeLayout.Gold;
        Hero.Money.Color = Hero.Money.HasGradient ? Color.White : isAmount ? emblem.Accent : ResultText;
    }
}
