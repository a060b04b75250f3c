using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>The settings and the question before leaving, over a shade that closes them.</summary>
sealed record MatchPopups(Graphic SoundSwitch, Graphic VibrationSwitch, Graphic BeepSwitch)
{
    const float Width = 880, Margin = 48, Row = 112;
    static readonly Vector2 Middle = new(0.5f), TopLeft = new(0, 1);

    public static MatchPopups Build(Node canvas)
    {
        var shade = canvas.Filled("GameplayShellModalBackdrop");
        shade.Add<Picture>(picture => picture.Color = AppVisualPalette.ModalScrim);
        shade.Add<Button>(button => button.ShowsState = false);
        shade.Active = false;
        Quit(canvas);
        return Settings(canvas);
    }

    static MatchPopups Settings(Node canvas)
    {
        var sheet = Sheet(canvas, "GameplaySettingsPopup", 3 * Row);
        var sound = Switch(sheet, "SoundToggle", 0, "Sound", AudioManager.SoundEnabledPref, followsSound: true);
        var vibration = Switch(sheet, "VibrationToggle", 1, "Vibration", AudioManager.VibrationEnabledPref);
        var beep = Switch(sheet, "Last3sBeepToggle", 2, "Beep in the last 3 seconds", MrMivelPracticeController.BeepSetting);
        Action(sheet, "CloseButton", PracticeButton.Gold, "Keep playing", 0);
        Action(sheet, "QuitButton", PracticeButton.Danger, "Quit match", 1);
        Head(sheet, "Match settings");
        return new(sound, vibration, beep);
    }

    static void Quit(Node canvas)
    {
        var sheet = Sheet(canvas, "QuitConfirmPopup", 190);
        var warning = sheet.Hung("QuitWarningRow", TopLeft, new Vector2(Margin, -136), new Vector2(Width - 2 * Margin, 170));
        warning.Surface(new(AppVisualPalette.DangerTop, AppVisualPalette.DangerBottom, AppVisualPalette.DangerRim, 28));
        var text = warning.Filled("Subtitle", 30, 16, 30, 16)
            .Write("Your run ends here, and its score counts as it stands.", 34, Font.Medium, AppVisualPalette.Text, TextAlign.Left);
        text.Wrap = true;
        Action(sheet, "StayButton", PracticeButton.Gold, "Stay", 0);
        Action(sheet, "ConfirmQuitButton", PracticeButton.Danger, "Quit match", 1);
        Head(sheet, "Leave this match?");
    }

    /// <summary>A panel with room for a head, for content and for a row of buttons.</summary>
    static Node Sheet(Node canvas, string name, float content)
    {
        var sheet = canvas.Hung(name, Middle, Vector2.Zero, new Vector2(Width, 330 + content));
        sheet.Active = false;
        sheet.Surface(new(AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom, AppVisualPalette.BlueRim, 44, AppVisualPalette.SurfaceDepth), takesHits: true);
        return sheet;
    }

    /// <summary>Title and cross. It comes last, for a "CloseButton" among the buttons must be found before its own.</summary>
    static void Head(Node sheet, string title)
    {
        var head = sheet.Hung("ModalHead", new Vector2(0.5f, 1), new Vector2(0, -32), new Vector2(Width - 2 * Margin, 84));
        head.Filled("Title", 0, 0, 100).Write(title, 50, Font.Bold, AppVisualPalette.Text, TextAlign.Left);
        var close = PracticeButton.Build(head.Hung("CloseButton", new Vector2(1, 0.5f), Vector2.Zero, new Vector2(84)), PracticeButton.Navy);
        close.Node.Filled("Icon", 24, 24, 24, 24).Show("Emoji/f00d").Color = AppVisualPalette.Text;
    }

    static void Action(Node sheet, string name, SurfaceLook look, string text, int column)
    {
        var width = (Width - 2 * Margin - 24) / 2;
        PracticeButton.Build(sheet.Hung(name, Vector2.Zero, new Vector2(Margin + column * (width + 24), 48), new Vector2(width, 112)), look, text);
    }

    static Graphic Switch(Node sheet, string name, int row, string text, string setting, bool followsSound = false)
    {
        var node = sheet.Hung(name, TopLeft, new Vector2(Margin, -136 - row * Row), new Vector2(Width - 2 * Margin, Row - 12));
        var line = node.Surface(new(Color.Clear, Color.Clear, Color.Clear, 0), takesHits: true);
        node.Filled("Text").Write(text, 40, Font.Medium, AppVisualPalette.Text, TextAlign.Left);
        var track = node.Hung("Track", new Vector2(1, 0.5f), Vector2.Zero, new Vector2(124, 64));
        var surface = track.Surface(new(Color.White, Color.White, Color.Clear, 32));
        var knob = track.Filled("Knob");
        knob.Surface(new(Color.White, AppVisualPalette.Muted, Color.Clear, 32, Shadow: 1));
        node.Add<GameplayReferenceToggleSkin>(skin => (skin.Track, skin.Knob, skin.Preference, skin.Sound) = (surface, knob, setting, followsSound));
        node.Add<Button>(button => button.TargetGraphic = line);
        return surface;
    }
}
