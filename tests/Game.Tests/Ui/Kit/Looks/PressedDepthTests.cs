/*
 * Pins down what the depth, lock and selection components do to a button's face, shadow, scale and
 * caption. Each test builds its button through the base class, with the component added while the
 * scene is built, then moves the pointer or changes state and compares exact colours and numbers.
 * Some tests add no look component at all and rely on the passes that run with the load hooks.
 */
using LudoMivel.Game.Legacy;
using static System.FormattableString;

namespace LudoMivel.Game.Tests.UiArea;

public sealed class PressedDepthTests : LooksTest
{
    /// <summary>
    /// Each row gives face colour and shadow offset at rest, then the same with the scale for hover
    /// and for press. In the second row the face goes from 090909 to 101010 under the pointer while
    /// the shadow drops from -3 to -5 and the button grows to 1.008; a press pulls the shadow in to
    /// -1 and shrinks it to 0.985.
    /// </summary>
    [Theory]
    [InlineData(typeof(Button3D), "090909 -5", "090909 -5", 1, "080808 -1", 0.985f)]
    [InlineData(typeof(LudoMivelButton3D), "090909 -3", "101010 -5", 1.008f, "060606 -1", 0.985f)]
    [InlineData(typeof(LudoMivelDropdown3D), "444455 -3", "444455 -5", 1.008f, "444455 -1", 0.985f)]
    [InlineData(typeof(LudoMivelClassicControl3D), "090909 -2", "101010 -3", 1.012f, "060606 -1", 0.975f)]
    [InlineData(typeof(LudoMivelHistoryControl3D), "090909 -4", "101010 -5", 1.01f, "060606 -1", 0.98f)]
    [InlineData(typeof(LudoMivelNotificationControl3D), "090909 -2", "101010 -5", 1.01f, "060606 -1", 0.98f)]
    [InlineData(typeof(LudoMivelNotificationFilterControl3D), "20201C -2", "282720 -5", 1.01f, "181814 -1", 0.98f)]
    [InlineData(typeof(LudoMivelHomeControl3D), "090909 -2", "101010 -4", 1.01f, "060606 -1", 0.98f)]
    [InlineData(typeof(LudoMivelMivelPayControl3D), "090909 -2", "101010 -4", 1.01f, "060606 -1", 0.98f)]
    [InlineData(typeof(LudoMivelMivelPaySubmitButtonVisualLock), "F9A418 -3", "FFB72D -6", 1.01f, "E8961D -1", 0.975f)]
    [InlineData(typeof(LudoMivelMivelShopControl3D), "1A1C18 -2", "22241F -5", 1.01f, "F09818 -1", 0.98f)]
    [InlineData(typeof(LudoMivelWalletAmountChip3D), "090909 -2", "101010 -4", 1.012f, "060606 -1", 0.98f)]
    [InlineData(typeof(LudoMivelWalletControl3D), "090909 -2", "101010 -4", 1.01f, "060606 -1", 0.98f)]
    [InlineData(typeof(LudoMivelWalletReviewButton3D), "444455 -3", "444455 -6", 1.012f, "444455 -1", 0.975f)]
    [InlineData(typeof(LudoMivelProfileControl3D), "FFFFFF -2", "FFFFFF -5", 1.01f, "FFFFFF -1", 0.98f)]
    public void Each_kind_follows_the_pointer_and_comes_back_at_rest_when_hidden_in_mid_press(
        Type kind, string rest, string hover, float grown, string pressed, float shrunk)
    {
        var button = OpenButton(node => node.Add(kind));
        // Look cuts the # and the alpha off the hex and truncates the shadow's Y towards zero, so
        // -2.5 would read as -2. The scale is compared exactly, so easing has to land on its
        // target and not just near it.
        Assert.Equal((rest, 1), Look());
        Hover(button);
        Assert.Equal((hover, grown), Look());
        Hold(button);
        Assert.Equal((pressed, shrunk), Look());
        // The pointer is still down here. Hiding has to drop the pressed state, and showing again
        // must start from rest without waiting for a frame.
        button.Node.Active = false;
        button.Node.Active = true;
        Assert.Equal((rest, 1), Look());

        // Ends the earlier press and takes the pointer away, so that the next Hold is a new press
        // on a button that is no longer interactable.
        LetGo(button);
        Leave();
        button.Interactable = false;
        Hold(button);
        Assert.Equal((rest, 1), Look());

        (string, float) Look() => (
            Invariant($"{button.TargetGraphic!.Color.ToHex()[1..7]} {(int)button.Node.GetExact<Shadow>()!.Distance.Y}"),
            button.Box.Scale.X);
    }

    /// <summary>
    /// Red is put on the face after the component is there. The home, pay and elite kinds bring it
    /// back to 090909 within 15 frames, while the wallet kind leaves it red. Of the four, only the
    /// home kind also disables the interactive effect.
    /// </summary>
    [Theory]
    [InlineData(typeof(LudoMivelHomeControl3D), "#090909", false)]
    [InlineData(typeof(LudoMivelMivelPayControl3D), "#090909", true)]
    [InlineData(typeof(LudoMivelWalletControl3D), "#F00", true)]
    [InlineData(typeof(LudoMivelEliteStaticVisualLock), "#090909", true)]
    public void A_lock_undoes_other_styling_and_some_switch_older_effects_off(Type kind, string face, bool isSpared)
    {
        var button = OpenButton(node => node.Add(kind));
        var effect = button.Node.Add<LudoMivelAAAPanelInteractiveFX>();
        button.TargetGraphic!.Color = Color.Hex("#F00");
        app.Step(15);
        Shows(face, button.TargetGraphic.Color);
        Assert.Equal(isSpared, effect.Enabled);
    }

