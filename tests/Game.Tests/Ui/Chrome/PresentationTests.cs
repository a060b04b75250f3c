/*
 * Checks how panels, popups and backgrounds are presented: card sizes, scrolling, frames, theming
 * passes, full-screen artwork and the money panels. Tests hang their nodes under one wallet canvas
 * on a 1080 by 1920 screen, except the deletion card, which comes from a gallery scene. Those that
 * need a registry or the background boot it themselves, after the resources and nodes it is to
 * find are in place.
 */
namespace LudoMivel.Game.Tests.UiArea;

public sealed class PresentationTests : IDisposable
{
    readonly TestApp app = new();
    readonly Node canvas;

    public PresentationTests()
    {
        App.Screen.Size = new(1080, 1920);
        canvas = Stage.Canvas("WalletCanvas");
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Four more lines add 164, which is 41 each, and a confirm button needs 140 more than a close
    /// button. Forty lines end at 1728, which is 0.9 of the screen's height.
    /// </summary>
    [Theory]
    [InlineData(1, "OverlayCloseButton", 360), InlineData(5, "OverlayCloseButton", 524)]
    [InlineData(5, "ConfirmButton", 664), InlineData(40, "ConfirmButton", 1728)]
    public void A_card_is_as_high_as_its_texts_and_actions_need(int lines, string button, float height)
    {
        var card = canvas.Item("OverlayCard");
        var body = card.Filled("OverlayBodyScroll").Scrolling();
        for (var i = 0; i < lines; i++) body.Item("Line").Write("Short", 20, Font.Regular, Color.White);
        card.Item(button).Tappable();
        card.Add<OverlayPanelPresentation>().Fits = true;
        app.Step();
        // The width is 0.88 of 1080, whatever the card holds.
        Assert.Equal(950.4f, card.Box.Width, 0.1f);
        Assert.Equal(height, card.Box.Height, 0.1f);
    }

    [Fact]
    public void A_deletion_card_that_is_too_tall_scrolls_and_stays_where_it_was_dragged()
    {
        App.Scenes.Register(GalleryList.All);
        App.Scenes.Load("Chrome.DeleteAccount");
        app.Step(2);
        var card = Find.Any("Card")!;
        var view = card.GetAbove<ScrollView>()!;
        // A card that fits must not scroll, so the view starts switched off.
        Assert.False(view.Enabled);

        // Sixty lines make the card too tall for the screen, and hiding the cancel button leaves
        // the primary one to fill the row at 880.
        card.Child("Body")!.Get<Label>()!.Text = string.Join('\n', Enumerable.Repeat("A line", 60));
        card.Find("Buttons/CancelButton")!.Active = false;
        app.Step(2);
        // Zero is the lower end. Five more frames must not pull the view back to the top.
        view.VerticalPosition = 0;
        app.Step(5);
        Assert.True(view.Enabled);
        Assert.Equal(0, view.VerticalPosition, 0.01f);
        Assert.Equal(880, card.Find("Buttons/PrimaryButton")!.Box.Width);
    }

    /// <summary>
    /// A dialog needs its width: 400 is framed and 299 is not. A plain "Card" counts only below a
    /// popup root, and a dim sheet does not count at 400 either.
    /// </summary>
    [Theory]
    [InlineData("Page", "AskDialog", 400, 1), InlineData("Page", "AskDialog", 299, 0)]
    [InlineData("OfferPopupRoot", "Card", 400, 1), InlineData("Page", "Card", 400, 0)]
    [InlineData("Page", "DimSheet", 400, 0)]
    public void Without_the_theme_popups_get_one_frame(string above, string name, float width, int frames)
    {
        // The setting has to be registered before Boot, which then creates no theme registry and
        // leaves the popups to the style registry.
        App.Resources.Add(OverlayPolishSettings.ResourcePath, () => new OverlayPolishSettings { enabledTheme = false });
        var popup = canvas.Filled(above).Centred(name, width, 300).Tint(Color.Black).Node;
        OverlayThemeRegistry.Boot();
        LudoMivelPopupStyleRegistry.Boot();
        Hand.Wait(2);
        Assert.Null(Find.First<OverlayThemeRegistry>());
        // The count also fails if later passes add a second frame.
        Assert.Equal(frames, popup.AllBelow<LudoMivelPopupBorder>().Count);
    }

    [Fact]
    public void A_new_overlay_is_themed_in_its_first_frame_and_a_still_canvas_is_left_alone()
    {
        OverlayThemeRegistry.Boot();
        var passes = 0;
        // The replaced theme leaves a new child at each pass, so the passes change the canvas
        // themselves and must still come to rest.
        Find.First<OverlayThemeRegistry>()!.Theme = root => root.Item($"Face{++passes}");
        app.Step(2);
        // Counting starts anew here, because the first steps may theme what was there already.
        passes = 0;
        app.Step(3);
        Assert.Equal(0, passes);
        canvas.Filled("Overlay").Carrying<Canvas>();
        // A single step has to be enough, or the overlay would be seen undressed for a frame.
        app.Step();
        Assert.Equal(1, passes);
    }

    [Fact]
    public void The_artwork_covers_the_phone_cropped_from_wherever_it_hangs_and_still_shields()
    {
        // The backdrop hangs in a small square off the middle, with a canvas of its own, so
        // filling its parent would not cover the screen.
        var backdrop = canvas.Centred("Page", 300, 300, up: 200).Carrying<Canvas>().Carrying<HitTester>()
            .Filled("Backdrop").Show(FullPhoneBackground.ResourcePath, takesHits: true);
        FullPhoneBackground.Boot();
        Hand.Wait(1);
        // The size changes after the artwork was placed, so the layers must be fitted again.
        App.Screen.Size = new(1080, 2400);
        Hand.Wait(1);
        Assert.Equal(FullPhoneBackground.OuterName, canvas.Child(0).Name);
        // The old picture turns clear but goes on taking hits, so that taps do not fall through
        // the page.
        Assert.Equal((Color.Clear, true), (backdrop.Color, backdrop.TakesHits));
        Assert.Equal(2, canvas.AllBelow<TexturePicture>().Count);
        foreach (var layer in canvas.AllBelow<TexturePicture>())
        {
            // At 1080 by 2400 the screen is 0.45 as wide as it is high. A 9:16 picture is 0.5625,
            // so 0.8 of its width shows and 0.1 is cropped on either side.
            Assert.Equal(0.1f, layer.Source.X, 0.001f);
            Assert.Equal(0, Vector2.Distance(App.Screen.Size, layer.Box.ToScreen(layer.Box.Rect.Max)), 0.1f);
            Assert.Equal(0, layer.Box.ToScreen(layer.Box.Rect.Min).Length(), 0.1f);
        }
    }

    [Fact]
    public void A_scene_that_has_just_loaded_with_nothing_on_show_takes_no_tap()
    {
        var button = canvas.Centred("Button", 300, 300).Tint(Color.Black, takesHits: true).Node.Tappable().Node;
        FullPhoneBackground.Boot();
        Hand.Wait(0.1);
        App.Scenes.Show("Wallet", _ => Stage.Canvas("WalletCanvas"));
        // No frame runs between the load and this look, so nothing new may lie over the button
        // even for that moment.
        Assert.Equal(button, HitTest.At(App.Screen.Size / 2)?.Node);
    }

    [Theory]
    [InlineData("ProfilePanel", false), InlineData("WithdrawPanel", true)]
    public void A_panels_head_ends_yellow_or_as_a_head_card_and_a_chosen_chip_stays_chosen(string name, bool isCard)
    {
        var panel = canvas.Item(name);
        var head = panel.Item(name + "Head").Tint(Color.Black);
        var title = head.Node.Item("Inner").Item("Title").Write("Title", 50, Font.Bold, Color.Black);
        var chosen = panel.Item("Chip_1").Tint(new(1, 0.8f, 0)).Node.Tappable().Get<Picture>()!;
        var idle = panel.Item("Chip_2").Tint(Color.Black).Node.Tappable().Get<Picture>()!;
        LudoMivelAAAHomeThemeApplier.ApplyMoneyPanelTheme(panel);
        // The second pass meets colours and sizes that the first one wrote. The chosen chip must
        // still be known as chosen, and the title must not be resized again.
        LudoMivelAAAHomeThemeApplier.ApplyMoneyPanelTheme(panel);
        Assert.Equal(isCard ? (LudoMivelAAAHomeTheme.HeadFill, 32.64f) : (Color.Hex("#FFDF32"), 50),
            (head.Color, title.Size));
        Assert.Equal((LudoMivelAAAHomeTheme.ChipActiveFill, LudoMivelAAAHomeTheme.ChipIdleFill),
            (chosen.Color, idle.Color));
    }

    [Fact]
    public void The_redesigned_shop_keeps_its_look()
    {
        var shop = canvas.Item("MivelShopPanel").Tint(Color.White).With(panel => panel.Item("MivelShopMainCard"));
        LudoMivelAAAHomeThemeApplier.ApplyAllMoneyPanels(canvas);
        Assert.Equal(Color.White, shop.Color);
        // The main card is what marks the redesigned shop; without it the same call paints the
        // panel like the others.
        shop.Node.Child(0).DestroyNow();
        LudoMivelAAAHomeThemeApplier.ApplyAllMoneyPanels(canvas);
        Assert.Equal(LudoMivelAAAHomeTheme.PanelBg, shop.Color);
    }
}
