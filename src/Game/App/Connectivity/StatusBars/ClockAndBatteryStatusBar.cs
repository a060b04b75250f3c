namespace LudoMivel.Game;

/// <summary>A status strip with the local time and the battery. It writes a text only when that has changed.</summary>
public abstract class ClockAndBatteryStatusBar : StatusBar
{
    (long Minute, bool Is24)? shownTime;
    int? shownPercent;

    [MayBeEmpty] public Label? TimeText { get; set { field = value; shownTime = null; } }
    [MayBeEmpty] public Label? BatteryText { get; set { field = value; shownPercent = null; } }
    [MayBeEmpty] public Picture? BatteryFill { get; set; }
    public bool Use24HourTime { get; set; }

    protected override void Refresh()
    {
        var now = App.Clock.LocalNow;
        var time = (now.Ticks / TimeSpan.TicksPerMinute, Use24HourTime);
        if (time != shownTime) TimeText?.Text = now.ToString(Use24HourTime ? "HH':'mm" : "h':'mm");

        var level = Math.Min(App.Device.Battery.Level, 1);
        var percent = level < 0 ? -1 : (int)MathF.Round(level * 100);
        if (percent != shownPercent) BatteryText?.Text = percent < 0 ? "" : $"{percent}%";
        BatteryFill?.Fill = level < 0 ? 1 : level;
        (shownTime, shownPercent) = (time, percent);
    }
}