    /// <summary>
    /// SetSelected alone leaves the face at its resting 090909. Once UsePersistentSelectedState is
    /// on, the chosen gold with a black caption wins over hover, and a press wins over both, with
    /// the caption back to white.
    /// </summary>
    [Fact]
    public void Being_chosen_shows_only_where_the_scene_asks_for_it_and_gives_way_to_a_press()
    {
        var button = OpenButton(node => node.Add<LudoMivelHistoryControl3D>());
        var tab = button.Get<LudoMivelHistoryControl3D>()!;
        tab.SetSelected(true);
        Shows("#090909", button.TargetGraphic!.Color);
        tab.UsePersistentSelectedState = true;
        Hover(button);
        Shows("#FFD52A", button.TargetGraphic.Color);
        Shows("#000", Caption(button).Color);
        Hold(button);
        Shows("#060606", button.TargetGraphic.Color);
        Shows("#FFF", Caption(button).Color);
    }

    /// <summary>
    /// With isDuel false the fill becomes a blue with alpha 1A, 26 of 255 or about a tenth, so the
    /// caption keeps the normal text colour on it. Check mark and outline share one gold.
    /// </summary>
    [Fact]
    public void A_chosen_entry_wears_its_mode_and_stays_readable()
    {
        var button = OpenButton(name: "ClassicEntry_50", dress: node =>
        {
            node.Filled("ClassicEntryActiveFill").Tint(Color.White);
            node.Centred("ClassicEntryCheck", 20, 20).Tint(Color.White);
            node.Add<LudoMivelClassicControl3D>();
        });
        button.Get<LudoMivelClassicControl3D>()!.SetSelected(true, isDuel: false);
        app.Step(2);
        Shows("#54CFFF1A", button.Node.Child("ClassicEntryActiveFill")!.Get<Picture>()!.Color);
        Shows("#F5A623", button.Node.Child("ClassicEntryCheck")!.Get<Picture>()!.Color);
        Shows("#F5A623", button.Get<Outline>()!.Color);
        Assert.Equal(AppVisualPalette.Text, Caption(button).Color);
    }

    /// <summary>
    /// The position is set only after the component has run for some frames, so the resting height
    /// must not be fixed when it is added. From 40 the hover lifts the card by 7.5 to 47.5, and
    /// leaving must give exactly 40, or repeated hovers would make it drift.
    /// </summary>
    [Fact]
    public void A_mode_card_rises_and_returns_to_exactly_where_its_layout_put_it()
    {
        var card = OpenButton(node => node.Add<LudoMivelHomeControl3D>(), "DuelCardButton");
        card.Box.Position = new Vector2(0, 40);
        Hover(card);
        Assert.Equal(47.5f, card.Box.Position.Y);
        Leave();
        Assert.Equal(40, card.Box.Position.Y);
    }

    /// <summary>
    /// Nobody calls SetSelected here: the tab is gold while MivelShopPacksPanel is active, and one
    /// frame after that panel is hidden it has its resting colour and a white caption.
    /// </summary>
    [Fact]
    public void A_shop_tab_follows_its_page()
    {
        var shop = Open(canvas => canvas.Filled("MivelShopHighVisPanel").With(shop =>
        {
            shop.Filled("MivelShopPacksPanel");
            Plain(shop, "MivelShopTab_Packs").Node.Carrying<LudoMivelMivelShopTabTextVisual>()
                .Add<LudoMivelMivelShopControl3D>(tab => tab.UsePersistentSelectedState = true);
        }));
        var tab = shop.GetBelow<Button>()!;
        Shows("#F9A418", tab.TargetGraphic!.Color);
        shop.FindBelow("MivelShopPacksPanel")!.Hidden();
        app.Step();
        Shows("#1A1C18", tab.TargetGraphic.Color);
        Shows("#FFF", Caption(tab).Color);
    }

    /// <summary>
    /// The owner sits on the button's parent, so the component has to look upwards for the screen
    /// kind. It switches itself off for Support and stays on for Money, yet the face keeps #445
    /// under the press in both cases.
    /// </summary>
    [Theory]
    [InlineData(ScreenKind.Support, false)]
    [InlineData(ScreenKind.Money, true)]
    public void The_general_button_keeps_out_of_screens_that_draw_their_own(ScreenKind screen, bool staysOn)
    {
        var button = OpenButton(node => node.Carrying<LudoMivelButton3D>().Parent!.Add<Owner>().Screen = screen);
        Hold(button);
        Assert.Equal(staysOn, button.Get<LudoMivelButton3D>()!.Enabled);
        Shows("#445", button.TargetGraphic!.Color);
    }

    /// <summary>
    /// The two cases differ only in the scene's name. The button carries no look of its own, so the
    /// gold must come from a pass that acts on DataSubmitButton in the one scene and leaves it
    /// alone in the other.
    /// </summary>
    [Theory]
    [InlineData(SceneNames.MivelPay, "#F9A418")]
    [InlineData(SceneNames.Wallet, "#445")]
    public void Only_MivelPay_gets_its_submit_buttons_locked_in_gold(string scene, string face)
    {
        var canvas = Open(canvas => Plain(canvas, "DataSubmitButton"), scene);
        app.Step(20);
        Shows(face, canvas.GetBelow<Picture>()!.Color);
    }
}
