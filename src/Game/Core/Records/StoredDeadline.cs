using System.Globalization;

namespace LudoMivel.Game;

/// <summary>A moment that outlives the app. One that is missing or damaged is neither ahead nor past.</summary>
readonly record struct StoredDeadline(string Key)
{
    public bool IsAhead => Ticks >= App.Clock.UtcNow.Ticks;
    public bool IsPast => Ticks < App.Clock.UtcNow.Ticks;

    long? Ticks =>
        long.TryParse(App.Settings.GetText(Key), CultureInfo.InvariantCulture, out var ticks) ? ticks : null;

    public void SetIn(double seconds) =>
        App.Settings.SetText(Key, App.Clock.UtcNow.AddSeconds(seconds).Ticks.ToString(CultureInfo.InvariantCulture));

    public void Forget() => App.Settings.Delete(Key);
}
