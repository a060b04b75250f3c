/*
 * Lists the older settings screens as gallery entries and builds the ones that need extra set-up.
 * Each entry calls Panel for a fresh canvas and hands the result, or a named page filling it, to a
 * builder. LanguageOverlay and Reference first make the nodes and then give them to the page
 * components as references.
 */
using LudoMivel.Game.Legacy;
using static LudoMivel.Gallery.OlderSettingsWords;

namespace LudoMivel.Gallery;

/// <summary>The older generations of the settings.</summary>
public static class SettingsGallery
{
    /// <summary>
    /// The builders are lambdas, so nothing is created until an entry is run. Two entries share
    /// OlderSubpages.Language and differ in the name of the root node: LanguagePage or
    /// SettingsV3LanguagePanel.
    /// </summary>
    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.Settings.Panel", _ => OlderPanel.Build(Panel())),
        new("Legacy.Settings.Sheet", _ => SlidingSheet.Build(Panel())),
        new("Legacy.Settings.Device", _ => OlderSubpages.Device(Panel().Filled("SettingsV3DevicePanel"))),
        new("Legacy.Settings.Language", _ => OlderSubpages.Language(Panel().Filled("LanguagePage"))),
        new("Legacy.Settings.CleanLanguage", _ => OlderSubpages.Language(Panel().Filled("SettingsV3LanguagePanel"))),
        new("Legacy.Settings.LanguageOverlay", _ => LanguageOverlay(Panel().Filled("LanguagePage"))),
        new("Legacy.Settings.About", _ => OlderSubpages.About(Panel().Filled("SettingsV3AboutPanel"))),
        new("Legacy.Settings.Browsers", _ => Panel().Add<LudoMivelLinkedBrowsersPreview>().Open()),
        new("Legacy.Settings.Reference", _ => Reference(Panel().Filled("ReferencePage"))),
    ];

    /// <summary>
    /// Sets up input and a backed canvas marked as the settings screen, then returns the full-size
    /// node on which an entry builds.
    /// </summary>
    static Node Panel()
    {
        Stage.Input();
        var canvas = Stage.Canvas("SettingsCanvas").Backed();
        canvas.Add<SelfStyled>(owner => owner.Screen = ScreenKind.Settings);
        return canvas.Carrying<LudoMivelSettingsSupportResponsiveV2>().Filled("SettingsPanel");
    }

    static void LanguageOverlay(Node page)
    {
        // The backdrop is made before the list, so it lies behind it.
        page.Add<SettingsLanguageFullPage>(it => it.background = page.Filled("Backdrop").Backed().Box);
        var list = Page(page, "Language", "Language");
        foreach (var name in (string[])["English", "French"])
        {
            // The fourth argument gives the row the "Value" node that SetMark looks for; without
            // it there would be nothing to turn into a tick.
            var choice = Row(list, name + "Button", name, "Value");
            var mark = choice.SetMark(name == "English");
            choice.Add<SettingsLanguageChoiceState>(state =>
                (state.selected, state.surface) = (mark, choice.Get<HomeReferenceSurface>()));
        }
    }

    /// <summary>
    /// Both choices get the tick as text, but only the chosen one has it active: English shows it
    /// and French keeps it hidden. The node is returned even when inactive, so the choice's state
    /// component can hold on to it.
    /// </summary>
    static Node SetMark(this Node choice, bool chosen)
    {
        var mark = choice.FindBelow("Value")!;
        (mark.Get<Label>()!.Text, mark.Active) = ("✓", chosen);
        return mark;
    }

    static void Reference(Node page)
    {
        var artwork = page.Filled("Artwork").Add<TexturePicture>(it =>
            it.Texture = Art.Sprite("LudoMivelFullPhoneBackground")!.Texture);
        var list = Still(Page(page, "Reference", "Rules"));
        string[] lines = ["Roll a six to leave home", "Capture to send a token back", "Bring four tokens home"];
        // Rows start with a height of 0; their real heights are the 200, 300 and 300 handed over
        // below. A new line needs a new height as well, to keep the two arrays in step.
        Box[] rows = [.. lines.Select(line => Captioned(list.Topped("Row", 0), line).Box)];
        page.Add<ReferenceFullPage>(it =>
        {
            (it.artwork, it.overviewScroll) = (artwork.Box, page.GetBelow<ScrollView>(inactive: true)!);
            (it.overviewRows, it.preferredRowHeights) = (rows, [200, 300, 300]);
        });
    }
}
