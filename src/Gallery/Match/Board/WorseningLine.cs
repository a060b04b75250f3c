using LudoMivel.Rooms;
using LudoMivel.Rooms.Wire;

namespace LudoMivel.Gallery;

/// <summary>A way to a relay in this process whose round trip goes from good to poor and back.</summary>
sealed class WorseningLine(TimeProvider time) : IRoomNetwork
{
    const double StepSeconds = 8;

    static readonly int[] DelaysMs = [45, 180, 420, 420];

    readonly MemoryNetwork relay = new(time);
    readonly double startedAt = App.Clock.RealTime;

    public TimeProvider Time => relay.Time;

    int DelayMs => DelaysMs[(int)((App.Clock.RealTime - startedAt) / StepSeconds) % DelaysMs.Length];

    public IRelayLink Join(JoinRequest request, RoomStart start, Action<RoomMessage> deliver) =>
        relay.Join(request, start, message =>
            deliver(message is BeatReply beat ? beat with { SentAt = beat.SentAt - DelayMs } : message));
}
