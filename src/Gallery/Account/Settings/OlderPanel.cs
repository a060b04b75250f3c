/*
 * Builds the settings panel: a scrolling page with a Preferences and a Security card, a header,
 * and an action sheet with a body for each subject. Build makes the nodes by way of List, Row,
 * Switch and Sheet, and the tables above it supply names and captions. The controller and layout
 * driver are added once the nodes exist. The sheet overlay comes after the page among its
 * siblings, so it lies over it.
 */
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The settings as two cards of rows, with one action sheet. Its layout pass gives them their sizes.</summary>
static class OlderPanel
{
    /// <summary>
    /// Name goes into the node names: Sound gives SoundRow and SettingsSoundSwitch. Title is shown,
    /// and its first letter serves as the row's icon, so it must not be empty.
    /// </summary>
    static readonly (string Name, string Title, string Line)[] Switches =
    [
        ("Notifications", "Notifications", "Matches and money"), ("Sound", "Sound", "Dice and tokens"),
        ("Music", "Music", "In the lobby"), ("Vibration", "Vibration", "On your turn"),
        ("GoldEffects", "Gold effects", "Sparks and shine"),
    ];

    // The responsible body has no closing action.
    static readonly (string Body, string? Action, (string Name, string Caption)[] Options)[] Bodies =
    [
        ("Language", "Save", [("English", "English"), ("French", "French")]),
        ("Legal", "Legal Center",
        [
            ("Responsible", "Responsible Play"), ("Delete", "Delete Account"), ("Terms", "Terms of use"),
            ("Privacy", "Privacy policy"),
        ]),
        ("Responsible", null,
        [
            ("Pause", "Take a break"), ("Reminder", "Session reminders"), ("Deposit", "Deposit limits"),
            ("Exclude", "Self-exclusion"),
        ]),
        ("Logout", "Log out", [("Action", "Sign out from this device")]),
        ("Delete", "Continue",
            [("Hold", "Put my account on hold"), ("Request", "Request deletion"), ("Support", "Talk to us")]),
    ];

    /// <summary>
    /// Key is what OpenSheet receives and also names the button, and Caption is what the button
    /// shows. Language is left out because its own row opens that sheet.
    /// </summary>
    static readonly (string Key, string Caption)[] OtherSheets =
        [("legal", "Legal"), ("responsible", "Limits"), ("logout", "Log out"), ("delete", "Delete")];

    public static void Build(Node panel)
    {
        panel.Item("SettingsFunctionalRoot");
        var inner = panel.Filled("Inner");
        var content = inner.Item("Scroll").Scrolling();
        var header = inner.Item("SettingsPanelChrome").Item("SettingsPanelHeader").EnsureRow(28, Alignment.Left);
        header.Item("SettingsPanelBackButton").FixedSize(100, 100).Button(SurfaceLook.Navy, "‹", size: 60);
        header.Item("Title").Share(1).Write("Settings", 58, Font.Bold, Text, TextAlign.Left);

        var list = List(content, "Preferences");
        // Row answers its side node. The value is written inside it, and the step to Parent goes
        // back to that side to centre it as a column.
        Row(list, "SettingsLanguageRow", "Language", "Choose app language").Filled("Value")
            .Write("", 34, Font.Bold, GoldRim, TextAlign.Right).Node.Parent!.Column(0, Alignment.Center);
        // The side node that Row answers is handed straight to Switch, which hangs the switch in
        // it.
        foreach (var (name, title, line) in Switches) Switch(Row(list, name + "Row", title, line), name);
        list = List(content, "Security");
        Row(list, "SettingsResponsiblePlayRow", "Responsible Play", "Pause and limit controls");
        Row(list, "SettingsGoogleLoginRow", "Google account", "How you are signed in");
        Row(list, "SettingsLogoutRow", "Log out", "Sign out from this device");
        content.Item("SettingsDeleteAccountButton").Button(SurfaceLook.DangerButton, "Delete Account", "Label");

        // The rows open the language sheet alone, and do at once what the others offer.
        var sheets = content.Item("Sheets").Row(12).High(110);
        // Each pass has its own key, so a button opens its own sheet. The controller is looked up
        // at the press because it is added to the panel only further down.
        foreach (var (key, caption) in OtherSheets)
            sheets.Item(key).Share(1).Button(SurfaceLook.Navy, caption, size: 30)
                .Calling(() => panel.Get<LudoMivelAAASettingsPanelController>()!.OpenSheet(key));

        Sheet(panel.Filled("SettingsSheetOverlay"));
        SettingsConfirms.Build(panel);
        // Added after the rows, the sheet and the confirmations, so that the nodes are there when
        // the controller and driver start looking for them.
        var controller = panel.Add<LudoMivelAAASettingsPanelController>();
        panel.Add<LudoMivelAAASettingsPanelLayoutDriver>();
        App.Back.Add(controller, BackRanks.UtilityScene, controller.TryHandleBack);
    }

