/*
 * Checks how buttons move when held, hovered or entered by key, and how broken ones are repaired
 * or answered for. Tests open a button through the LooksTest base, which also gives the helpers
 * for holding, hovering and leaving. What a button shows at rest is the reference: motion may
 * change scale, place and colour for a while, but has to give them back exactly.
 */
using LudoMivel.Game.Legacy;
using static LudoMivel.Game.LudoMivelAAAPanelInteractiveFxKind;

namespace LudoMivel.Game.Tests.UiArea;

public sealed class ButtonMotionTests : LooksTest
{
    /// <summary>
    /// The factor applies to the button's own scale: without an added motion, 2 * 0.965 gives 1.93
    /// while held.
    /// </summary>
    [Theory]
    [InlineData(null, 0.965f)]
    [InlineData(typeof(ContinueButtonClickPop), 0.92f)]
    [InlineData(typeof(LudoMivelCinematicButtonFX), 0.94f)]
    [InlineData(typeof(LudoMivelAAAPanelPrototypeFxHost), 0.975f)]
    public void Repairs_in_mid_press_never_shrink_a_button_for_good(Type? motion, float held)
    {
        // A scale of 2 exposes a motion that goes back to 1 instead of to what it found.
        var button = OpenButton(node => node.Box.Scale = new Vector2(2));
        if (motion is not null) button.Node.Add(motion);
        for (var i = 0; i < 3; i++)
        {
            Hold(button);
            Assert.Equal(2 * held, button.Box.Scale.X, 0.0001);
            // Repair and refresh come while the button is small. If they took that for its rest,
            // three rounds at 0.965 would leave it at about 1.80.
            LudoMivelRuntimeButtonSafetyManager.RepairButton(button);
            button.Get<LudoMivelAAAPanelInteractiveFX>()?.RefreshBaseMotion();
            LetGo(button);
        }
        // A tap elsewhere and leaving end what the pointer may still hold, so that the true rest
        // is compared.
        Hand.TapAt(Vector2.One);
        Leave();
        Assert.Equal(new Vector2(2), button.Box.Scale);
        Shows("#445", button.TargetGraphic!.Color);
    }

    [Fact]
    public void A_button_pinned_by_its_corner_is_pressed_towards_its_middle()
    {
        // Scaling alone would draw the button towards this corner, so the press has to shift its
        // position as well to keep the middle still.
        var button = OpenButton(node => node.Box.Pivot = new Vector2(0.1f, 0.9f));
        var middle = button.Box.ToScreen(button.Box.Rect.Center);
        Hold(button);
        Assert.NotEqual(Vector2.One, button.Box.Scale);
        Assert.Equal(0, Vector2.Distance(middle, button.Box.ToScreen(button.Box.Rect.Center)), 0.01);
    }

    [Theory]
    [InlineData(typeof(LudoMivelCinematicButton))]
    [InlineData(typeof(LudoMivelButtonSfxAnimator))]
    public void Enter_dips_a_button_and_lets_it_up_again(Type motion)
    {
        var button = OpenButton(node => node.Add(motion));
        button.Select();
        // No pointer takes part: the dip must show right after the key, and fifteen steps later
        // the scale must be exactly 1.
        Hand.Press(Key.Enter);
        Assert.InRange(button.Box.Scale.X, 0.94f, 0.99f);
        app.Step(15);
        Assert.Equal(Vector2.One, button.Box.Scale);
    }

    [Fact]
    public void A_hovered_row_follows_its_layout_and_its_new_colour()
    {
        var row = OpenButton(node => node.Carrying<Outline>().Carrying<LudoMivelAAAPanelPrototypeFxHost>());
        Hover(row);
        Assert.Equal(0.72f, row.Get<Outline>()!.Color.A, 0.001);
        (row.Box.Position, row.TargetGraphic!.Color) = (new Vector2(0, 20), Color.Hex("#123"));
        // The layout and the colour changed during the hover, so the effect must take both as the
        // new rest.
        app.Step();
        // The hover's lift of 2.51 comes on top of the new 20, and leaving takes off just that.
        Assert.Equal(22.51f, row.Box.Position.Y, 0.01);
        Leave();
        Assert.Equal(20, row.Box.Position.Y);
        Shows("#123", row.TargetGraphic.Color);
    }

