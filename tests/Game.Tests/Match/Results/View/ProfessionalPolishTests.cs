/*
 * Checks the component that restyles a finished result page by looking at its texts. Each test
 * builds a small piece of page on the panel, adds the component through Polish and compares
 * colours, sizes and shadows. Pieces start in a marker colour, so whatever the component leaves
 * alone still shows it.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.MatchArea;

public sealed class ProfessionalPolishTests : IDisposable
{
    /// <summary>
    /// A colour that no expected style uses, which tells "left as it was" from "restyled".
    /// </summary>
    const string Untouched = "#FF0000";

    readonly TestApp app = new();
    readonly Node panel = Stage.Canvas("Panel");

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Titles are matched without regard to spaces around them or case, and French words count as
    /// well. "#4" is coloured at size 30 but not at 20, and "1 250" is left alone even at 30, so
    /// size and wording both matter.
    /// </summary>
    [Theory]
    [InlineData(" rank up ", 20, "#F8FAFF", 44, Untouched)]
    [InlineData("You improved your tournament rank", 20, "#F8FAFF", 24, Untouched)]
    [InlineData("Classement", 20, "#AEBCD0", 20, "#0A1C30FA")]
    [InlineData("You", 20, "#FFBE41", 20, "#122A3AEB")]
    [InlineData("#4", 30, "#35CFF3", 30, Untouched)]
    [InlineData("#4", 20, Untouched, 20, Untouched)]
    [InlineData("1 250", 30, Untouched, 30, Untouched)]
    public void ATextAndItsCardAreKnownByWhatItSays(string text, float size, string ink, float grown, string fill)
    {
        var (card, label) = Card(text, size);
        Polish();
        Assert.Equal((Color.Hex(ink), grown, Color.Hex(fill)), (label.Color, label.Size, card.Color));
    }

    [Theory]
    [InlineData("Classement", "VIEW LEADERBOARD", "#35CFF3", "#1FB0D5")]
    [InlineData("back home in 5", "back home in 5", "#112740", "#0C1F33")]
    [InlineData("Take me home", "Take me home", Untouched, Untouched)]
    public void AButtonKeepsItsLookAgainstOthers(string text, string shown, string fill, string pressed)
    {
        var (face, label) = Card(text, 20);
        var button = face.Node.Tappable();
        Polish();
        (face.Color, button.Colors) = (Color.Hex(Untouched), new() { Pressed = Color.Hex(Untouched) });
        // The line before paints over the button once it has been styled. One step later the style
        // must be back, while a button with unknown words keeps the foreign colours.
        app.Step();
        Assert.Equal((shown, Color.Hex(fill), Color.Hex(pressed)), (label.Text, face.Color, button.Colors.Pressed));
    }

    [Fact]
    public void TheHerosCardIsTheFirstTallOneAboveItsTitle()
    {
        var hero = panel.Centred("Hero", 500, 200).Tint(Color.White);
        // Lies between the title and the hero, but at 60 units it is too low to be the card. The
        // search has to go on up to the hero, which is 200 tall, and leave the strip white.
        var strip = hero.Node.Centred("Strip", 400, 60).Tint(Color.White);
        panel.Add<LudoMivelAAAResultCinematicChromeV1>(chrome =>
            chrome.HeroTitle = strip.Node.Filled("Title").Write("You Win", 30, Font.Regular, Color.Black));
        Polish();
        Assert.Equal((Color.Hex("#0A1C30FA"), Color.White), (hero.Color, strip.Color));
        Assert.Equal([new(0, -8), new(1.5f, -1.5f)], hero.Node.All<Shadow>().Select(effect => effect.Distance));
        Assert.Equal(285, hero.Get<LayoutHint>()!.PreferredHeight);
    }

    (Picture, Label) Card(string text, float size)
    {
        // The text sits two levels below its card, so the component has to climb past a node
        // without a picture to find it.
        var card = panel.Filled("Card").Tint(Color.Hex(Untouched));
        return (card, card.Node.Filled("Inner").Filled("Text").Write(text, size, Font.Regular, Color.Hex(Untouched)));
    }

    void Polish()
    {
        panel.Add<LudoMivelResultSceneProfessionalV1>();
        app.Step(3);
    }
}
