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
            indicator.Warning = Warning(canvas.Filled("SafeArea"));
        });
    }

    static Picture Bar(Node bars, int number) => bars.Hung($"Bar{number}", Anchor.BottomLeft,
        new Vector2(36 + number * (BarWidth + 4), 14), new Vector2(BarWidth, number * BarStep)).Add<Picture>();

    /// <summary>Over the match's figures, away from the board: the turn's clock runs on while it is read.</summary>
    static NetworkWarning Warning(Node safe)
    {
        var card = safe.Hung("NetworkWarning", Anchor.Top, new(0, -118), new(MatchHud.Width, 134)).Hidden();
        card.Surface(ModalSheet.Look with { Radius = 26, Rim = AppVisualPalette.DangerRim }, takesHits: true);
        card.Hung("Icon", Anchor.Left, new(20, 0), new(52)).Show("Emoji/f012").Color = AppVisualPalette.DangerRim;
        var message = card.Filled("Message", 88, 4, 222, 4)
            .Write(NetworkWarning.Message, 29, Font.Medium, AppVisualPalette.Text, TextAlign.Left);
        (message.Wrap, message.AutoSize, message.MinSize, message.MaxSize) = (true, true, 18, 29);
        var button = card.Hung("ContinueButton", Anchor.Right, new(-16, 0), new(194, 84));
        var (group, go) = (card.Add<FadeGroup>(), button.Button(SurfaceLook.GoldButton, "Continue"));
        return card.Add<NetworkWarning>(warning => (warning.Group, warning.ContinueButton) = (group, go));
    }
}
