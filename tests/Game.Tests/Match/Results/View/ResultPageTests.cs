/*
 * Checks the result page as it is laid out and painted in the gallery scenes. Show loads a sample
 * and waits for it to settle, and Page gives access to the parts of the page then on screen. The
 * tests compare text boxes for cuts and overlaps, look for fireworks, switch the translation on
 * and count the frames that allocate memory.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public sealed class ResultPageTests : IDisposable
{
    readonly TestApp app = new();

    public ResultPageTests() => App.Scenes.Register([.. SceneList.All, .. GalleryList.All]);

    public void Dispose() => app.Dispose();

    /// <summary>Every sample on a narrow, a usual and a wide phone.</summary>
    [Theory]
    [InlineData(720, 1600)]
    [InlineData(1080, 1920)]
    [InlineData(1200, 1920)]
    public void NothingIsCutAndNothingOverlaps(int width, int height)
    {
        // The width is held at 1080 and the height follows the proportions: 720 by 1600 becomes
        // 1080 by 2400, and 1200 by 1920 becomes 1080 by 1728.
        App.Screen.Size = new Vector2(1080, 1080f * height / width);
        foreach (var name in ResultSamples.All.Select(sample => $"ResultGallery.{sample.Name}"))
        {
            Show(name);
            var texts = Page().Scroll.Content!.Node.AllBelow<Label>().Where(text => text.Text != "").ToList();
            // Names and subtitles are exempt from the fit because their length depends on the
            // player, but they still take part in the checks for overlap.
            foreach (var text in texts.Where(text => text.Node.Name is not ("Name" or "Subtitle")))
                Assert.True(Fits(text), $"{name}: {text.Text}");
            // Only the pill stands in the fireworks, on a face of its own.
            foreach (var text in texts.Where(text => text != Page().Hero.PillText))
                Assert.False(Overlap(text.Box, Page().Hero.Sky), $"{name}: sparks reach \"{text.Text}\"");
            // Compares each text with those before it, so a pair is tested once and no text is
            // tested against itself.
            for (var i = 0; i < texts.Count; i++)
                foreach (var other in texts[..i])
                    Assert.False(Overlap(texts[i].Box, other.Box), $"{name}: \"{texts[i].Text}\", \"{other.Text}\"");
        }
    }

    [Fact]
    public void TheWinnerSeesTheMoneyAndTheLoserNoFireworks()
    {
        Show("ResultGallery.LiveDuelWin");
        Assert.True(Hand.Sees("D 150"));
        Assert.True(Page().Hero.Fireworks.Celebrates);
        // The rockets must be the single layer with sparks, so a second layer left running would
        // fail as well.
        Assert.Same(Page().Hero.Rockets, Assert.Single(Sparkling()));

        Show("ResultGallery.LiveDuelLoss");
        Assert.True(Hand.Sees("You Lost"));
        Assert.False(Page().Hero.Fireworks.Celebrates);
        Assert.Empty(Sparkling());
    }

    [Fact]
    public void ATranslationStaysUntilThereIsSomethingElseToSay()
    {
        Show("ResultGallery.DuelWin");
        // Switched on while the page is already up, so the title has to be translated in place.
        // Its replacement must then be translated too, not hidden behind the first translation.
        App.Wording.Translate = LudoMivelFrenchText.TranslateText;
        Hand.Wait(1);
        Assert.Equal("Vous avez gagné", Page().Hero.Title.Shown);
        Find.First<LudoMivelAAAResultPanelController>()!.Show(new() { HeroTitle = "Draw" }, null, null, null);
        Hand.Wait(1);
        Assert.Equal("Match nul", Page().Hero.Title.Shown);
    }

    /// <summary>
    /// "Victory" is a word of the page but here a player's name, and stays. "Player 2" and "You"
    /// are stock names and are translated. The initials stay as given.
    /// </summary>
    [Theory]
    [InlineData("Victory", "Victory")]
    [InlineData("Player 2", "Joueur 2")]
    [InlineData("You", "Vous")]
    public void APlayersOwnNameIsNeverTranslated(string name, string shown)
    {
        Show("ResultGallery.DuelWin");
        App.Wording.Translate = LudoMivelFrenchText.TranslateText;
        Find.First<LudoMivelAAAResultPanelController>()!.Show(
            new() { State = LudoMivelAAAResultPanelState.Victory, RankRows = [new(PlayerName: name, Initials: "ON")] },
            null, null, null);
        Hand.Wait(1);
        Assert.Equal((shown, "ON"), (Page().Rows[0].Name.Shown, Page().Rows[0].Initials.Shown));
    }

    [Fact]
    public void ThePageStaysHiddenUntilThePanelShowsItsResult()
    {
        var panel = new Node("Panel").Add<LudoMivelAAAResultPanelController>();
        var view = ResultPage.Build(new Node("Page"), panel);
        panel.Show(new() { HeroTitle = "You Win" }, null, null, null);
        app.Step(2);
        // Both matter: a page at alpha 0 that took hits would catch taps without being seen.
        Assert.Equal((0, false), (view.Group!.Alpha, view.Group.TakesHits));
    }

    [Fact]
    public void AResultAtRestAllocatesOnlyWhenItIsPainted()
    {
        Show("ResultGallery.LiveArenaDollar");
        Hand.Wait(2);
        var quiet = 0;
        for (var i = 0; i < 60; i++)
        {
            // Advanced before the measurement, so that what is counted is the work of the frame
            // itself.
            App.Clock.Advance(Hand.FrameSeconds);
            var before = GC.GetAllocatedBytesForCurrentThread();
            App.Frame.Step();
            if (GC.GetAllocatedBytesForCurrentThread() == before) quiet++;
        }
        // Up to 15 of the 60 frames may allocate, which leaves room for repaints while the page is
        // at rest.
        Assert.True(quiet >= 45, $"{quiet} of 60 frames");
    }

    static ResultPrototypeLayout Page() => (ResultPrototypeLayout)Find.First<ResultReferenceView>()!.Look;

    /// <summary>
    /// Searches from the root, so sparks outside the page's safe area are found too.
    /// </summary>
    static IEnumerable<SparkLayer> Sparkling() =>
        Page().Safe.Node.Root.AllBelow<SparkLayer>().Where(layer => layer.Count > 0);

    /// <summary>
    /// The one unit of slack allows for rounding between the height of the text and its box.
    /// </summary>
    static bool Fits(Label text) => !text.Typeset.IsCut && text.Typeset.Extent.Height <= text.Box.Height + 1;

    static bool Overlap(Box one, Box other)
    {
        // Both boxes are brought into the space of one root, since boxes under different parents
        // cannot be compared directly.
        var (a, b) = (one.BoundsIn(one.Node.Root.Box), other.BoundsIn(one.Node.Root.Box));
        var shared = Vector2.Min(a.Max, b.Max) - Vector2.Max(a.Min, b.Min);
        // The shared part has to exceed one unit both ways. Boxes that merely touch, or lie apart
        // and so give a negative size, do not overlap.
        return shared is { X: > 1, Y: > 1 };
    }

    static void Show(string scene)
    {
        App.Scenes.Load(scene);
        Hand.Wait(1.5);
    }
}
