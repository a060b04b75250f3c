using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>The panels over the board: settings, the question before leaving, and the end when no result panel shows.</summary>
sealed record PracticePanels(
    Node Dim, PracticePanels.Panel Settings, PracticePanels.Panel Quit, PracticePanels.Panel Result, Button Sound, Button Vibration, Button Beep)
{
    /// <summary>A panel with a way out and two buttons at its foot.</summary>
    public sealed record Panel(Node Node, Label Title, Label Message, Button Close, Button First, Button Second);

    const float Width = 860;
    const float Margin = 48;
    const float RowHeight = 108;
    static readonly Vector2 Middle = new(0.5f);
    static readonly Vector2 TopLeft = new(0, 1);

    public static PracticePanels Build(Node canvas)
    {
        var dim = canvas.Filled("Dim");
        dim.Add<Picture>(shade => shade.Color = AppVisualPalette.ModalScrim);
        var settings = Sheet(canvas, "Settings", "Settings", "", 3 * RowHeight, "Keep playing", "Quit match", PracticeButton.Danger);
        var quit = Sheet(canvas, "Quit", "Leave this match?", "Mr Mivel will not remember the score.", 70, "Keep playing", "Leave", PracticeButton.Danger);
        var result = Sheet(canvas, "Result", "", "", 70, "Play again", "Home", PracticeButton.Navy);
        dim.Active = settings.Node.Active = quit.Node.Active = result.Node.Active = false;
        return new(dim, settings, quit, result,
            Switch(settings.Node, 0, "Sound", AudioManager.SoundEnabledPref, followsSound: true),
            Switch(settings.Node, 1, "Vibration", AudioManager.VibrationEnabledPref),
            Switch(settings.Node, 2, "Beep in the last 3 seconds", MrMivelPracticeController.BeepSetting));
    }

    static Panel Sheet(Node canvas, string name, string title, string text, float content, string first, string second, SurfaceLook secondLook)
    {
        var node = canvas.Hung(name, Middle, Vector2.Zero, new Vector2(Width, 330 + content));
        node.Surface(new(AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom, AppVisualPalette.BlueRim, 44, AppVisualPalette.SurfaceDepth), takesHits: true);
        node.Add<LudoMivelButtonSoundBinder>();
        var heading = node.Hung("Title", TopLeft, new Vector2(Margin, -36), new Vector2(620, 72)).Write(title, 50, Font.Bold, AppVisualPalette.Text, TextAlign.Left);
        var message = node.Hung("Message", TopLeft, new Vector2(Margin, -128), new Vector2(Width - 2 * Margin, 56))
            .Write(text, 36, Font.Regular, AppVisualPalette.Muted, TextAlign.Left);

        var close = PracticeButton.Build(node.Hung("Close", Vector2.One, new Vector2(-32, -32), new Vector2(80)), PracticeButton.Navy);
        close.Node.Filled("Icon", 22, 22, 22, 22).Show("Emoji/f00d").Color = AppVisualPalette.Text;
        var half = (Width - 2 * Margin - 24) / 2;
        return new(node, heading, message, close,
            PracticeButton.Build(node.Hung("First", Vector2.Zero, new Vector2(Margin, 48), new Vector2(half, 108)), PracticeButton.Gold, first),
            PracticeButton.Build(node.Hung("Second", new Vector2(1, 0), new Vector2(-Margin, 48), new Vector2(half, 108)), secondLook, second));
    }

    static Button Switch(Node panel, int row, string text, string setting, bool followsSound = false)
    {
        var node = panel.Hung(setting, TopLeft, new Vector2(Margin, -128 - row * RowHeight), new Vector2(Width - 2 * Margin, RowHeight - 12));
        var line = node.Surface(new(Color.Clear, Color.Clear, Color.Clear, 0), takesHits: true);
        node.Filled("Text").Write(text, 40, Font.Medium, AppVisualPalette.Text, TextAlign.Left);
        var track = node.Hung("Track", new Vector2(1, 0.5f), Vector2.Zero, new Vector2(124, 64));
        var surface = track.Surface(new(Color.White, Color.White, Color.Clear, 32));
        var knob = track.Filled("Knob");
        knob.Surface(new(Color.White, AppVisualPalette.Muted, Color.Clear, 32, Shadow: 1));
        node.Add<GameplayReferenceToggleSkin>(skin => (skin.Track, skin.Knob, skin.Preference, skin.Sound) = (surface, knob, setting, followsSound));
        return node.Add<Button>(button => button.TargetGraphic = line);
    }
}
