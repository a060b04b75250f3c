using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Game;

/// <summary>The match clock and the way to the settings.</summary>
sealed record PracticeHeader(Label Timer, Button Settings)
{
    public static PracticeHeader Build(Node safe)
    {
        var header = safe.Hung("Header", Anchor.Top, Vector2.Zero, new(1040, 120));
        var mark = header.Hung("Wordmark", Anchor.TopLeft, new(8, -34), new(270, 64));
        mark.Show("Brand/wordmark");

        var clock = header.Hung("Clock", Anchor.Top, new(0, -20), new(290, 92));
        clock.Surface(new(NavyTop, NavyBottom, BlueRim, 46, SurfaceDepth));
        var timer = clock.Filled("Time", 24, 0, 24).Write("", 50, Font.Bold, GoldRim);
        (timer.AutoSize, timer.MinSize, timer.MaxSize) = (true, 30, 50);

        var settings = header.Hung("SettingsButton", Vector2.One, new(-4, -20),
            new Vector2(92)).Button(SurfaceLook.NavyButton);
        settings.Node.Filled("Icon", 22, 22, 22, 22).Show("Emoji/2699").Color = Text;

        return new(timer, settings);
    }
}
