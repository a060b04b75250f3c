/*
 * Builds three older screens of a match for the gallery. The match screen starts from the current
 * scene without a room, removes its shell and puts an older top bar and settings menu in its
 * place, with a sample duel to drive it. The sync screen lays out a countdown card and gives its
 * parts to a timeout controller. The loading screen runs a cover through its texts once on opening
 * and again at each tap of a button. In all three, the parts are made before the component that
 * uses them gets hold of them.
 */
using LudoMivel.Game.Legacy.Wyvorn;

namespace LudoMivel.Gallery;

/// <summary>The match's screen from before the shell, and the covers that lay over it.</summary>
static class OlderMatchGallery
{
    /// <summary>
    /// Height of one settings row with its gap. Both sheets measure their content as three of
    /// these, 336.
    /// </summary>
    const float Row = 112;

    static readonly SurfaceLook Card = ModalSheet.Look with { Radius = 26 };

    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.Match", BuildMatch),
        new("Legacy.Match.Sync", _ => BuildWatchdog()),
        new("Legacy.Match.Loading", _ => BuildLoading()),
    ];

    static void BuildMatch(Scene scene)
    {
        // Must come first, since every lookup below searches the scene that this builds.
        BoardGallery.BuildWithoutRoom(scene);
        // The shell goes at once, before the older parts are laid on the canvas, so the two never
        // stand together.
        Find.Any("GameplayCleanUIShell")!.DestroyNow();
        var canvas = Find.Any("GameplayCleanCanvas")!;
        // The bridge is pointed at the older labels, so what it writes to its top bar appears in
        // these four cards.
        Find.First<GameplayNetworkUiBridge>(inactive: true)!.TopBar = TopBar(canvas.Filled("SafeArea"));
        var indicator = Find.First<NetworkQualityIndicatorUI>(inactive: true)!;
        // No room is joined here, so there is no runner, and the indicator would otherwise stay
        // hidden.
        indicator.HideWhenNoRunner = false;
        indicator.Warning.Node.Parent!.MoveLast();
        Menu(canvas.Filled("GameplaySettingsMenu"));
        new Node("SampleDuel").Add<SampleDuel>();
    }

    static MatchTopBar TopBar(Node safe)
    {
        const int items = 4;
        // Four items share the width with three gaps between them. With a width of 1000, each is
        // (1000 - 48) / 4 = 238 wide and they start at 0, 254, 508 and 762, so the last ends
        // exactly at 1000.
        const float gap = 16, width = (MatchHud.Width - (items - 1) * gap) / items;
        var bar = safe.Hung("01_TopHUD", Anchor.Top, new(0, -132), new(MatchHud.Width, 106));
        return new(Item("Mode", 0), Item("Clock", 1), Item("Room", 2), Item("Prize", 3));

        // Makes one card of the bar and returns the label inside it, as the bar needs only the
        // text to write to.
        Label Item(string name, int column)
        {
            var item = bar.Hung(name, Anchor.Left, new(column * (width + gap), 0), new(width, 106));
            item.Surface(Card);
            return item.Filled("Text", 14, 10, 14, 10).Say("", 38, Font.Bold, AppVisualPalette.Text);
        }
    }

    static void Menu(Node menu)
    {
        var gear = menu.Filled("SafeArea")
            .Hung("SettingsButton", Anchor.TopRight, new(-24, -20), new(CloseCross.CanvasSide))
            .Button(SurfaceLook.NavyButton);
        gear.Node.Filled("Icon", 31, 31, 31, 31).Show("Emoji/2699").Color = AppVisualPalette.GoldRim;

        var panel = ModalSheet.Build(menu, "SettingsPanel", "Match settings", 3 * Row);
        var confirm = ModalSheet.Build(menu, "QuitConfirm", "Leave this match?", 3 * Row);
        // Gathers the gear, the switches and the buttons of both sheets into one
        // SettingsMenuPanel. It is assigned before the handlers below are attached, because GoBack
        // reads it without checking for null.
        menu.Add<LudoWyvornGameplaySettingsMenu>(settings =>
        {
            settings.Panel = new(gear, panel.Node, panel.Close,
                [
                    Switch(panel, 0, "Music", MatchSwitch.Music),
                    Switch(panel, 1, "Sound", MatchSwitch.Sound),
                    Switch(panel, 2, "Vibration", MatchSwitch.Vibration),
                ],
                panel.Second("QuitButton", "Quit match", SurfaceLook.DangerButton),
                confirm.Node,
                confirm.Content("Body", 3 * Row).Say("", 36, Font.Medium, AppVisualPalette.Text, TextAlign.Left),
                confirm.Second("ConfirmQuitButton", "Quit match", SurfaceLook.DangerButton),
                confirm.First("CancelQuitButton", "Stay"));
            // These two buttons are not part of the record above, so their clicks are attached
            // here.
            panel.First("KeepPlayingButton", "Keep playing").Clicked.Add(settings.ClosePanel);
            confirm.Close.Clicked.Add(settings.HideQuitConfirm);
            App.Back.Add(settings, BackRanks.Board, () => GoBack(settings));
        });
    }

    /// <summary>
    /// Handles the back key while the match is on the screen. It returns true on every path, so the
    /// press counts as used and goes no further.
    /// </summary>
    static bool GoBack(LudoWyvornGameplaySettingsMenu settings)
    {
        var panel = settings.Panel!;
        // While the quit button is disabled the press is swallowed and changes nothing.
        if (!panel.ConfirmQuit.Interactable) return true;
        // The topmost sheet goes first. With the question open over the settings, one press hides
        // the question and the next closes the settings; with neither open, a press asks whether
        // to leave.
        if (panel.ConfirmRoot.Active) settings.HideQuitConfirm();
        else if (panel.Root.Active) settings.ClosePanel();
        else settings.ShowQuitConfirm();
        return true;
    }

    /// <summary>
    /// Lays out one row, 100 high with 12 left below it: row 2 starts at 224 and ends at 324,
    /// inside the 336 of the content. The whole row is the button, and the value label starts
    /// empty.
    /// </summary>
    static SettingsMenuPanel.Row Switch(ModalSheet panel, int row, string text, MatchSwitch setting)
    {
        var node = panel.Content(text, Row - 12, row * Row);
        node.Filled("Text").Write(text, 40, Font.Medium, AppVisualPalette.Text, TextAlign.Left);
        var value = node.Filled("Value").Write("", 40, Font.Bold, AppVisualPalette.Text, TextAlign.Right);
        return new(setting, node.Tappable(), value);
    }

    /// <summary>Nobody comes: after its time, or by the button, the match is given up and home opens.</summary>
    static void BuildWatchdog()
    {
        var sections = OnlineStage.Canvas("OlderSync").Filled("LudoWyvorn_Gameplay_AAA_SectionedHUD");
        var timer = sections.Hung("GameplayTimer", Anchor.Top, new(0, -60), new(300, 80));
        timer.Write("05:00", 50, Font.Bold, AppVisualPalette.Text);
        var overlay = sections.Filled("03_Sync_Loading_Overlays").Filled("SyncOverlay");
        var card = overlay.Hung("Card", Anchor.Middle, Vector2.Zero, new(880, 640));
        card.Surface(ModalSheet.Look);
        // The parts are placed by shares of the card, and their upright ranges meet without
        // overlapping: 0.06 to 0.23 for the button, up to 0.8 to 0.94 for the title. To enlarge
        // one, shrink its neighbour.
        card.Between("Title", 0.06f, 0.8f, 0.94f, 0.94f).Say("", 54, Font.Bold, AppVisualPalette.GoldRim);
        card.Between("Countdown", 0.06f, 0.5f, 0.94f, 0.8f).Say("", 130, Font.Black, AppVisualPalette.Text);
        card.Between("Status", 0.06f, 0.36f, 0.94f, 0.5f).Say("", 34, Font.Medium, AppVisualPalette.Text);
        // A thin track: 0.03 of the card's 640 is about 19 high, so the handle of 30 stands out a
        // little on both sides.
        var track = card.Between("Progress", 0.06f, 0.29f, 0.94f, 0.32f);
        track.Surface(Bar(Color.White.WithAlpha(0.14f)));
        var fill = track.Filled("Fill");
        fill.Surface(Bar(AppVisualPalette.GoldRim));
        var handle = track.Hung("Handle", Anchor.Middle, Vector2.Zero, new(30));
        // A radius of 15 is half the handle's side, which makes it round.
        handle.Surface(Bar(AppVisualPalette.GoldRim) with { Radius = 15 });
        // Not interactable, because the slider only shows progress and the player must not drag
        // it.
        var progress = track.Add<Slider>(slider =>
            (slider.Fill, slider.Handle, slider.Interactable) = (fill.Box, handle.Box, false));
        var cancel = card.Between("CancelButton", 0.25f, 0.06f, 0.75f, 0.23f).Button(SurfaceLook.NavyButton, "Cancel");
        sections.Add<GameplaySyncTimeoutController>(watchdog =>
        {
            var shown = watchdog.Overlay;
            (shown.ProgressSlider, shown.CancelButton, shown.GameplayTimerRoot) = (progress, cancel, timer);
        });
    }

    static SurfaceLook Bar(Color color) => new(color, color, Color.Clear, 10);

    static void BuildLoading()
    {
        var canvas = OnlineStage.Canvas("OlderLoading");
        var show = canvas.Hung("ShowButton", Anchor.Middle, Vector2.Zero, new(420, 112))
            .Button(SurfaceLook.GoldButton, "Refresh");
        var cover = canvas.Filled("LoadingOverlay");
        cover.Add<Picture>(shade => shade.Color = AppVisualPalette.ModalScrim);
        cover.Add<FadeGroup>();
        var card = cover.Hung("Card", Anchor.Middle, Vector2.Zero, new(760, 300));
        card.Surface(ModalSheet.Look);
        var overlay = cover.Add<GameplayLoadingOverlayUI>(loading =>
        {
            loading.TitleText = card.Between("Title", 0.06f, 0.5f, 0.94f, 0.85f)
                .Say("", 54, Font.Bold, AppVisualPalette.GoldRim);
            loading.SubText = card.Between("Subtitle", 0.06f, 0.18f, 0.94f, 0.46f)
                .Say("", 34, Font.Medium, AppVisualPalette.Text);
        });
        // The opener runs the coroutine for both occasions, the first showing and each later tap
        // on the button.
        canvas.Add<Opener>(opener =>
        {
            opener.Show = _ => opener.Run(PassThrough());
            show.Clicked.Add(() => opener.Run(PassThrough()));
        });

        // One full pass of three seconds: the cover opens with its own texts, changes the subtitle
        // after 1.5 seconds and hides after another 1.5.
        IEnumerator PassThrough()
        {
            overlay.Show();
            yield return Wait.RealSeconds(1.5f);
            overlay.SetSubtitle("Syncing players...");
            yield return Wait.RealSeconds(1.5f);
            overlay.Hide();
        }
    }
}
