namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>How the buttons of the modes' panels show a press.</summary>
public sealed class PressedLookTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(SceneNames.Elite, "ElitePanelBackButton ElitePanelHistoryButton", true)]
    [InlineData(SceneNames.Practice, "PlayFreePanelBackButton PlayFreePanelHistoryButton", true)]
    [InlineData(SceneNames.Classic, "ClassicPanelBackButton ClassicPanelHistoryButton", false)]
    [InlineData(SceneNames.GlobalCombat, "CombatMivelShopButton", false)]
    public void A_held_button_shrinks_and_only_some_darken(string scene, string names, bool isTinted)
    {
        app.SignIn("Amie");
        app.Open(scene);
        Hand.Wait(1);
        foreach (var node in names.Split(' ').Select(name => Find.Active(name)!))
        {
            foreach (var part in node.All<Component>())
            {
                (part as IPointerEnter)?.OnPointerEnter(new());
                (part as IPointerPress)?.OnPointerPress(new());
            }
            Hand.Wait(0.3);
            Assert.Equal((isTinted, true), (node.Get<Picture>()!.Tint.R < 0.9f, node.Box.Scale.X < 0.999f));
        }
    }

    [Theory, InlineData(SceneNames.Classic, "ClassicCta"), InlineData(SceneNames.Elite, "EliteCta")]
    public void The_icon_and_the_arrow_of_the_main_button_sway(string scene, string parts)
    {
        app.SignIn("Amie");
        app.Open(scene);
        Hand.Wait(1);
        foreach (var part in (string[])["IconGlyph", "Arrow"])
        {
            var box = Find.Active(parts + part)!.Box;
            var turn = box.Turn;
            Hand.Wait(0.4);
            Assert.NotEqual(turn, box.Turn);
        }
    }
}
