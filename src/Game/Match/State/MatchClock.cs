using LudoMivel.Rooms;

namespace LudoMivel.Game;

/// <summary>
/// How long a match still lasts, the same for every peer. It can stand: then it keeps what is left, whoever holds the
/// match next.
/// </summary>
sealed class MatchClock(SharedObject shared)
{
    const int Day = 86_400 * RoomClock.TicksPerSecond;

    readonly SharedTimer timer = shared.Timer();
    readonly SharedInt ticksKept = shared.Int().Within(0, Day);

    public bool Stands => ticksKept > 0;
    public bool HasExpired => timer.HasExpired;

    /// <summary>Rounded up, so it shows 0 only when time is up.</summary>
    public int WholeSecondsLeft => Stands ? WholeSeconds(ticksKept) : timer.WholeSecondsLeft;

    public void Start(double seconds)
    {
        ticksKept.Value = 0;
        timer.Start(seconds);
    }

    public void Stop()
    {
        ticksKept.Value = 0;
        timer.Stop();
    }

    public void Stand()
    {
        if (!timer.IsRunning || timer.HasExpired) return;
        ticksKept.Value = timer.Target - (shared.Room?.Tick ?? 0);
        timer.Stop();
    }

    public void GoOn()
    {
        if (Stands) Start(ticksKept / (double)RoomClock.TicksPerSecond);
    }

    static int WholeSeconds(int ticks) => (ticks + RoomClock.TicksPerSecond - 1) / RoomClock.TicksPerSecond;
}
