namespace LudoMivel.Game;

/// <summary>The app's clock for rooms, so that a test turns both at once.</summary>
public sealed class AppTime : TimeProvider
{
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => (long)(App.Clock.RealTime * TimeSpan.TicksPerSecond);

    public override DateTimeOffset GetUtcNow() => new(App.Clock.UtcNow, TimeSpan.Zero);
}
