/*
 * Checks the colour, font and size of button captions, and the green fills that are turned orange.
 * Most tests open a button through LooksTest with an authored look and compare what is shown after
 * the styling has run. Others change the fill, the owners or the tree later and step the app,
 * since styling has to follow such changes.
 */
namespace LudoMivel.Game.Tests.UiArea;

public sealed class ButtonTypeTests : LooksTest
{
    /// <summary>
    /// White turns black on solid gold but stays on gold of alpha 66, where the page shows through.
    /// On dark blue a dark label turns light and keeps its alpha of 80.
    /// </summary>
    [Theory]
    [InlineData("#FFC733", "#FFF", "#000")]
    [InlineData("#FFC73366", "#FFF", "#FFF")]
    [InlineData("#B3CCFF", "#1A1A1A", "#1A1A1A")]
    [InlineData("#17314E", "#1A1A1A80", "#F9FBFF80")]
    public void A_label_can_be_read_on_its_fill(string face, string authored, string shown) => Shows(shown,
        Caption(OpenButton(node => node.GetBelow<Label>()!.Color = Color.Hex(authored), face: face)).Color);

    [Theory]
    [InlineData("#CCE", "#FFF")]
    [InlineData("#17314E", "#F9FBFF")]
    public void A_label_gets_a_light_colour_back_when_the_gold_goes(string face, string shown)
    {
        var button = OpenButton(face: "#FFC733");
        // The glow stays gold after the fill changes, so the label must go by the button's fill
        // and not by what lies on it.
        button.Node.Filled("GoldGlow").Tint(Color.Hex("#FFC733"));
        app.Step();
        button.TargetGraphic!.Color = Color.Hex(face);
        app.Step();
        Shows(shown, Caption(button).Color);
    }

    /// <summary>
    /// "Join now" is known by its words, spaces and all, even at 100 wide. "Standard" needs width:
    /// 400 counts and 200 does not. Tabs and selectors are no calls to action at 400 either.
    /// </summary>
    [Theory]
    [InlineData("ButtonA", "  Join now ", 100, true)]
    [InlineData("ButtonPrimary", "5 coins", 400, false)]
    [InlineData("PlayTab", "Play", 400, false)]
    [InlineData("Card", "Standard", 200, false)]
    [InlineData("Card", "Standard", 400, true)]
    [InlineData("FeeSelector", "Standard", 400, false)]
    [InlineData("Card", "OK", 100, true)]
    public void Calls_to_action_are_known_by_name_words_and_shape(string name, string text, int width, bool isAction)
    {
        var caption = Caption(OpenButton(node => node.Box.SetWidth(width), name, text));
        Assert.Equal(isAction, caption.Get<CtaLabelStyle>() is not null);
        Assert.Equal(isAction ? Font.Bold : Font.SemiBold, caption.Font);
    }

    [Theory]
    [InlineData(10, 15.5f)]
    [InlineData(18, 18)]
    [InlineData(36, 20)]
    public void A_call_to_action_keeps_its_size_within_limits_however_it_is_pressed(float authored, float shown)
    {
        // Limits are given in units of a screen 430 wide, so 15.5 becomes about 38.93 on 1080.
        const float unit = 1080 / 430f;
        var button = OpenButton(node => node.GetBelow<Label>()!.Size = authored * unit, text: "Join");
        // The size is read while the button is held, when a motion could have changed it.
        Hold(button);
        Assert.Equal(shown * unit, Caption(button).MaxSize, 0.01);
    }

    /// <summary>
    /// Alpha 14 is about 0.08, so the caption is read against the page and not against the white
    /// fill.
    /// </summary>
    [Theory]
    [InlineData("#FFFFFF", false), InlineData("#FFFFFF14", true)]
    public void A_call_to_action_is_light_where_the_page_shows_through(string face, bool isLight) =>
        Assert.Equal(isLight, Caption(OpenButton(text: "Join", face: face)).Color.R > 0.5f);

    [Fact]
    public void An_older_caption_gets_whole_sizes_and_a_shadow()
    {
        // PlainLabel is a different component from Label, so it has to be styled separately.
        var button = OpenButton(node => node.Filled("Old").Add<PlainLabel>().Text = "Continue", face: "#FFC733");
        var text = button.Node.GetBelow<PlainLabel>()!;
        Assert.Equal((39, 36, 0.18f), (text.MaxSize, text.MinSize, text.Get<Shadow>()!.Color.A));
    }

    [Fact]
    public void The_screen_that_comes_first_chooses_the_font_for_as_long_as_it_owns_the_label()
    {
        var button = OpenButton();
        var outer = button.Node.Parent!.Add<Owner>(own => (own.Screen, own.Font) = (ScreenKind.Result, Font.Black));
        // This owner sits nearer to the label but came second, so it has to wait.
        button.Node.Add<Owner>(own => (own.Screen, own.Font) = (ScreenKind.Home, Font.Medium));
        app.Step();
        Assert.Equal(Font.Black, Caption(button).Font);
        // None gives up the claim, and the next owner's font must show after one step.
        outer.Screen = ScreenKind.None;
        app.Step();
        Assert.Equal(Font.Medium, Caption(button).Font);

        var text = Caption(button).Node;
        // Ownership follows the tree: it ends as soon as the label is taken out and returns with
        // it. It covers only what the owner claims, here the font and not the scrolling.
        text.SetParent(null);
        Assert.False(ScreenOwners.Owns(text, Styling.Font));
        text.SetParent(button.Node);
        Assert.True(ScreenOwners.Owns(text, Styling.Font));
        Assert.False(ScreenOwners.Owns(text, Styling.Scrolling));
    }

    /// <summary>
    /// Alpha is kept when the colour changes. Teal and light green stay as they are, and so does a
    /// green too faint to see.
    /// </summary>
    [Theory]
    [InlineData("#2ECC71", "#F9A418")]
    [InlineData("#4CAF5080", "#F9A41880")]
    [InlineData("#1ABC9C", "#1ABC9C")]
    [InlineData("#8BC34A", "#8BC34A")]
    [InlineData("#2ECC7105", "#2ECC7105")]
    public void Green_turns_orange_but_not_on_icons(string authored, string shown)
    {
        var button = OpenButton(face: authored, dress: node =>
        {
            // Both children have the same colour and size, so only the name can tell the fill from
            // the icon.
            node.Centred("ActiveFill", 9, 9).Tint(Color.Hex(authored));
            node.Centred("ActiveIcon", 9, 9).Tint(Color.Hex(authored));
        });
        Shows(shown, button.TargetGraphic!.Color);
        Shows(shown, button.Node.Child("ActiveFill")!.Get<Picture>()!.Color);
        Shows(authored, button.Node.Child("ActiveIcon")!.Get<Picture>()!.Color);
    }

    [Fact]
    public void The_green_player_stays_green()
    {
        // The same green turns orange on an ordinary button; below a seat in the gameplay scene it
        // marks a player and must stay.
        var canvas = Open(canvas => Plain(canvas.Hung("Seat2", Anchor.Middle, Vector2.Zero, Vector2.One), "Roll",
            face: "#2ECC71"), SceneNames.Gameplay);
        Shows("#2ECC71", canvas.GetBelow<Picture>()!.Color);
    }
}
