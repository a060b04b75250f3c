/*
 * Loads each result sample in the older panel's scene and compares the page with the model that
 * the sample builds. It checks the title, the room between words and symbol, and the size and
 * visibility of the primary button.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public sealed class OlderResultTests : IDisposable
{
    readonly TestApp app = new();

    /// <summary>
    /// The gallery scenes are registered too, since the test loads its scenes by name.
    /// </summary>
    public OlderResultTests() => App.Scenes.Register([.. SceneList.All, .. GalleryList.All]);

    public void Dispose() => app.Dispose();

    /// <summary>Alone, and with words that end where the symbol's stage begins.</summary>
    [Fact]
    public void TheOlderPanelShowsEveryResult()
    {
        foreach (var (name, build) in ResultSamples.All)
        {
            App.Scenes.Load($"Legacy.Result.{name}");
            Hand.Wait(1);
            // The newer view must be absent, or the checks below could pass on a page that it
            // covers.
            Assert.Null(Find.First<ResultReferenceView>());
            var panel = Find.First<LudoMivelAAAResultPanelController>()!.Node;
            Assert.Equal(build().HeroTitle, panel.FindBelow("HeroTitle")!.Get<Label>()!.Text);
            // Measured in the panel's own space, as are the texts, so that the edges can be
            // compared although the nodes have different parents.
            var stage = panel.FindBelow("MivelStage")!.Box.BoundsIn(panel.Box);
            foreach (var text in panel.FindBelow("HeroCopy")!.AllBelow<Label>())
                Assert.True(text.Box.BoundsIn(panel.Box).Max.X <= stage.Min.X, $"{name}: {text.Text}");
            var button = panel.FindBelow("PrimaryButton")!;
            Assert.Equal(LudoMivelAAAResultPanelUiFactory.S(44), button.Box.Height, 1);
            // Behind more than two players the page scrolls.
            if (!build().IsTournament && build().RankRows.Count <= 2) Assert.True(Hand.SeesUncovered(button.Name), name);
        }
    }
}
