using LudoMivel.Game.Legacy;
using static LudoMivel.Gallery.OlderSettingsWords;

namespace LudoMivel.Gallery;

/// <summary>The older generations of the settings.</summary>
public static class SettingsGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.Settings.Panel", _ => OlderPanel.Build(Panel())),
        new("Legacy.Settings.Sheet", _ => SlidingSheet.Build(Panel())),
        new("Legacy.Settings.Device", _ => OlderSubpages.Device(Panel().Filled("SettingsV3DevicePanel"))),
        new("Legacy.Settings.Language", _ => LanguagePage()),
        new("Legacy.Settings.CleanLanguage", _ => OlderSubpages.Language(Panel().Filled("SettingsV3LanguagePanel"))),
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
        // Not a load hook: it looks for its page twice a second, and the live page has no use for it.
        new Node("Opener").Add<Opener>().Show = _ => LanguageSettingsCleanView.Bootstrap();
        var canvas = Stage.Canvas("SettingsCanvas").Backed();
        canvas.Add<SelfStyled>(owner => owner.Screen = ScreenKind.Settings);
        return canvas.Carrying<LudoMivelSettingsSupportResponsiveV2>().Filled("SettingsPanel");
    }

    /// <summary>With the controller that chooses, and without the passes that hide or cover this page.</summary>
    static void LanguagePage()
    {
        Stage.Input();
        var panel = Stage.Canvas("SettingsCanvas").Backed().Carrying<SelfStyled>().Filled("SettingsPanel");
        var row = Captioned(panel.Topped("SettingsLanguageRow", 124, down: 120, sides: 32), "Language",
            "SettingsLanguageValue");
        OlderSubpages.Language(panel.Filled("SettingsV3LanguagePanel")
            .Tint(AppVisualPalette.NavyBottom, takesHits: true).Node);
        var centre = panel.Add<LudoMivelAAASettingsCenterV3Controller>();
        App.Back.Add(centre, BackRanks.UtilityScene, centre.TryHandleBack);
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
        Node[] marks = [.. ((string[])["English", "French"]).Select(name => Key(name + "Button", name).Item("Value"))];
        marks[1].Active = false;
        foreach (var mark in marks)
            mark.Parent!.Get<Button>()!.Calling(() => Array.ForEach(marks, other => other.Active = other == mark));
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
