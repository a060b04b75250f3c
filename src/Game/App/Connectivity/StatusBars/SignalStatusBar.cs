namespace LudoMivel.Game;

/// <summary>A status strip whose four bars agree with the connectivity pill.</summary>
public abstract class SignalStatusBar(StatusBarColors colors) : ClockAndBatteryStatusBar
{
    /// <summary>The weakest first.</summary>
    public Picture?[] SignalBars { get; set; } = [];

    [MayBeEmpty] public Picture? BatteryFrame { get; set; }
    [MayBeEmpty] public Picture? BatteryCap { get; set; }
    public StatusBarColors Colors { get; set; } = colors;

    protected override void Refresh()
    {
        base.Refresh();
        if (Colors.Clock is { } clock) TimeText?.Color = clock;

        if (!LudoMivelFloatingConnectivityIndicator.TryGetCurrentSignal(out var bars, out var color, out _))
            (bars, color) = App.Device.Network.Reach == Reachability.None ? (0, Colors.Low) : (2, Colors.Half);
        for (var i = 0; i < SignalBars.Length; i++)
            if (SignalBars[i] is { } bar) (bar.Enabled, bar.Color) = (true, i < bars ? color : Colors.Dim);

        var level = App.Device.Battery.Level;
        if (level < 0) return;
        BatteryFill?.Color = level switch { <= 0.2f => Colors.Low, <= 0.5f => Colors.Half, _ => Colors.Full };
        if (Colors.Battery is not { } ink) return;
        BatteryText?.Color = ink;
        BatteryFrame?.Color = ink;
        BatteryCap?.Color = ink;
    }
}
