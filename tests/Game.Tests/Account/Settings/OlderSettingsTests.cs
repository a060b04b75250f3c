/*
 * Exercises the older settings pages, one generation at a time. Open starts the app directly in
 * the named gallery scene, and the tests then tap through it and read the stored settings, the
 * nodes and their sizes. The short waits let sheets finish moving before they are measured or
 * tapped. Two tests go without a page of their own: one measures a bare node, and one sets a live
 * dialog beside the older card.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class OlderSettingsTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_older_panel_shows_one_sheet_at_a_time_and_Back_closes_it()
    {
        Open("Panel");
        Hand.Tap("SettingsGoldEffectsSwitch");
        // The default of 1 is returned when nothing is stored, so 0 proves that the tap was saved.
        Assert.Equal(0, App.Settings.GetInt("settings_gold_effects_on", 1));
        Hand.Tap("SettingsLanguageRow");
        Hand.Wait(0.4);
        Assert.Equal(54, Find.Active("SettingsActionSheet")!.Box.Position.Y);
        Hand.Tap("SettingsLanguageOption_French");
        Assert.Equal("fr", App.Settings.GetText("LANGUAGE_CODE"));

        var panel = Find.First<LudoMivelAAASettingsPanelController>()!;
        Hand.Back();
        Hand.Wait(0.4);
        Hand.Tap(Find.Active("Sheets")!.Child("legal")!);
        Hand.Wait(0.4);
        Assert.True(Hand.Sees("SettingsLegalOption_Terms") && !Hand.Sees("SettingsLanguageOption_French"));
        Hand.Back();
        Hand.Wait(0.4);
        // False means that nothing was left to close: Back had already shut the legal sheet, and
        // no language sheet lay hidden beneath it.
        Assert.False(panel.TryHandleBack());
        Assert.Equal(panel.Node, Find.Any("SettingsSheetOverlay")!.Parent);
    }

    [Fact]
    public void The_older_language_page_changes_the_language_and_marks_it()
    {
        Open("Language");
        Hand.Tap("SettingsV3LanguageFrenchButton");
        Assert.Equal("fr", App.Settings.GetText("LANGUAGE_CODE"));
        Hand.Wait(0.3);
        Assert.False(Hand.Sees("SettingsV3LanguageFrenchButton"));
        Hand.Tap("SettingsLanguageRow");
        Hand.Wait(0.3);
        // Choosing a language closes the page, so it is opened again to see the mark, which must
        // have moved from English to French.
        Assert.Equal([false, true], ((string[])["English", "French"]).Select(name =>
            Find.Active($"SettingsV3Language{name}Button")!.Child("Value")!.Active));
        Assert.True(Hand.Sees("SettingsV3LanguageCurrentText"));
        Hand.Back();
        Assert.False(Hand.Sees("SettingsV3LanguageFrenchButton"));
    }

    [Fact]
    public void The_sliding_sheet_is_as_high_as_its_page_and_the_clean_language_page_follows_the_language()
    {
        // Stored before Open, so that the page already finds the country when it is built.
        App.Settings.SetText("PLAYER_COUNTRY", "Nigeria");
        Open("Sheet");
        Assert.True(Hand.Sees("LanguageNavyBadge"));
        Hand.Tap("SettingsCountryRow");
        Assert.True(Hand.Sees("NGN"));
        Hand.Back();

        Hand.Tap("SettingsLanguageRow");
        Hand.WaitFor("LanguageSettingsCleanCanvas");
        Hand.Tap(Find.Active("French")!);
        Hand.Wait(0.3);
        // The fade group must be gone once the page has closed, or it could still affect the page
        // when it is shown next.
        Assert.Null(Find.Any("SettingsV3LanguagePanel")!.Get<FadeGroup>());
        Hand.Tap("SettingsLanguageRow");
        Hand.Wait(0.3);
        Assert.Equal("✓", Find.Active("French")!.Child("Selected")!.Get<PlainLabel>()!.Text);
        Hand.Back();

        Hand.Wait(0.3);
        Hand.Tap("SettingsMoreRow");
        Hand.Wait(0.3);
        // Comes to 948, compared within half a unit.
        Assert.Equal(224 + 5 * 124 + 4 * 20 + 24, Find.Active("SettingsCenterV3Root")!.Box.Height, 0.5);
    }

    [Fact]
    public void The_overlay_page_marks_the_language_that_it_chose()
    {
        Open("LanguageOverlay");
        Hand.Tap("SettingsV3LanguageFrenchButton");
        Assert.Equal("fr", App.Settings.GetText("LANGUAGE_CODE"));
        // This page stays up after the choice, so the mark can be read without opening it again.
        Assert.Equal([false, true], ((string[])["English", "French"]).Select(name =>
            Find.Active($"SettingsV3Language{name}Button")!.Child("Value")!.Active));
    }

    [Fact]
    public void The_layout_sizes_lists_by_their_rows_and_builds_the_tall_body_its_scroll_once()
    {
        Open("Panel");
        Assert.Equal(582.9, Find.Active("SettingsSecurityList")!.Box.Height, 0.1);
        var panel = Find.First<LudoMivelAAASettingsPanelController>()!;
        panel.OpenSheet("responsible");
        // The second call is deliberate: the body must keep its one scroll and not be wrapped in
        // another.
        panel.OpenSheet("responsible");
        var scroll = Assert.Single(Find.Active("SettingsSheetBody_Responsible")!.Children);
        Assert.Equal(4, scroll.Find("Viewport/Content")!.ChildCount);
    }

    /// <summary>
    /// 500 gives 556, which is the content plus 56. 300 would give 356 but is raised to the least
    /// height, 420, even on a screen of 400, and 900 is cut to 720. The responsible sheet may grow
    /// to 1560, or to 0.86 of the screen if that is less: 0.86 × 1280 = 1100.8. Its key is matched
    /// in either case.
    /// </summary>
    [Theory]
    [InlineData(300, "legal", 400, 420), InlineData(500, "legal", 1920, 556), InlineData(900, "legal", 1920, 720)]
    [InlineData(1600, "Responsible", 1920, 1560), InlineData(1600, "responsible", 1280, 1100.8)]
    public void A_sheet_is_as_high_as_its_content_within_bounds(float content, string key, float screen, double height)
    {
        App.Screen.Size = new(1080, screen);
        var sheet = App.Scenes.Show("Test", _ => new Node("Sheet").Item("Inner").High(content)).Roots[0];
        Assert.Equal(height, LudoMivelAAASettingsSheetLayoutUtility.MeasurePreferredSheetHeight(sheet.Box, key), 0.1);
    }

    [Fact]
    public void The_watcher_dresses_the_older_logout_card_and_leaves_the_live_one_alone()
    {
        Open("Logout");
        var live = new Node("Live").With(SettingsConfirms.Build);
        // Gives the watcher time to pass over both dialogs; checked at once, the live one would
        // look untouched in any event.
        Hand.Wait(0.6);
        Assert.Null(live.GetBelow<SettingsOverlayPresentation>(inactive: true));
        Assert.Equal([false, true],
            Find.Active("Buttons")!.AllBelow<SettingsOverlaySurface>().Select(face => face.Gold));
        Hand.Back();
        Assert.False(Hand.Sees("LogoutButton"));
    }

    /// <summary>
    /// The scenes must be registered before Start, because the app starts in one of them.
    /// </summary>
    static void Open(string generation)
    {
        App.Scenes.Register(GalleryList.All);
        App.Start(LoadHooks.All, "Legacy.Settings." + generation);
        Hand.Wait(0.7);
    }
}
