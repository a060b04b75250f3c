/*
 * Builds the device, language and About pages under a node the caller supplies. Device and
 * Language start with Frame, which makes the header, the scrolling content and the hero from one
 * name prefix; each then adds its own rows to the content it gets back and ends by putting a
 * SettingsSubpagePresentation on the page. About skips Frame and hands its rows, website button
 * and community links to an AboutReferenceFullscreen. SettingsGallery shows each page alone, and
 * SlidingSheet puts the same three into its sheet, so a change here reaches both.
 */
using static LudoMivel.Gallery.OlderSettingsWords;

namespace LudoMivel.Gallery;

/// <summary>The device, language and About pages as bare objects, which their components place by name.</summary>
static class OlderSubpages
{
    public static void Device(Node page)
    {
        const string prefix = "SettingsV3Device";
        var content = Frame(page, prefix, "Device", "SECURITY", "Your account plays on this device only.");
        // The header is found again under the name Frame gave it, so this has to follow the Frame
        // call, and a changed suffix there would fail here on a null.
        page.FindBelow(prefix + "PanelHeader")!.Item(prefix + "LockButton").Button(SurfaceLook.Navy, "🔒");
        var card = content.Item(prefix + "DetailsCard").Item("Inner");
        // Fact("Name") makes a row called SettingsV3DeviceNameRow with an empty Label in it, and
        // returns the row so that the caller can add its value beside that label.
        Node Fact(string name) => card.Item($"{prefix}{name}Row").With(row => Text(row, "Label"));
        Text(Fact("Name"), prefix + "NameText", "Current device");
        Text(Fact("Status"), prefix + "StatusText", "CURRENT AUTHORIZED DEVICE");
        var field = Fact("Email").Item(prefix + "EmailInput").Tint(Color.Clear, takesHits: true).Node;
        Label Line(string name) => field.Filled(name, 10).Write("", 28, Font.Regular, Color.White, TextAlign.Left);
        // The tuple calls Line twice, first for the typed text and then for the placeholder. Both
        // lie inside the field, whose own box is the viewport.
        field.Add<InputField>(it => (it.Viewport, it.Label, it.Placeholder) = (field.Box, Line("Text"), Line("Hint")));
        Text(content.Item(prefix + "ChangeButton").Tappable().Node, "Label", "Request device change");
        // Language carries the same component without setting this flag, so the flag is what tells
        // the two pages apart.
        page.Add<SettingsSubpagePresentation>(it => it.device = true);
    }

    public static void Language(Node page)
    {
        const string prefix = "SettingsV3Language";
        var content = Frame(page, prefix, "Language", "Choose your app language",
            "Your country and wallet currency stay the same.");
        var card = content.Item(prefix + "ChoicesCard").Item("Inner");
        // Each entry becomes one button. ("French", "FR", ...) gives
        // SettingsV3LanguageFrenchButton with FR as its icon, and its tick is off because the code
        // is not EN.
        foreach (var (name, code, line) in ((string, string, string)[])
            [
                ("English", "EN", "English interface and support"),
                ("French", "FR", "Interface et assistance en français"),
            ])
        {
            var choice = card.Item($"{prefix}{name}Button").Tappable().Node;
            choice.Item("Icon").Filled("Label").Write(code, 34, Font.Bold, Color.White);
            var copy = choice.Item("Copy");
            Text(copy, "Title", name);
            Text(copy, "Sub", line).Get<Label>()!.Verbatim = true;
            Text(choice, "Value", "✓").Active = code == "EN";
        }
        // Agrees with the tick that starts on the EN choice above; if the starting language
        // changes, both have to change.
        Text(content, prefix + "CurrentText", "English");
        page.Carrying<SettingsSubpagePresentation>();
    }

    public static void About(Node page)
    {
        // The Version, Company, Website and Communities rows are matched by position with the
        // heights 130, 130, 130 and 110 set at the end, so a row added, removed or moved needs the
        // height list changed with it.
        var list = Still(Page(page, "SettingsV3About", "About LudoMivel"));
        Captioned(list.Topped("Version", 0), "Version", "SettingsV3AboutVersionText")
            .FindBelow("SettingsV3AboutVersionText")!.Get<Label>()!.Text = LudoMivelBackendConfig.Load().appVersion;
        Captioned(list.Topped("Company", 0), "Company", "CompanyValue").FindBelow("CompanyValue")!.Get<Label>()!.Text =
            SettingsFacts.Company;
        var website = Captioned(list.Topped("Website", 0), "Website").Get<Button>()!;
        var links = list.Topped("Communities", 0);
        // The community buttons call methods of the component itself, so they are made inside this
        // callback, where it already exists.
        page.Add<AboutReferenceFullscreen>(about =>
        {
            (about.website, about.pageScroll) = (website, page.GetBelow<ScrollView>(inactive: true)!);
            about.telegramCommunity = links.Filled("Telegram").Button(SurfaceLook.GoldButton, "Telegram")
                .Calling(about.OpenTelegramCommunity);
            about.whatsAppCommunity = links.Filled("WhatsApp").Button(SurfaceLook.GoldButton, "WhatsApp")
                .Calling(about.OpenWhatsAppCommunity);
            about.telegramCommunityUrl = $"https://{Sites.Current.telegram}/ludomivel";
            about.whatsAppCommunityUrl = $"https://{Sites.Current.whatsApp}/ludomivel";
            (about.rows, about.preferredRowHeights) = ([.. list.Children.Select(row => row.Box)], [130, 130, 130, 110]);
        });
    }

    /// <summary>
    /// Returns the node and not the label, so that callers can switch it off or reach other
    /// components on it.
    /// </summary>
    static Node Text(Node parent, string name, string text = "") =>
        parent.Item(name).Write(text, 30, Font.SemiBold, Color.White).Node;

    /// <summary>A header and a hero; what comes back is the content.</summary>
    static Node Frame(Node page, string prefix, string title, string kicker, string line)
    {
        var header = page.Item(prefix + "PanelHeader");
        var titles = header.Item(prefix + "PanelHeaderTitleWrap");
        Text(titles, prefix + "PanelHeaderTitleText", title);
        Text(titles, prefix + "PanelHeaderKicker", kicker);
        header.Item(prefix + "BackButton").Button(SurfaceLook.Navy, "‹");
        // Scrolling returns the node to be filled, which lies below the scroll view, so rows go
        // into that and not into PanelScroll itself.
        var content = page.Item(prefix + "PanelScroll").Scrolling();
        var hero = content.Item(prefix + "Hero").Item("Inner");
        // Stays empty: the kicker argument went to the header above, and the line argument goes to
        // HeroSub.
        Text(hero, prefix + "HeroKicker");
        Text(hero, prefix + "HeroTitle", "Feel right at home.");
        Text(hero, prefix + "HeroSub", line);
        return content;
    }
}
