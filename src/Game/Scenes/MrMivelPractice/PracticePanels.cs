namespace LudoMivel.Game;

/// <summary>Over the board: settings, the question before leaving, and the end when no result panel shows.</summary>
sealed record PracticePanels(
    Node Dim, PracticePanels.Panel Settings, PracticePanels.Panel Quit, PracticePanels.Panel Result,
    Button Sound, Button Vibration, Button Beep)
{
    /// <summary>A panel with a way out and two buttons at its foot.</summary>
    public sealed record Panel(Node Node, Label Title, Label Message, Button Close, Button First, Button Second);

    const float MessageHeight = 70;

    public static PracticePanels Build(Node canvas)
    {
        var dim = ModalSheet.Shade(canvas, "Dim");
        var settings = ModalSheet.Build(canvas, "Settings", "Settings", ModalSheet.SwitchesHeight);
        var quit = ModalSheet.Build(canvas, "Quit", "Leave this match?", MessageHeight);
        var result = ModalSheet.Build(canvas, "Result", "", MessageHeight);
        var (sound, vibration, beep) = settings.Switches();
        return new(dim,
            Fill(settings, "", "Keep playing", "Quit match", SurfaceLook.DangerButton),
            Fill(quit, "Mr Mivel will not remember the score.", "Keep playing", "Leave", SurfaceLook.DangerButton),
            Fill(result, "", "Play again", "Home", SurfaceLook.NavyButton),
            sound, vibration, beep);
    }

    static Panel Fill(ModalSheet sheet, string text, string first, string second, SurfaceLook secondLook)
    {
        sheet.Node.Add<LudoMivelButtonSoundBinder>();
        var message = sheet.Content("Message", 56)
            .Write(text, 36, Font.Regular, AppVisualPalette.Muted, TextAlign.Left);
        return new(sheet.Node, sheet.Title, message,
            sheet.Close, sheet.First("First", first), sheet.Second("Second", second, secondLook));
    }
}
