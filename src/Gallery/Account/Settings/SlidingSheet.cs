/*
 * Assembles the settings sheet under one panel: a shade, a root 900 high with a fixed header, and
 * scrolling content that holds the overview list and the More list. MoreSettingsPresentation is
 * set up first because it owns both lists, which Build then fills with rows;
 * MoreSettingsBottomSheet receives the root, the shade and the back button. The subpages and
 * confirmations are added to the panel beside the sheet. The panel controller and the language
 * badge come last, when the rows and pages they share the panel with exist.
 */
using static LudoMivel.Gallery.OlderSettingsWords;

namespace LudoMivel.Gallery;

/// <summary>The settings centre with all of its pages and each look of a switch, as a sheet that slides up.</summary>
static class SlidingSheet
{
    public static void Build(Node panel)
    {
        var shade = panel.Filled("Shade").Tint(AppVisualPalette.ModalScrim).Node;
        var root = panel.Footed("SettingsCenterV3Root", 900);
        root.Surface(SurfaceLook.Navy, takesHits: true);
        var content = root.Filled("SettingsCenterV3OuterScroll", 32, 0, 32).Scrolling();
        // Hangs on the root and not in the scroll content, so it stays in place while the rows
        // move. Its height comes from MoreSettingsBottomSheet, which keeps the two in step.
        var header = root.Topped("SettingsPanelHeader", MoreSettingsBottomSheet.HeaderInset);
        var shown = panel.Add<MoreSettingsPresentation>(it =>
        {
            (it.polishedLayout, it.pinnedHeader, it.content) = (true, header.Box, content.Box);
            it.sheetScroll = content.GetAbove<ScrollView>(inactive: true)!;
            it.title = header.Topped("Title", 80, down: 50).Write("", 58, Font.Bold, Color.White);
            it.kicker = header.Topped("Kicker", 44, down: 130).Write("", 30, Font.Regular, AppVisualPalette.Muted);
            it.overview = Still(content).Topped("SettingsCenterV3Overview", 0).Column(20).Fitted();
            it.morePage = content.Topped("SettingsMorePage", 0).Column(20).Fitted();
            // Needs morePage, so it must stay after the line that sets it. These two rows come
            // before About, Log out and Delete Account, which are added to the same list further
            // down.
            it.legal = Row(it.morePage, "SettingsLegalRow", "Legal Center").Get<Button>()!;
            it.responsible = Row(it.morePage, "SettingsResponsiblePlayRow", "Responsible Play").Get<Button>()!;
        });
        panel.Add<MoreSettingsBottomSheet>(sheet =>
        {
            (sheet.sheet, sheet.shade, sheet.dismiss) = (root.Box, shade.Add<FadeGroup>(), shade.Tappable());
            sheet.back = header.Placed("SettingsPanelBackButton", 32, 60, 100, 100).Button(SurfaceLook.Navy, "‹");
            // Registers the sheet for the back key; the handler reports true on each press,
            // whatever Close does.
            App.Back.Add(sheet, BackRanks.UtilityScene, () =>
            {
                sheet.Close();
                return true;
            });
        });
        Switches(shown.overview);
        // The row and its value share a stem: "Country" gives SettingsCountryRow and
        // SettingsCountryValue, the same pattern that SettingsGallery uses for a single row.
        foreach (var name in (string[])["Language", "Country", "Security", "Device"])
            Row(shown.overview, $"Settings{name}Row", name, $"Settings{name}Value");
        // Can only run once the loop has made the language row. It sets that row's side part 24 in
        // from the right edge, at 240 by 76.
        shown.overview.Find("SettingsLanguageRow/Side")!.Box.At(Anchor.Right, new(-24, 0), new(240, 76));
        Row(shown.overview, "SettingsAccountRow", "Account");
        // Wired here because its handler belongs to the presentation that holds both lists; the
        // other rows are given no handler in this method.
        Row(shown.overview, "SettingsMoreRow", "More").Get<Button>()!.Calling(shown.OpenMoreFromSettings);
        Row(shown.morePage, "SettingsAboutRow", "About LudoMivel", "SettingsAboutValue");
        Row(shown.morePage, "SettingsLogoutRow", "Log out");
        Row(shown.morePage, "SettingsDeleteAccountButton", "Delete Account");
        // These go under the panel and not under the root, so they fill the whole panel and are
        // not held to the sheet's height of 900.
        Pages(panel);
        SettingsConfirms.Build(panel);
        panel.Carrying<LudoMivelAAASettingsPanelController>().Add<SettingsLanguageBadge>();
    }

    static void Switches(Node list)
    {
        SettingsPage.Switch(SwitchPlace(list.Item("SoundRow"), "Sound", new(110, 62))).Node.Tappable();
        // The outline and the state label are put on the square before the toggle is added, so the
        // toggle joins a finished box. The label starts empty.
        var box = SwitchPlace(list.Item("MusicRow"), "Music", new(64)).Tint(Color.White).Node.Carrying<Outline>();
        box.Filled("FA7StateIcon").Write("", 38, Font.Bold, Color.White);
        box.Carrying<LudoMivelSettingsCompactCheckToggleV2>().Tappable();
        PlainSwitch(list.Item("VibrationRow"), "Vibration");
    }

    static void Pages(Node panel)
    {
        // Each page starts hidden. Its black backing takes hits, so that while it is shown a tap
        // between its rows does not reach what lies behind.
        Node Root(string name) =>
            panel.Filled($"SettingsV3{name}Panel").Hidden().Tint(Color.Black, takesHits: true).Node;

        // The end of the part's name picks the kind of row. "SecurityDeviceChangeButton" makes a
        // row named SettingsV3SecurityDeviceChangeButton without a value, while "CurrencyText"
        // makes CurrencyTextRow with a value named SettingsV3CurrencyText.
        void Listing(string name, params (string Name, string Caption)[] rows)
        {
            var list = Page(Root(name), "SettingsV3" + name, name);
            foreach (var (part, caption) in rows)
                if (part.EndsWith("Button")) Row(list, "SettingsV3" + part, caption);
                else Row(list, part + "Row", caption, "SettingsV3" + part);
        }

        OlderSubpages.Language(Root("Language"));
        OlderSubpages.Device(Root("Device"));
        OlderSubpages.About(Root("About"));
        Listing("Country", ("CountryNameText", "Country"), ("CountryCodeText", "Code"), ("CurrencyText", "Currency"));
        Listing("Security", ("SecurityEmailText", "E-mail"), ("SecurityDeviceCountText", "Devices"),
            ("SecurityDeviceChangeButton", "Request device change"));
        Listing("Account", ("AccountEmailText", "E-mail"), ("AccountCountryText", "Country"),
            ("AccountReferralText", "Referral code"), ("AccountCopyReferralButton", "Copy referral code"),
            ("AccountProfileButton", "Profile"), ("AccountGameHistoryButton", "Game history"),
            ("AccountWalletHistoryButton", "Wallet history"));
    }
}
