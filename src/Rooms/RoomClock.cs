namespace LudoMivel.Rooms;

/// <summary>
/// The room's clock as one peer sees it: the relay's time, corrected by half the quickest round trips.
/// </summary>
public sealed class RoomClock(TimeProvider time)
{
    public const int TicksPerSecond = 50;

    long ahead;
    long quickest = long.MaxValue;

    /// <summary>Counts from 1, never backwards.</summary>
    public int Tick { get; private set; }

    public long RoundTripMilliseconds { get; private set; } = 1;

    internal long Now => (long)time.GetElapsedTime(0).TotalMilliseconds;

    internal static int TickAt(long roomTime) => 1 + (int)(roomTime * TicksPerSecond / 1000);

    internal void Start(long roomTime)
    {
        ahead = roomTime - Now;
        Advance();
    }

    internal void Measure(long sentAt, long receivedAt, long roomTime)
    {
        var roundTrip = Math.Max(0, receivedAt - sentAt);
        RoundTripMilliseconds = Math.Max(1, roundTrip);
        if (roundTrip > quickest)
        {
            quickest += 1 + quickest / 8;
            return;
        }
        quickest = roundTrip;
        ahead = roomTime + roundTrip / 2 - receivedAt;
    }

    /// <summary>True when a new tick has begun.</summary>
    internal bool Advance()
    {
        var tick = TickAt(Math.Max(0, Now + ahead));
        if (tick <= Tick) return false;
        Tick = tick;
        return true;
    }
}
