/*
 * Checks the runtime styling of Elite's parts on small scenes built by hand, without home or a
 * backend. The tests repeat an action that could add up, such as showing or restyling, and then
 * compare the result with fixed numbers.
 */
namespace LudoMivel.Game.Tests.LobbyArea;

public sealed class EliteLookTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_floating_button_bobs_about_one_place_however_often_it_is_hidden()
    {
        Node button = null!;
        App.Scenes.Show("Test", _ => button = Stage.Canvas("Canvas").Item("EliteFloatingButton"));
        LudoMivelAAAElitePanelVisualUtility.PolishFloatingButtonNear(button);
        for (var showing = 0; showing < 5; showing++)
        {
            button.Active = true;
            Hand.Wait(0.2);
            // 44 is the height at rest, so any other value shows that the bob is running.
            Assert.NotEqual(44, button.Box.Position.Y);
            button.Active = false;
        }
        // Five showings must neither move the resting place nor add a second child.
        Assert.Equal((new Vector2(-34, 44), 1), (button.Box.Position, button.ChildCount));
    }

    [Fact]
    public void Opening_the_panel_leaves_it_scrolled_where_it_was()
    {
        Node panel = null!;
        LudoMivelAAAElitePanelVisualUtility.Join();
        App.Scenes.Show("Test", _ =>
        {
            panel = Stage.Canvas("Canvas").Filled("ElitePanel");
            panel.Filled("Scroll").Scrolling().Item("Long").FixedHeight(9000);
        });
        Hand.Wait(0.1);
        var scroll = panel.GetBelow<ScrollView>()!;
        scroll.VerticalPosition = 0.5f;
        // The call asks for the top, and still the place set above must hold.
        LudoMivelAAAHomePanelLayoutRuntime.RefreshOnOpen(panel, panel.Name, scrollToTop: true);
        Hand.Wait(0.1);
        Assert.Equal(0.5f, scroll.VerticalPosition, 2);
    }

    [Fact]
    public void A_tier_without_a_colour_state_is_marked_by_its_motion_and_keeps_its_size()
    {
        Button card = null!;
        App.Scenes.Show("Test", _ =>
        {
            Stage.Input();
            card = Stage.Canvas("Canvas").Filled("EliteDuelEntryGrid").Centred("EliteEntry_1", 300, 200)
                .RoundFace(Color.Black).Pressable().Get<Button>()!;
            card.Node.Centred("EliteEntryCheck", 30, 30).RoundFace(Color.Black);
        });
        LudoMivelAAAElitePanelVisualUtility.RuntimeMode = EliteVisualRuntimeMode.BakedScene;
        card.Clicked.Add(() => LudoMivelAAAElitePanelVisualUtility.StyleEntryButton(card, selected: true, duel: true));
        // Each tap styles the card again, so a scale that multiplied itself would have grown ten
        // times over.
        for (var tap = 0; tap < 10; tap++) Hand.Tap("EliteEntry_1");
        Hand.Wait(0.5);
        Assert.Equal(Color.Hex("#FF5C7A"), card.Get<Outline>()!.Color);
        Assert.Equal(1.2f, Find.Active("EliteEntryCheck")!.Box.Scale.X, 3);
        // The range leaves room for a slight pulse around full size, not for growth that adds up.
        Assert.InRange(card.Box.Scale.X, 0.999f, 1.019f);
    }
}
