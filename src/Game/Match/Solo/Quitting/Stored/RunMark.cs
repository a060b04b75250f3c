using System.Globalization;

namespace LudoMivel.Game;

/// <summary>A stored flag with its time. It names its run and means nothing for any other.</summary>
sealed class RunMark(string flagKey, string timeKey, string runKey)
{
    public bool IsSetFor(int run) =>
        run > 0 && App.Settings.GetInt(flagKey) == 1 && App.Settings.GetInt(runKey) == run;

    /// <summary>0 when the time cannot be read.</summary>
    public double SecondsOld =>
        long.TryParse(App.Settings.GetText(timeKey), CultureInfo.InvariantCulture, out var ticks)
            ? (double)(App.Clock.UtcNow.Ticks - ticks) / TimeSpan.TicksPerSecond
            : 0;

    public void Set(int run)
    {
        App.Settings.SetInt(flagKey, 1);
        App.Settings.SetText(timeKey, App.Clock.UtcNow.Ticks.ToString(CultureInfo.InvariantCulture));
        App.Settings.SetInt(runKey, run);
        App.Settings.Save();
    }

    public void Clear(int run)
    {
        if (IsSetFor(run)) Clear();
    }

    public void Clear()
    {
        foreach (var key in (string[])[flagKey, timeKey, runKey]) App.Settings.Delete(key);
        App.Settings.Save();
    }
}