    /// <summary>
    /// Makes a card around a list and answers the inner list, such as SettingsSecurityList inside
    /// SettingsSecurityCard. The card is fitted to its content, so added rows make it grow.
    /// </summary>
    static Node List(Node content, string name) =>
        content.Item($"Settings{name}Card").Column().Fitted().Item($"Settings{name}List").Column(23.63f);

    /// <summary>Answers the row's side.</summary>
    static Node Row(Node list, string name, string title, string line)
    {
        var row = list.Item(name).Row(28).Padded(32).Button(SurfaceLook.Navy).Node;
        row.Item("LiIcon").FixedSize(96, 96).Tint(GoldRim.WithAlpha(0.14f), corner: 24).Node.Filled("Glyph")
            .Write(title[..1], 46, Font.Bold, GoldRim);
        var copy = row.Item("LiMain").Column(8);
        copy.Item("LiTitle").Write(title, 38, Font.SemiBold, Text, TextAlign.Left);
        copy.Item("LiSub").Write(line, 30, Font.Regular, Muted, TextAlign.Left);
        return row.Item("Side");
    }

    /// <summary>
    /// The name must be one from Switches, since the track's node name is built from it.
    /// </summary>
    static void Switch(Node side, string name)
    {
        var track = side.Hung($"Settings{name}Switch", Anchor.Middle, default, new(86, 46));
        // The scale makes the 86 by 46 track show as 129 by 69. The knob hangs inside it and grows
        // along, from 36 to 54, so sizes here are given unscaled.
        track.Tint(Color.Grey, corner: 22).Node.Carrying<Outline>().Tappable().Box.Scale = new(1.5f);
        track.Hung("Knob", Anchor.Left, default, new(36), Anchor.Left).Tint(Color.White, corner: 18);
    }

    /// <summary>
    /// The scrim is made before the sheet, so it lies behind it and takes the taps that fall
    /// outside.
    /// </summary>
    static void Sheet(Node overlay)
    {
        overlay.Filled("SettingsPanelScrim").Tint(Color.Black).Node.Filled("SettingsPanelScrimButton").Tappable();
        // Pinned to the foot with a height of 0; the layout pass has to give the sheet its real
        // height.
        var inner = overlay.Footed("SettingsActionSheet", 0).Filled("Inner").Column(12).Padded(24);
        inner.Tint(Color.White, corner: 28, takesHits: true);
        // The pieces are placed by hand within the 96 of height: the title takes 0 to 56 and the
        // subtitle 56 to 96. Both start at 110, clear of the icon, which ends at 88.
        var head = inner.Item("SheetHead").FixedHeight(96);
        head.Placed("SettingsSheetIcon", 0, 4, 88, 88).Filled("Icon").Write("", 60, Font.Bold, GoldRim);
        head.Placed("SettingsSheetTitle", 110, 0, 600, 56).Write("", 44, Font.Bold, Color.White, TextAlign.Left);
        head.Placed("SettingsSheetSubtitle", 110, 56, 600, 40).Write("", 30, Font.Regular, Muted, TextAlign.Left);
        head.Hung("SettingsSheetCloseButton", Anchor.Right, default, new(84)).Button(SurfaceLook.Navy, "×");
        var bodies = inner.Item("SettingsSheetBody").Column();
        foreach (var (name, action, options) in Bodies)
        {
            // Names are built from the table. Logout gives SettingsSheetBody_Logout, its option
            // SettingsLogoutOption_Action, and its closing button
            // SettingsSheetBody_LogoutCtaButton. A null action leaves that last button out, so
            // code looking for it must allow for its absence.
            var body = bodies.Item("SettingsSheetBody_" + name).Column(12);
            foreach (var (option, caption) in options)
                body.Item($"Settings{name}Option_{option}").High(84).Button(SurfaceLook.Navy, caption, size: 34);
            if (action is not null)
                body.Item(body.Name + "CtaButton").High(84).Button(SurfaceLook.GoldButton, action, size: 34);
        }
    }
}
