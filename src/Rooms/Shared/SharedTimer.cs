namespace LudoMivel.Rooms;

/// <summary>A shared timer: the tick at which it expires, so every peer sees the same time left.</summary>
public sealed class SharedTimer(SharedObject owner, int index)
{
    /// <summary>The tick at which it expires, 0 while it is not running.</summary>
    public int Target => owner.Number(index);

    public bool IsRunning => Target != 0;

    public bool HasExpired => Target != 0 && Now >= Target;

    /// <summary>Never below 0, and 0 while it is not running.</summary>
    public double SecondsLeft => Target == 0 ? 0 : Math.Max(0, Target - Now) / (double)RoomClock.TicksPerSecond;

    /// <summary>The time left, rounded up.</summary>
    public int WholeSecondsLeft => (int)Math.Ceiling(SecondsLeft);

    public void Start(double seconds) =>
        owner.SetNumber(index, Now + (int)Math.Ceiling(Math.Max(0, seconds) * RoomClock.TicksPerSecond));

    public void Stop() => owner.SetNumber(index, 0);

    int Now => owner.Room?.Tick ?? 0;
}
