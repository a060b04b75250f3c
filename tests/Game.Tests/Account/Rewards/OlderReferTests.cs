/*
 * Checks two older looks of the refer and rewards panels, opened as gallery scenes through Show,
 * which has to sign in and register the gallery entries before it can open one by name.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class OlderReferTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_stacked_panel_places_its_blocks_apart_and_copies_the_code()
    {
        Show("Refer.Stacked");
        Box[] blocks = [.. Find.Any("ReferEarnSummaryHero")!.Parent!.Children.Skip(1).Take(6)
            .Select(block => block.Box)];
        // Heights are divided by the scale 2.6257 to compare them in design units.
        Assert.Equal([126, 118, 183, 101, 290, 48], blocks.Select(block => (int)MathF.Round(block.Height / 2.6257f)));
        // Pairs each block with the next one. Y grows upwards, so the upper block's Y less its
        // height is its lower edge, and the gap of 31.51 is 12 design units times 2.6257.
        foreach (var (above, below) in blocks.Zip(blocks[1..]))
            Assert.Equal(31.51, above.Position.Y - above.Height - below.Position.Y, 1);
        Hand.Tap("ReferEarnSecondaryCopyButton");
        Assert.Equal(Find.Any("ReferEarnReferCodeText")!.Get<Label>()!.Text, App.Device.Clipboard.Text);
    }

    [Theory]
    [InlineData("Refer", "ReferEarn", true)]
    [InlineData("Rewards", "RewardsCenter", false)]
    public void The_polish_darkens_a_heros_texts_and_only_refers_brands_a_faint_one(
        string scene, string screen, bool isBranded)
    {
        Show(scene + ".Yellow");
        var (panel, hero) = (Find.Any(screen + "Panel"), Find.Any(screen + "V3Hero")!.Get<Picture>()!);
        Assert.Equal(Color.Hex("#665100"), Find.Any(screen + "V3HeroSubtitle")!.Get<Label>()!.Color);
        // Sets a faint colour by hand, so that the polish has something to replace; the refer
        // polish must turn it into the brand yellow, the rewards polish must not.
        hero.Color = new(0.9f, 0.9f, 0.3f, 0.3f);
        if (isBranded) LudoMivelAAAReferEarnPanelAuthoredPolish.ApplyVisualPolish(panel);
        else LudoMivelAAARewardsCenterPanelAuthoredPolish.ApplyVisualPolish(panel);
        Assert.Equal(isBranded, hero.Color == Color.Hex("#FFD52A"));
    }

    void Show(string scene)
    {
        app.SignIn("Amie");
        App.Scenes.Register(ReferGallery.Entries);
        app.Open("Legacy." + scene);
        Hand.Wait(1);
    }
}
