using LudoMivel.Rooms;
using LudoMivel.Rooms.Wire;

namespace LudoMivel.Game.Tests;

/// <summary>One player's line to the operator's relay.</summary>
sealed class RoomLine(LocalBackend backend) : IRoomNetwork
{
    readonly List<Link> open = [];

    public TimeProvider Time => backend.Host.Rooms.Time;

    /// <summary>The connection breaks, and no new one comes about until this is set back.</summary>
    public bool IsDown
    {
        get;
        set
        {
            field = value;
            if (value) Cut();
        }
    }

    /// <summary>Nothing gets through and nobody is told. What was held back arrives when this is set back.</summary>
    public bool IsSilent
    {
        get;
        set
        {
            field = value;
            if (!value) Work();
        }
    }

    /// <summary>One way.</summary>
    public TimeSpan Delay { get; set; }

    /// <summary>The starts that the app has tried, in order.</summary>
    public List<RoomStart> Starts { get; } = [];

    /// <summary>Lets through what has been on its way for long enough.</summary>
    public void Work()
    {
        foreach (var link in open.ToArray()) link.Release();
    }

    /// <summary>Breaks the connections that are open now.</summary>
    public void Cut()
    {
        foreach (var link in open) link.Break();
        open.Clear();
    }

    public IRelayLink Join(JoinRequest request, RoomStart start, Action<RoomMessage> deliver)
    {
        Starts.Add(start);
        var link = new Link(this, deliver);
        if (IsDown || backend.IsDown) deliver(new Lost(StopReason.Error));
        else
        {
            open.Add(link);
            link.Connect(heard => backend.Host.Rooms.Join(request, start, heard));
        }
        return link;
    }

    sealed class Link(RoomLine line, Action<RoomMessage> deliver) : IRelayLink
    {
        readonly Queue<(Action Step, long SentAt)> held = [];
        IRelayLink? inner;

        public void Connect(Func<Action<RoomMessage>, IRelayLink> join) =>
            Pass(() => inner = join(message => Pass(() => deliver(message))));

        public void Send(PeerMessage message) => Pass(() => inner?.Send(message));

        public void Close() => Pass(() => inner?.Close());

        public void Break()
        {
            held.Clear();
            inner?.Close();
            deliver(new Lost(inner is null ? StopReason.Error : StopReason.SocketClosed));
        }

        public void Release()
        {
            while (!line.IsSilent && held.TryPeek(out var next) && line.Time.GetElapsedTime(next.SentAt) >= line.Delay)
                held.Dequeue().Step();
        }

        void Pass(Action step)
        {
            if (line.IsSilent || line.Delay != default || held.Count > 0)
                held.Enqueue((step, line.Time.GetTimestamp()));
            else step();
        }
    }
}
