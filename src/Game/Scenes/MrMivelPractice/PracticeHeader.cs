using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Game;

/// <summary>The match clock and the way to the settings.</summary>
sealed record PracticeHeader(Label Timer, Button Settings)
{
    static readonly Vector2 Top = new(0.5f, 1);

    public static PracticeHeader Build(Node safe)
    {
        var header = safe.Hung("Header", Top, Vector2.Zero, new Vector2(1040, 120));
        var mark = header.Hung("Wordmark", new Vector2(0, 1), new Vector2(8, -34), new Vector2(270, 64));
        mark.Show("Brand/wordmark");

        var clock = header.Hung("Clock", Top, new Vector2(0, -20), new Vector2(290, 92));
        clock.Surface(new(NavyTop, NavyBottom, BlueRim, 46, SurfaceDepth));
        var timer = clock.Filled("Time", 24, 0, 24).Write("", 50, Font.Bold, GoldRim);
        (timer.AutoSize, timer.MinSize, timer.MaxSize) = (true, 30, 50);

        var settings = PracticeButton.Build(header.Hung("SettingsButton", Vector2.One, new Vector2(-4, -20),
            new Vector2(92)), PracticeButton.Navy);
        settings.Node.Filled("Icon", 22, 22, 22, 22).Show("Emoji/2699").Color = Text;

        return new(timer, settings);
    }
}
