using static LudoMivel.Gallery.OlderSettingsWords;
using static LudoMivel.Gallery.RealHome;

namespace LudoMivel.Gallery;

/// <summary>The older generations of the settings.</summary>
public static class SettingsGallery
{
    public static readonly SceneEntry[] Entries =
    [
        // Home says what a switch did, and opens what the rows lead to.
        WithPanel("Legacy.Settings.Panel",
            layer => layer.Filled("SettingsPanel").Backed().With(OlderPanel.Build), (_, _) => { }),
        new("Legacy.Settings.Sheet", scene =>
        {
            HomeScene.Entry.Build(scene);
            var panel = Canvas();
            SlidingSheet.Build(panel);
            // The sheet raises itself over all that its rows open.
            new Node("Opener").Add<Opener>().Show = _ => LudoMivelAAAHomeController.Instance!
                .After(3, () => panel.GetAbove<Canvas>()!.Order = CanvasOrders.UtilityScene - 1);
        }),
        new("Legacy.Settings.Device", scene => Subpage(scene, "Device", OlderSubpages.Device)),
        new("Legacy.Settings.Language", scene => Subpage(scene, "Language", OlderSubpages.Language)),
        new("Legacy.Settings.CleanLanguage", scene =>
        {
            Subpage(scene, "Language", OlderSubpages.Language);
            CoverLanguagePage();
        }),
        new("Legacy.Settings.LanguageOverlay", _ => LanguageOverlay()),
        new("Legacy.Settings.About", _ => OlderSubpages.About(Panel().Filled("SettingsV3AboutPanel"))),
        new("Legacy.Settings.Browsers", _ => Panel().Add<LudoMivelLinkedBrowsersPreview>().Open()),
        new("Legacy.Settings.BrowserCards", _ => OlderOverlays.Browsers(Panel())),
        new("Legacy.Settings.Logout", _ => OlderOverlays.Logout(Panel())),
        new("Legacy.Settings.Reference", _ => Reference(Panel().Filled("ReferencePage"))),
    ];

    static Node Panel()
    {
        Stage.Input();
        return Canvas();
    }

    static Node Canvas()
    {
        CoverLanguagePage();
        var canvas = Stage.Canvas("SettingsCanvas").Backed();
        canvas.Add<SelfStyled>(owner => owner.Screen = ScreenKind.Settings);
        return canvas.Carrying<LudoMivelSettingsSupportResponsiveV2>().Filled("SettingsPanel");
    }

    /// <summary>Not by a load hook: it looks for its page twice a second, and the live page has no use for it.</summary>
    static void CoverLanguagePage() =>
        new Node("Opener").Add<Opener>().Show = _ => LanguageSettingsCleanView.Bootstrap();

    /// <summary>
    /// Over home, with its row and the centre that acts for it, and without the passes that hide or cover it.
    /// </summary>
    static void Subpage(Scene scene, string name, Action<Node> build)
    {
        HomeScene.Entry.Build(scene);
        var canvas = Stage.Canvas("SettingsCanvas").Backed().Carrying<SelfStyled>();
        canvas.Get<Canvas>()!.Order = CanvasOrders.UtilityScene - 1;
        var panel = canvas.Filled("SettingsPanel");
        var row = Captioned(panel.Topped($"Settings{name}Row", 124, down: 120, sides: 32), name,
            $"Settings{name}Value");
        build(panel.Filled($"SettingsV3{name}Panel").Tint(AppVisualPalette.NavyBottom, takesHits: true).Node);
        var centre = panel.Add<LudoMivelAAASettingsCenterV3Controller>();
        App.Back.Add(centre, BackRanks.UtilityScene, () =>
        {
            if (!centre.TryHandleBack()) canvas.Active = false;
            return true;
        });
        panel.Add<Opener>().Show = _ => row.Get<Button>()!.Clicked.Raise();
    }

    /// <summary>No screen owns this one, so the overlay theme makes a page of it.</summary>
    static void LanguageOverlay()
    {
        const string Prefix = "SettingsV3Language";
        Stage.Input();
        var panel = Stage.Canvas("SettingsCanvas").Filled(Prefix + "Panel");
        panel.Item(Prefix + "PanelHeaderTitleText").Write("Language", 40, Font.Bold, Color.White);
        Key("BackButton", "‹");
        var choice = panel.Add<LudoMivelAAASettingsPanelPreferencesBinder>();
        foreach (var name in (string[])["English", "French"])
        {
            var key = Key(name + "Button", name);
            var mark = key.Item("Value");
            choice.PreferencesChanged += Show;
            key.Get<Button>()!.Calling(() => choice.SetLanguage(name));
            Show();

            void Show() => mark.Active = choice.GetLanguageLabel() == name;
        }
        LegacyOverlayTheme.ApplyTree(panel);
        // Under its own name a later generation would take it over.
        panel.Name = "LanguagePage";

        Node Key(string name, string text) => panel.Item(Prefix + name).Tint(Color.Black, takesHits: true).Node
            .Pressable().With(key => key.Filled("Copy").Write(text, 44, Font.Bold, Color.White));
    }

    static void Reference(Node page)
    {
        var artwork = page.Filled("Artwork").Add<TexturePicture>(it =>
            it.Texture = Art.Sprite("LudoMivelFullPhoneBackground")!.Texture);
        var list = Still(Page(page, "Reference", "Rules"));
        string[] lines = ["Roll a six to leave home", "Capture to send a token back", "Bring four tokens home"];
        Box[] rows = [.. lines.Select(line => Captioned(list.Topped("Row", 0), line).Box)];
        page.Add<ReferenceFullPage>(it =>
        {
            (it.artwork, it.overviewScroll) = (artwork.Box, page.GetBelow<ScrollView>(inactive: true)!);
            (it.overviewRows, it.preferredRowHeights) = (rows, [200, 300, 300]);
        });
    }
}
