/*
 * Builds the older settings panel: a list of switches and rows, an action sheet that lies over it,
 * and the confirmation dialogs. Build creates these parts first and then adds the controller and
 * registers it for the back action. Sheet makes one body for each entry of Bodies, with option
 * rows and a button to continue.
 */
using static LudoMivel.Gallery.OlderSettingsWords;

namespace LudoMivel.Gallery;

/// <summary>The settings as rows, with one action sheet.</summary>
static class OlderPanel
{
    /// <summary>
    /// Each word is used for node names as well as for what a row says: "Language" and "English"
    /// give the row SettingsLanguageOption_English. Renaming a word therefore renames nodes too.
    /// </summary>
    static readonly (string Body, string[] Options)[] Bodies =
    [
        ("Language", ["English", "French"]), ("Legal", ["Responsible", "Delete", "Terms", "Privacy"]),
        ("Responsible", ["Pause", "Reminder", "Deposit", "Exclude"]), ("Logout", ["Action"]),
        ("Delete", ["Hold", "Request", "Support"]),
    ];

    public static void Build(Node panel)
    {
        var list = Page(panel.Filled("SettingsFunctionalRoot"), "SettingsPanel", "Settings");
        foreach (var name in (string[])["Notifications", "Sound", "Music", "Vibration", "GoldEffects"])
            PlainSwitch(list.Item(name + "Row"), name, knobPivot: 0);
        Row(list, "SettingsLanguageRow", "Language", "Value");
        Row(list, "SettingsResponsiblePlayRow", "Responsible Play");
        Row(list, "SettingsGoogleLoginRow", "Google account");
        Row(list, "SettingsLogoutRow", "Log out");
        Row(list, "SettingsDeleteAccountButton", "Delete Account");
        Sheet(panel.Filled("SettingsSheetOverlay"));
        SettingsConfirms.Build(panel);
        // The controller comes last, so the rows, the sheet and the confirmations are in place for
        // anything it looks up when it is added.
        var controller = panel.Add<LudoMivelAAASettingsPanelController>();
        App.Back.Add(controller, BackRanks.UtilityScene, controller.TryHandleBack);
    }

    static void Sheet(Node overlay)
    {
        overlay.Filled("SettingsPanelScrim").Tint(Color.Black).Node.Filled("SettingsPanelScrimButton").Tappable();
        var sheet = overlay.Footed("SettingsActionSheet", 960);
        // The sheet lies over the scrim's button and takes hits itself, so a tap on its bare
        // surface does not fall through to that button.
        sheet.Surface(SurfaceLook.Navy, takesHits: true);
        var head = sheet.Topped("SheetHead", 170);
        // The icon, title and subtitle start empty: only their place and style are settled here.
        head.Placed("SettingsSheetIcon", 36, 40, 90, 90).Filled("Icon")
            .Write("", 60, Font.Bold, AppVisualPalette.GoldRim);
        head.Placed("SettingsSheetTitle", 150, 34, 600, 60).Write("", 46, Font.Bold, Color.White, TextAlign.Left);
        head.Placed("SettingsSheetSubtitle", 150, 96, 600, 40)
            .Write("", 30, Font.Regular, AppVisualPalette.Muted, TextAlign.Left);
        head.Hung("SettingsSheetCloseButton", Anchor.Right, new(-36, 0), new(90)).Button(SurfaceLook.Navy, "×");
        // The inset of 180 clears the head, which is 170 high, by 10.
        var bodies = sheet.Filled("SettingsSheetBody", 36, 36, 36, 180);
        foreach (var (name, options) in Bodies)
        {
            // The bodies fill the same area, one over another, so just one of them can sensibly be
            // active at a time.
            var body = bodies.Filled("SettingsSheetBody_" + name).Column(20);
            foreach (var option in options) Row(body, $"Settings{name}Option_{option}", option);
            body.Item(body.Name + "CtaButton").High(120).Button(SurfaceLook.GoldButton, "Continue");
        }
    }
}