    [Fact]
    public void A_pressed_depth_control_shares_its_button_with_no_other_motion()
    {
        var chip = OpenButton(node => node.Carrying<LudoMivelWalletAmountChip3D>(), "WalletDepositAmount50");
        // The chip already moves by itself, so no second motion may be added; two would multiply
        // their scales and miss 0.98.
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnButton(chip);
        Hold(chip);
        Assert.Equal(0.98f, chip.Box.Scale.X);
        Shows("#060606", chip.TargetGraphic!.Color);
    }

    /// <summary>
    /// Parts of a name can compete: "Share" alone makes a primary button, but ShareCopyButton is a
    /// row. A null kind means that the dim button gets no effect at all.
    /// </summary>
    [Theory]
    [InlineData("ReferHelpHeaderButton", IconButton)]
    [InlineData("FilterCloseButton", IconButton)]
    [InlineData("WithdrawSavedAccount_1", Chip)]
    [InlineData("ShareButton", PrimaryButton)]
    [InlineData("ShareCopyButton", ListRow)]
    [InlineData("SavedCards", ListRow)]
    [InlineData("WalletDepositButton", ListRow)]
    [InlineData("Offer_3", ActionCard)]
    [InlineData("OverlayDimButton", null)]
    public void The_name_tells_the_effect(string name, LudoMivelAAAPanelInteractiveFxKind? kind) => Assert.Equal(kind,
        OpenButton(node => node.Add<LudoMivelAAAPanelPrototypeFxHost>(), name)
            .Get<LudoMivelAAAPanelInteractiveFX>()?.Kind);

    [Fact]
    public void A_dead_back_button_asks_its_panel_then_whoever_is_shown_and_a_live_one_nobody()
    {
        var asked = new List<string>();
        var button = OpenButton(node => node.Parent!.Add<Panel>().Asked = asked, "ShopBackButton");
        // This handler comes first and with 9 against 0, but its node is hidden, so it must be
        // passed over.
        App.Back.Add(new Node("Cached").Hidden().Add<Owner>(), 9, () => Answer("hidden"));
        App.Back.Add(button, 0, () => Answer("shown"));
        Hand.Tap(button.Node);
        // The panel answered false, so the question went on to the shown handler, whose true ended
        // it.
        Assert.Equal(["panel", "shown"], asked);

        // The listener empties the list while it runs. Whether the button is alive must therefore
        // be judged before the click, or it would seem dead afterwards.
        button.Clicked.Add(button.Clicked.RemoveAll);
        Hand.Tap(button.Node);
        Assert.Equal(2, asked.Count);

        bool Answer(string who)
        {
            asked.Add(who);
            return true;
        }
    }

    [Fact]
    public void A_button_that_comes_late_and_takes_no_hits_is_repaired()
    {
        // The canvas opens empty, so the button misses whatever is done at opening and depends on
        // a later sweep.
        var canvas = Open(_ => { });
        var button = Plain(canvas, "Late");
        (button.TargetGraphic!.TakesHits, button.TargetGraphic) = (false, null);
        Hand.Wait(0.6);
        // The sweep has to find the graphic again as well as switch its hits on.
        Assert.True(button.TargetGraphic?.TakesHits);
    }

    [Fact]
    public void A_panel_has_one_glow_behind_its_content()
    {
        var panel = Open(canvas => canvas.Filled("SheetCard").Filled("Inner").Filled("Scroll"));
        var template = Node.Template("Glow").Carrying<Picture>();
        // The glow is attached twice on purpose; the list below has room for one.
        LudoMivelSharedPanelFx.AttachGoldGlow(panel, template);
        var glow = LudoMivelSharedPanelFx.AttachGoldGlow(panel, template)!;
        // Earlier children are drawn first, so the glow lies behind the scroll, inside the
        // innermost holder and not on the card.
        Assert.Equal(["WalletCinematicBg", "Scroll"], glow.Parent!.Children.Select(child => child.Name));
        Assert.False(glow.Get<Picture>()!.TakesHits);
    }

    sealed class Panel : Component, ILudoMivelAAAPanelBackHandler
    {
        public List<string> Asked { get; set; } = [];

        public bool TryHandleBack()
        {
            Asked.Add("panel");
            return false;
        }
    }
}
