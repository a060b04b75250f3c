/*
 * Builds the settings panel: an overview list, a hidden "More" list in the same scrolling column,
 * and the header and footer around them. Build first adds the components, then the page, and wires
 * each part into SettingsFullPageView, MoreSettingsPresentation or the bottom sheet as it is made.
 * Row is the base of every entry; Link adds an arrow and SwitchRow a switch, and both append the
 * result to a list of the view. At the end the subpages, the linked browsers page and the
 * confirmation cards are put on the same panel.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using Kind = LudoMivel.Game.SettingsFullPageIcon.Kind;

namespace LudoMivel.Game;

/// <summary>The objects of the settings panel: its two lists. See <see cref="SettingsSubpages"/>.</summary>
public static class SettingsPage
{
    public static readonly Vector2 SwitchSize = new(44, 25);

    public static void Build(Node panel)
    {
        var preferences = panel.Add<LudoMivelAAASettingsPanelPreferencesBinder>();
        var shown = panel.Add<MoreSettingsPresentation>();
        var sheet = panel.Add<MoreSettingsBottomSheet>();
        // The view receives the presentation and the preferences inside the Add callback, so both
        // have to be added before it.
        var view = panel.Add<SettingsFullPageView>(it => (it.presentation, it.preferences) = (shown, preferences));
        panel.Carrying<LudoMivelAAASettingsPanelController>();

        // The view's frame is the outer node, while the local page is the design page inside it;
        // everything below is built on the latter.
        var page = (view.frame = panel.Filled("SettingsCenterV3Root")).DesignPage();
        var body = page.PageBody("SettingsCenterV3OuterScroll", bottom: 32);
        (shown.content, view.scroll) = (body.Box, body.GetAbove<ScrollView>(inactive: true)!);
        shown.sheetScroll = view.scroll;
        // The argument is an assignment, so shown.overview is already set when Overview runs. The
        // next line does the same for the More page.
        Overview(view, shown, shown.overview = body.Item("SettingsCenterV3Overview").Column(10));
        More(view, shown, shown.morePage = body.Item("SettingsMorePage").Column(10).Hidden());

        var header = page.Filled("SettingsPanelHeader");
        (view.title, view.subtitle) = header.PageHeader("SettingsPanelBackButton", buttons: 1);
        (shown.pinnedHeader, shown.title, shown.kicker) = (header.Box, view.title, view.subtitle);
        // Must come before the help button is added, while the back button is the only one the
        // header has been given here.
        sheet.back = header.GetBelow<Button>(inactive: true);
        header.HeaderAction("SettingsHelpButton", LegalPrototypeIcon.Kind.Support).Calling(view.OpenSupport);
        view.footerText = Footer(view.footer = page.Footed("SettingsFooter", 32));
        // The view writes its own French.
        foreach (var label in page.AllBelow<Label>(inactive: true)) label.Verbatim = true;

        // These pages hang from the panel and not from the page, so the loop above does not reach
        // their labels; they set Verbatim where they need it.
        SettingsSubpages.Build(panel);
        LinkedBrowsersPage.Build(panel);
        SettingsConfirms.Build(panel);
    }

    public static Label Footer(Node strip) => strip.Write("18+ · Play responsibly", 12, Font.Regular, Muted);

    public static MoreSettingsToggleVisual Switch(Node node)
    {
        var (track, knob) = (node.Surface(SurfaceLook.Navy), node.Item("Thumb").Surface(SurfaceLook.Navy));
        track.Enlarged = knob.Enlarged = DesignFrame.UsualUnit;
        var look = node.Add<MoreSettingsToggleVisual>(it => (it.track, it.knob, it.thumb) = (track, knob, knob.Box));
        // A new switch stands at on until a stored preference is applied to it.
        look.SetState(true);
        return look;
    }

    static void Overview(SettingsFullPageView view, MoreSettingsPresentation shown, Node list)
    {
        (view.experience, view.experienceHint) = Heading(list, "Experience");
        var card = Group(list, "SettingsPreferencesCard");
        // The key identifies the row in view.rows. The name only forms node names, here
        // "SoundSwitchRow" and "SettingsSoundSwitch"; the visible title starts empty.
        SwitchRow(view, card, "sound", "Sound", Kind.Sound);
        SwitchRow(view, card, "music", "Music", Kind.Music);
        SwitchRow(view, card, "vibration", "Vibration", Kind.Vibrate);
        SwitchRow(view, card, "notifications", "Notifications", Kind.Bell);

        (view.account, view.accountHint) = Heading(list, "Account");
        card = Group(list, "SettingsAccountCard");
        Link(view.rows, card.Item("SettingsLanguageRow"), "language", Kind.Globe, hasValue: true);
        Link(view.rows, card.Item("SettingsDeviceRow"), "device", Kind.Device, hasValue: true);
        Link(view.rows, card.Item("SettingsBrowsersRow"), "browsers", Kind.Browser).Node
            .Carrying<LinkedBrowsersSettingsEntryV4>();
        // Gets its action here because its target, the More page, belongs to this same panel.
        Link(view.rows, card.Item("SettingsMoreRow"), "more", Kind.More).Calling(shown.OpenMoreFromSettings);
        Link(view.rows, Group(list, "SettingsLogoutCard").Item("SettingsLogoutRow"), "logout", Kind.Logout);
    }

    static void More(SettingsFullPageView view, MoreSettingsPresentation shown, Node list)
    {
        view.moreHeading = Heading(list, "More").Title;
        var card = Group(list, "SettingsMoreCard");
        shown.responsible = Link(view.moreRows, card.Item("SettingsResponsiblePlayRow"), "responsible", Kind.Shield);
        shown.legal = Link(view.moreRows, card.Item("SettingsLegalRow"), "legal", Kind.Book);
        Link(view.moreRows, card.Item("SettingsAboutRow"), "about", Kind.Info);
        // C# evaluates the target on the left first, so Link has already appended the delete row
        // when moreRows[^1] is read. Icon and title of that row both turn red.
        Link(view.moreRows, Group(list, "SettingsDeleteCard").Item("SettingsDeleteAccountButton"), "delete", Kind.Close)
            .Node.GetBelow<SettingsFullPageIcon>(inactive: true)!.Color = view.moreRows[^1].Title.Color = Red;
    }

    static (Label Title, Label Hint) Heading(Node list, string name)
    {
        var strip = list.Item(name + "Heading").High(24);
        return (strip.Filled("Title", left: 2).Write("", 15, Font.Bold, Gold, TextAlign.Left),
            strip.Filled("Hint", right: 2).Write("", 12, Font.Regular, Muted, TextAlign.Right));
    }

    /// <summary>
    /// No gap between rows, since Row draws its own dividing lines.
    /// </summary>
    static Node Group(Node list, string name) => list.Item(name).SlabColumn(0).Padded(15, 0, 15, 0);

    static SettingsFullPageView.Row Row(Node row, string key, Kind icon, float right)
    {
        // The first row of a group has sibling index 0 and gets no line. In the account card the
        // language row has none and the device row gets one above it.
        if (row.High(66).SiblingIndex > 0) row.Topped("Line", 1).Tint(Muted.WithAlpha(0.12f));
        var tile = row.Hung("Icon", Anchor.Left, default, new(35));
        tile.Slab(11).TakesHits = false;
        tile.Centred("Sign", 21, 21)
            .Add<SettingsFullPageIcon>(sign => (sign.Shows, sign.Color, sign.TakesHits) = (icon, Gold, false));
        // The insets run left, bottom, right, top. Of 66 units the title keeps 66 - 33 - 11 = 22
        // and the hint 66 - 13 - 35 = 18, with 2 between them. The two nulls are the value and the
        // toggle, which Link and SwitchRow fill in on a copy.
        return new(key, row.Filled("Title", 47, 33, right, 11).Say("", 15.5f, Font.SemiBold, White, TextAlign.Left),
            row.Filled("Hint", 47, 13, right, 35).Say("", 13, Font.Regular, Muted, TextAlign.Left), null, null);
    }

    static Button Link(List<SettingsFullPageView.Row> rows, Node row, string key, Kind icon, bool hasValue = false)
    {
        // With a value the words stop 84 units from the right edge: 20 for the arrow and 64 for
        // the value's box. Without one, the 20 are enough.
        var words = Row(row, key, icon, right: hasValue ? 84 : 20);
        row.Hung("Arrow", Anchor.Right, default, new(15)).Sign(LegalPrototypeIcon.Kind.Chevron).Color = Muted;
        rows.Add(!hasValue ? words : words with
        {
            Value = row.Hung("Side", Anchor.Right, new(-20, 0), new(64, 20)).Filled("Value")
                .Write("", 13, Font.SemiBold, Gold, TextAlign.Right),
        });
        return row.Tappable();
    }

    /// <summary>A tap anywhere on the row flips its switch.</summary>
    static void SwitchRow(SettingsFullPageView view, Node card, string key, string name, Kind icon)
    {
        var row = card.Item(name + "SwitchRow");
        // 52 is the switch's width of 44 and 8 units of air, so this number has to follow
        // SwitchSize.
        var words = Row(row, key, icon, right: 52);
        var toggle = Switch(row.Hung($"Settings{name}Switch", Anchor.Right, default, SwitchSize));
        // The row calls the switch's own submit, so a tap on either takes the same path and the
        // state is changed in one place.
        row.Tappable().Calling(toggle.Node.Tappable().OnSubmit);
        view.rows.Add(words with { Toggle = toggle });
    }
}
