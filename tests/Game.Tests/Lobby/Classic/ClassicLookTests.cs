/*
 * Checks how Classic's panel looks and moves, using gallery scenes in a small test app without
 * signing in. Most tests call Open, act on nodes found by name, and step the app some frames
 * before reading colors, because these follow a change a little later. The bake test builds its
 * own panel instead, as it needs to look at it before and after the scene is up.
 */
using static LudoMivel.Game.LudoMivelAAAClassicPanelVisualUtility;

namespace LudoMivel.Game.Tests.LobbyArea;

public sealed class ClassicLookTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_second_bake_adds_nothing_and_none_runs_in_the_app()
    {
        Node panel = null!;
        App.Scenes.Show("Test", _ =>
        {
            panel = ClassicScene.BuildPanel();
            var once = Inventory(panel);
            ApplyAuthoredStructuralBake(panel);
            Assert.Equal(once, Inventory(panel));
        });
        // The inventory does not see texts, so a changed title shows whether a bake still rewrites
        // labels once the scene is up.
        var title = panel.FindBelow("ClassicEntryTitle")!.Get<Label>()!;
        title.Text = "Kept";
        ApplyAuthoredStructuralBake(panel);
        Assert.Equal("Kept", title.Text);
    }

    [Fact]
    public void A_tapped_card_alone_is_lit_and_many_taps_leave_it_its_size()
    {
        Open();
        var (before, card) = (Find.Active("ClassicEntry_100")!, Find.Active("ClassicEntry_25")!);
        // Were each tap to start its animation from the size the last one had reached, the card
        // would grow or shrink bit by bit; twenty taps make such a drift visible. The steps below
        // let the last animation end before the scale is compared with 1.
        for (var tap = 0; tap < 20; tap++) Hand.Tap("ClassicEntry_25");
        Hand.Tap("ClassicDuelSwitch");
        app.Step(30);

        var colors = card.Get<EntryColorState>()!.Colors;
        Assert.Equal((colors.Active, colors.Normal), (card.Get<Picture>()!.Color, before.Get<Picture>()!.Color));
        Assert.Equal(Color.White, card.FindBelow("ClassicEntryAmount")!.Get<Label>()!.Color);
        Assert.Equal(1, card.Box.Scale.X, 3);
    }

    [Fact]
    public void The_action_button_follows_the_sub_mode_and_dims_when_it_is_off()
    {
        Open();
        var action = Find.Active("ClassicFixedActionButton")!;
        Assert.Equal(ActionColors.Amber.Normal, action.Get<Picture>()!.Color);
        Hand.Tap("ClassicArenaSwitch");
        app.Step(2);
        Assert.Equal(ClassicPalette.ArenaBlue, action.Get<Picture>()!.Color);
        // The button is switched off directly, without a tap, so the color must come from watching
        // its state.
        action.Get<Button>()!.Interactable = false;
        app.Step(2);
        Assert.Equal(action.Get<ActionColorState>()!.DisabledBackground, action.Get<Picture>()!.Color);
    }

    [Fact]
    public void The_board_spins_and_is_put_back_when_its_motion_is_switched_off()
    {
        Open();
        var board = Find.Active("ClassicHeroBoard")!;
        var motion = board.Add<LudoMivelAAAClassicHeroBoardMotionFX>();
        app.Step(120);
        // The range leaves room for small differences in timing after 120 steps.
        Assert.InRange(board.Box.Turn, 15, 25);
        motion.Enabled = false;
        // No step lies between switching off and this check, so the resting turn of -7 and the
        // zero position must be restored at once.
        Assert.Equal((-7f, Vector2.Zero), (board.Box.Turn, board.Box.Position));
    }

    [Fact]
    public void Every_text_has_its_French()
    {
        Open();
        Assert.Empty(French.Missing("Nigeria"));
        Hand.Tap("ClassicArenaSwitch");
        Assert.Empty(French.Missing("Nigeria"));
    }

    void Open()
    {
        App.Scenes.Show("Test", ClassicGallery.Entries[0].Build);
        app.Step(3);
    }

    /// <summary>
    /// Lists each node's path with its number of components, in tree order. An added node lengthens
    /// the list and an added component changes a number, so two equal lists mean that nothing was
    /// added.
    /// </summary>
    static List<string> Inventory(Node root)
    {
        List<string> all = [];
        foreach (var node in root.SelfAndBelow()) all.Add($"{node.FullPath} {node.Components.Count}");
        return all;
    }
}
