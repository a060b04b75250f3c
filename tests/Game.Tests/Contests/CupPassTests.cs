/*
 * Runs the building and repairing steps on panels that are already filled, where a careless step
 * would double a part or move it. The first test opens older panels from the gallery, the second
 * disturbs a running one, and the third makes one step fail. All go through the whole app, with
 * Amie signed in.
 */
namespace LudoMivel.Game.Tests.ContestsArea;

/// <summary>The steps that build a contest's panel, on a panel that already holds something.</summary>
public sealed class CupPassTests : IDisposable
{
    readonly WholeApp app = new();

    public CupPassTests() => app.SignIn("Amie");

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("Cup.Polished", "Join Free", "Cup", "RideroVarPanelBackButton"),
        InlineData("Cup.Polished.Grid", "Join Now", "Combat", "GlobalCombatPanelBackButton")]
    public void An_older_panel_becomes_todays_with_one_of_each(
        string scene, string join, string prefix, string back)
    {
        app.OpenGallery(scene);
        Hand.WaitFor(join);
        // Single fails if a second part of that name exists anywhere, and Same makes sure that the
        // one found sits below the controller.
        foreach (var part in (string[])[prefix + "MainButton", prefix + "ModeHero", prefix + "TitleText", back])
            Assert.Same(Find.First<CupPanelController>()!.Node.FindBelow(part), Assert.Single(Find.Named(part)));
        Assert.False(Hand.Sees(prefix + "RulesRowButton"));
        Hand.Tap(back);
        Assert.False(Hand.Sees(prefix + "MainButton"));
        Assert.Empty(app.Errors);
    }

    [Theory, InlineData("LocalCupScene", "Cup"), InlineData("GlobalCombatScene", "Combat")]
    public void A_running_panel_is_put_back_in_its_order_only_where_that_is_allowed(string scene, string prefix)
    {
        app.Open(scene);
        Hand.Wait(1);
        var (panel, hero) = (Find.First<CupPanelController>()!.Node, Find.Any(prefix + "ModeHero")!);
        var place = hero.SiblingIndex;
        // Puts the hero out of its place, so that a repair that does nothing can be told from one
        // that works.
        hero.MoveLast();
        Repair();
        Assert.NotEqual(place, hero.SiblingIndex);
        // With the switch off the first repair left the hero where it was; the same call now has
        // to bring it back.
        CupLook.ApplyRuntimeLayoutPolish = true;
        Repair();
        Assert.Equal(place, hero.SiblingIndex);

        void Repair()
        {
            LudoMivelAAARideroVarPanelVisualUtility.RepairBakedLocalCupSceneLayout(panel);
            LudoMivelAAAGlobalCombatPanelVisualUtility.RepairBakedGlobalCombatSceneLayout(panel);
        }
    }

    /// <summary>
    /// The sideways list makes a step fail, yet the score and the main button must still be built,
    /// and the log must hold exactly one line about it.
    /// </summary>
    [Fact]
    public void A_step_that_fails_is_told_once_and_stops_no_other()
    {
        App.Scenes.Register([new SceneEntry("Odd", _ =>
        {
            Stage.Input();
            var panel = Stage.Canvas("Canvas").Filled("RideroVarPanel");
            // Its list runs sideways, and an object can have only one layout.
            panel.Filled("SheetCard").Filled("Inner").Filled("Scroll").Filled("Content").Row();
            CupLook.Orange.Apply(panel);
        })]);
        app.Open("Odd");
        Assert.Single(app.Log.Lines, line => line.Text.StartsWith("[LocalCupAuthoredPolish] Step"));
        Assert.True(Find.Active("CupBestScoreText") is not null && Hand.Sees("CupMainButton"));
    }
}
