namespace LudoMivel.Game;

/// <summary>Words that build the status strips. Each replaces the one that it built before.</summary>
public static class StatusBarWords
{
    internal static readonly Color Green = new(0.3f, 1, 0.55f);
    static readonly Color Ink = new(0.92f, 0.92f, 0.92f);

    extension(Node node)
    {
        /// <summary>The time at the left, the signal in the middle and the battery at the right.</summary>
        public T BarsAndBattery<T>() where T : SignalStatusBar, new()
        {
            node.MaybeChild("StatusBar")?.DestroyNow();
            var strip = node.Topped("StatusBar", 44).Tint(Color.Black.WithAlpha(0.72f)).Node;
            return strip.Add<T>(bar =>
            {
                bar.TimeText = strip.Hung("TimeText", Anchor.Left, new(18, 0), new(110, 44))
                    .Write("7:25", 18, Font.Bold, Ink, TextAlign.Left);
                var signal = strip.Centred("SignalBarsGroup", 58, 28);
                bar.SignalBars = [.. Enumerable.Range(0, 4).Select(i => signal
                    .Hung($"SignalBar_{i + 1}", Anchor.Middle, new(12 * i - 18, -6), new(5, 8 + 4 * i), Anchor.Bottom)
                    .Tint(Green))];
                Battery(strip.Hung("BatteryGroup", Anchor.Right, new(-18, 0), new(104, 44)), bar);
            });
        }

        /// <summary>The kind of network, in the upper right corner.</summary>
        public LudoMivelNetworkStatusBinder NetworkStatus()
        {
            node.MaybeChild("NetworkStatus")?.DestroyNow();
            var status = node.Hung("NetworkStatus", Anchor.TopRight, new(-90, -10), new(96, 28));
            return status.Add<LudoMivelNetworkStatusBinder>(binder =>
            {
                binder.StatusDot = status.Hung("NetworkDot", Anchor.Left, new(8, 0), new(7), Anchor.Middle).Tint(Green);
                binder.Bars = status.Hung("WifiBars", Anchor.Left, new(27, 0), new(30, 20), Anchor.Middle)
                    .Add<LudoMivelWifiBarsGraphic>(bars => bars.Build()).Bars;
                binder.NetworkText = status.Filled("NetworkText", left: 45)
                    .Write("WiFi", 13, Font.Regular, Color.White, TextAlign.Left);
            });
        }
    }

    static void Battery(Node group, SignalStatusBar bar)
    {
        bar.BatteryText = group.Filled("BatteryText").Write("95%", 14, Font.Bold, Ink, TextAlign.Right);
        var icon = group.Hung("BatteryIcon", Anchor.Right, new(-38, 0), new(30, 15));
        var frame = bar.BatteryFrame = icon.Centred("BatteryFrame", 24, 13).Tint(Ink, corner: 8);
        (frame.FillMiddle, frame.PixelsPerUnitMultiplier) = (false, 6);
        var fill = bar.BatteryFill = frame.Node.Filled("BatteryFill", 2, 2.5f, 2, 2.5f).Tint(Green);
        (fill.Mode, fill.Fill) = (PictureMode.FilledAcross, 0.95f);
        bar.BatteryCap = icon.Hung("BatteryCap", Anchor.Right, new(-2, 0), new(4, 7), Anchor.Left).Tint(Ink);
    }
}
