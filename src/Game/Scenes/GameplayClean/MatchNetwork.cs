namespace LudoMivel.Game;

/// <summary>The connection's monitor, its bars, and the warning that it is poor.</summary>
static class MatchNetwork
{
    const float BarWidth = 10, BarStep = 9;

    public static void Build(Node canvas)
    {
        new Node("NetworkQualityMonitor").Add<NetworkQualityMonitor>();
        var bars = canvas.Hung("NetworkQualityIndicator", Vector2.One, new(-136, -36), new(290, 64));
        canvas.Add<NetworkQualityIndicatorUI>(indicator =>
        {
            indicator.IndicatorVisualRoot = bars;
            indicator.SignalIcon = bars.Hung("SignalIcon", Anchor.Left, Vector2.Zero, new(40))
                .Show("Emoji/f012");
            indicator.SignalBars = [.. Enumerable.Range(1, 4).Select(number => Bar(bars, number))];
            indicator.RttLabel = bars.Filled("RoundTrip", left: 114)
                .Write("", 26, Font.SemiBold, AppVisualPalette.Muted, TextAlign.Left);
            indicator.Warning = Warning(ModalSheet.Shade(canvas, "NetworkWarning"));
        });
    }

    static Picture Bar(Node bars, int number) => bars.Hung($"Bar{number}", Anchor.BottomLeft,
        new Vector2(36 + number * (BarWidth + 4), 14), new Vector2(BarWidth, number * BarStep)).Add<Picture>();

    static NetworkWarning Warning(Node shade)
    {
        var card = shade.Hung("Card", Anchor.Middle, Vector2.Zero, new(880, 620));
        card.Surface(ModalSheet.Look with { Rim = AppVisualPalette.DangerRim }, takesHits: true);
        card.Hung("Icon", Anchor.Top, new(0, -52), new(84))
            .Show("Emoji/f012").Color = AppVisualPalette.DangerRim;
        card.Filled("Message", 60, 190, 60, 160)
            .Write(NetworkWarning.Message, 38, Font.Medium, AppVisualPalette.Text).Wrap = true;
        var button = card.Hung("ContinueButton", Anchor.Bottom, new(0, 48), new(420, 112));
        var (group, go) = (shade.Add<FadeGroup>(), button.Button(SurfaceLook.GoldButton, "Continue"));
        return shade.Add<NetworkWarning>(warning => (warning.Group, warning.ContinueButton) = (group, go));
    }
}
