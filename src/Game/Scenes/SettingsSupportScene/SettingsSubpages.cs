/*
 * Builds the language, device and About pages that lie over the settings, each under its own
 * hidden root. Every page begins with Frame, which gives it a header, a footer, a scrolling column
 * and a SettingsPrototypeLayout, and then fills the column. LinkedBrowsersPage uses the same
 * Frame. The layout goes to the component that runs the page, so the texts that depend on the
 * account or the app can be written later.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using static LudoMivel.Game.SettingsPrototypeLayout;
using Kind = LudoMivel.Game.LegalPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>The pages that open over the settings: language, device and About.</summary>
public static class SettingsSubpages
{
    const string Prefix = "SettingsV3";

    public static void Build(Node panel)
    {
        Language(panel.Filled(Prefix + "LanguagePanel").Hidden().Whooshing());
        Device(panel.Filled(Prefix + "DevicePanel").Hidden().Whooshing());
        About(panel.Filled(Prefix + "AboutPanel").Hidden().Whooshing());
    }

    /// <summary>Gives a page its header and footer; what comes back is its layout and its column.</summary>
    public static (SettingsPrototypeLayout Layout, Node Body) Frame(Node root, Page kind, string title, string subtitle)
    {
        var page = root.DesignPage();
        var body = page.PageBody(root.Name + "Scroll", bottom: 32);
        // The kind becomes part of the button's name, as in "SettingsV3LanguageBackButton", so
        // renaming a Page value renames the node. Only the browsers page reserves room for a
        // header button, which its builder then adds.
        var header = page.PageHeader($"{Prefix}{kind}BackButton", buttons: kind == Page.Browsers ? 1 : 0);
        (header.Title.Text, header.Subtitle.Text) = (title, subtitle);
        SettingsPage.Footer(page.Footed("Footer", 32));
        // The column lies inside the scroll view, so the view is found by searching upwards.
        var scroll = body.GetAbove<ScrollView>(inactive: true)!;
        // The caller gets the layout with its four references set; what else it holds, such as the
        // language choices, the page adds itself.
        return (new() { page = kind, pageFrame = root, frame = page.Get<DesignFrame>()!, scroll = scroll }, body);
    }

    static void Language(Node root)
    {
        var (layout, body) = Frame(root, Page.Language, "Language", "Choose your app language");
        root.Add<SettingsSubpagePresentation>(page => page.prototype = layout);
        body.Item("Hero").HeroSlab("MAKE YOURSELF AT HOME", "Feel right at home.",
            "Your country and wallet currency stay the same.", "Brand/globe");
        // The order of these calls is the order on screen and in layout.choices: English is index
        // 0 and French index 1.
        Choice("English", "EN", "English", "English interface and support");
        Choice("French", "FR", "Français", "Interface et assistance en français");
        body.Prose("Note", "Changes are saved automatically.", 13, Font.Regular, Muted).Align = TextAlign.Center;

        // Each language names itself, so that it is found by whoever cannot read the other.
        void Choice(string name, string code, string title, string line)
        {
            var card = body.Item($"{Prefix}Language{name}Button");
            card.LinkRow(Kind.Globe, title, line);
            // LinkRow makes an icon and a chevron, which a choice does not use. They go at once,
            // and the badge with the language code and the tick take their places.
            card.Child("Icon")!.DestroyNow();
            card.Child("Chevron")!.DestroyNow();
            card.Hung("Badge", Anchor.Left, new(14, 0), new(36)).Write(code, 17, Font.Bold, Muted);
            var mark = card.Hung("Value", Anchor.Right, new(-16, 0), new(24)).Write("✓", 20, Font.Bold, Gold);
            // Runs after the badge and the tick are written, so that they too are left
            // untranslated.
            foreach (var label in card.AllBelow<Label>(inactive: true)) label.Verbatim = true;
            // Both cards get a tick here. Surface and tick are stored as a pair, so that the
            // chosen card can be told from the other later.
            layout.choices.Add((card.Get<ProfileCardSurface>()!, mark));
        }
    }

    static void Device(Node root)
    {
        var (layout, body) = Frame(root, Page.Device, "Authorized device", "Manage your account’s device");
        // The language page uses the same component; the device flag tells the two apart.
        root.Add<SettingsSubpagePresentation>(page => (page.device, page.prototype) = (true, layout));
        // The hero sets its own title size first, so the 20 has to be written after HeroSlab
        // returns.
        body.Item("Hero").HeroSlab("ONE-DEVICE PROTECTION", "One device. One account.",
            "Your account plays on this device only.", "Brand/mivel").Child("HeroTitle")!.Get<Label>()!.Size = 20;
        var card = body.Item(Prefix + "DeviceDetailsCard").SlabColumn(16);
        Fact(card, "DeviceName", "CURRENT DEVICE");
        // Fact returns the value's label, so the colour falls on the status text and not on its
        // caption.
        Fact(card, "DeviceStatus", "STATUS").Color = Green;
        var email = card.Item(Prefix + "DeviceEmailRow").Column(6);
        email.Prose("Label", "ACCOUNT EMAIL", 11, Font.Bold, Gold);
        // The address sits in an input slab, and "Not available" shows as long as it is empty.
        email.Item(Prefix + "DeviceEmailInput").High(44).SlabInput("Not available").ShowsState = false;
        body.Item(Prefix + "DeviceChangeButton").High(48).SlabButton("Request device change", gold: true);
        body.Prose("Note", "Once our team approves, you are signed out here and can sign in on your new device.", 13,
            Font.Regular, Muted).Align = TextAlign.Center;
    }

    static void About(Node root)
    {
        var (layout, body) = Frame(root, Page.About, "About LudoMivel", "Application information");
        // Added before the rows, because two of them take its methods as their actions.
        var about = root.Add<AboutReferenceFullscreen>(page =>
            (page.prototype, page.pageScroll) = (layout, layout.scroll));
        body.Item("Hero").HeroSlab("LUDOMIVEL", "Ludo, played together",
            "For two to four players, for free or for money.", "Brand/mivelHappy");
        var card = body.Item("Facts").SlabColumn(16);
        Fact(card, "AboutVersion", "VERSION");
        Fact(card, "AboutCompany", "MADE BY");
        // Stored without an action here, unlike the two community rows below, which are wired on
        // the spot.
        about.website = body.Item("AboutWebsiteButton").LinkRow(Kind.Globe, "Website", Sites.Current.web);
        about.telegramCommunity = body.Item("AboutTelegramButton")
            .LinkRow(Kind.People, "Telegram", "Join the community").Calling(about.OpenTelegramCommunity);
        about.whatsAppCommunity = body.Item("AboutWhatsAppButton")
            .LinkRow(Kind.People, "WhatsApp", "Join the community").Calling(about.OpenWhatsAppCommunity);
        body.Item(Prefix + "AboutSupportButton").LinkRow(Kind.Support, "Support Center", "Our team looks into it");
        body.Item(Prefix + "AboutLegalButton").LinkRow(Kind.Book, "Legal Center", "Terms, privacy and policies");
    }

    /// <summary>
    /// Adds a caption over an empty value and returns the value. The name forms both node names:
    /// "DeviceStatus" gives "SettingsV3DeviceStatusRow" and "SettingsV3DeviceStatusText".
    /// </summary>
    static Label Fact(Node card, string name, string caption)
    {
        var row = card.Item($"{Prefix}{name}Row").Column(3);
        row.Prose("Label", caption, 11, Font.Bold, Gold);
        return row.Prose($"{Prefix}{name}Text", "", 16, Font.SemiBold, White);
    }
}
