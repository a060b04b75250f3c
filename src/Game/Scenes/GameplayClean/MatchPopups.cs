namespace LudoMivel.Game;

/// <summary>The settings and the question before leaving, over a shade that closes them.</summary>
static class MatchPopups
{
    const float WarningHeight = 220;

    static readonly SurfaceLook Warning = new(
        AppVisualPalette.DangerTop, AppVisualPalette.DangerBottom, AppVisualPalette.DangerRim, 28);

    public static ShellPopups Build(Node canvas, Node shell)
    {
        var shade = ModalSheet.Shade(canvas, "GameplayShellModalBackdrop");
        var settings = ModalSheet.Build(canvas, "GameplaySettingsPopup", "Match settings", ModalSheet.SwitchesHeight);
        var quit = ModalSheet.Build(canvas, "QuitConfirmPopup", "Leave this match?", WarningHeight + 20);

        var warning = quit.Content("QuitWarningRow", WarningHeight);
        warning.Surface(Warning);
        var status = warning.Filled("Subtitle", 30, 16, 30, 16)
            .Write("", 34, Font.Medium, AppVisualPalette.Text, TextAlign.Left);
        (status.Wrap, status.AutoSize, status.MinSize, status.MaxSize) = (true, true, 28, 34);

        var stay = quit.First("StayButton", "Stay");

        return shell.Add<ShellPopups>(popups =>
        {
            popups.BackButton = shell.FindBelow("BackButton")!.Get<Button>()!;
            popups.SettingsButton = shell.FindBelow("SettingsButton")!.Get<Button>()!;
            (popups.Backdrop, popups.SettingsPopup, popups.QuitPopup) = (shade, settings.Node, quit.Node);
            (popups.SoundToggle, popups.VibrationToggle, popups.BeepToggle) = settings.Switches();
            popups.Closers =
            [
                shade.Add<Button>(button => button.ShowsState = false),
                settings.Close, settings.First("CloseButton", "Keep playing"),
                quit.Close, stay,
            ];
            popups.QuitButton = settings.Second("QuitButton", "Quit match", SurfaceLook.DangerButton);
            popups.ConfirmButton = quit.Second("ConfirmQuitButton", "Quit match", SurfaceLook.DangerButton);
            (popups.QuitStatus, popups.StayLabel) = (status, stay.Node.GetBelow<Label>(inactive: true)!);
        });
    }
}
