/*
 * Checks the sparks, confetti and moving symbol around a result by counting live sparks and
 * reading node positions after simulated time. Hand.Wait moves time on, while App.Clock.Scale = 0
 * makes the game stand still, which tells effects that run on real time from those that follow the
 * game. The shared effects field draws into one SparkLayer, which the Layer property looks up.
 */
using LudoMivel.Game.Legacy;

using static LudoMivel.Game.LudoMivelAAAResultPresentationMood;

namespace LudoMivel.Game.Tests.MatchArea;

public sealed class SparkTests : IDisposable
{
    readonly TestApp app = new();
    readonly LudoMivelAAAResultMoodFx effects = new Node("DynamicResultFx").Add<LudoMivelAAAResultMoodFx>();

    public void Dispose() => app.Dispose();

    [Fact]
    public void TheVictoryShowRunsWhileTheGameStandsStillAndPilesNothingUp()
    {
        // With the scale at zero the victory show must still advance, so it cannot depend on game
        // time. The confetti further down does the opposite.
        App.Clock.Scale = 0;
        effects.Play(Victory, Color.White);
        Hand.Wait(1);
        Assert.True(Layer.Count > 30);
        // After another minute the lower bound proves that the show still emits, the upper one
        // that old sparks are removed.
        Hand.Wait(60);
        Assert.InRange(Layer.Count, 1, 150);
    }

    [Fact]
    public void AnotherResultEndsTheShow()
    {
        effects.Play(Victory, Color.White);
        Hand.Wait(1);
        effects.Play(Defeat, Color.White);
        Assert.Equal(0, Layer.Count);
        // The wait catches bursts that the victory had scheduled and that would otherwise appear
        // during the defeat.
        Hand.Wait(3);
        Assert.Equal(0, Layer.Count);

        effects.Play(RunnerUp, Color.White);
        Hand.Wait(0.1);
        Assert.Equal(12, Layer.Count);
        // Switching the node off must empty the layer at once, or old sparks would be there when
        // it is switched on again.
        effects.Node.Active = false;
        Assert.Equal(0, Layer.Count);
    }

    /// <summary>Every Arena says "2 Winners", also to those who lost it.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(4, false)]
    public void APanelCelebratesOnlyAWin(int place, bool celebrates)
    {
        var refs = LudoMivelAAAResultPanelUiFactory.Build().Refs;
        var panel = refs.Root.Find(LudoMivelAAAResultPanelUiFactory.PanelPath)!;
        panel.Add<LudoMivelResultSceneProfessionalV1>();
        panel.Add<LudoMivelResultFireworksProfessionalV2>();
        refs.Root.Get<LudoMivelAAAResultPanelController>()!
            .Show(LudoMivelAAAResultPanelAllModes.BuildArena(place), null, null, null);
        Hand.Wait(0.5);
        // A show that was never built yields null, and null > 0 is false, so a loss passes both
        // without the node and with an empty layer.
        foreach (var show in (string[])["ResultFireworksProfessionalV2", "ResultProfessionalFireworks"])
            Assert.Equal(celebrates, panel.Child(show)?.Get<SparkLayer>()!.Count > 0);
    }

    [Fact]
    public void ConfettiFallsOnlyWhileTheGameRuns()
    {
        var confetti = new Node("Particles").Add<LudoMivelAAAResultPanelConfettiFx>();
        confetti.Play();
        Hand.Wait(2);
        var sparks = confetti.Node.GetBelow<SparkLayer>()!;
        var falling = sparks.Count;
        Assert.True(falling > 10);
        App.Clock.Scale = 0;
        Hand.Wait(5);
        Assert.Equal(falling, sparks.Count);
        confetti.Stop();
        Assert.Equal(0, sparks.Count);
    }

    [Fact]
    public void ASymbolReturnsToItsPlaceBetweenTwoMoods()
    {
        var glyph = new Node("Glyph").Add<Label>();
        glyph.Box.Position = new(5, 7);
        var stage = new Node("Stage").Add<LudoMivelAAAResultMoodVisual>(visual => visual.MoodGlyphText = glyph);
        stage.Apply(Victory, Color.White);
        Assert.Equal(("★", 0.58f, -8f), (glyph.Text, glyph.Box.Scale.X, glyph.Box.Turn));
        // The node is switched off after the symbol has been animated. Position, scale and turn
        // must all return to their first values, or the next mood would start from a shifted
        // symbol.
        Hand.Wait(3.3);
        stage.Node.Active = false;
        Assert.Equal((new(5, 7), new(1, 1), 0f), (glyph.Box.Position, glyph.Box.Scale, glyph.Box.Turn));
    }

    SparkLayer Layer => effects.Get<SparkLayer>()!;
}
