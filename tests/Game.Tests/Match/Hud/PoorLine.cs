using LudoMivel.Rooms;
using LudoMivel.Rooms.Wire;

namespace LudoMivel.Game.Tests;

/// <summary>A way to the relay that can seem slow, and can lose what is asked of the holder.</summary>
sealed class PoorLine(IRoomNetwork relay) : IRoomNetwork
{
    public TimeProvider Time => relay.Time;

    /// <summary>Added to every measured round trip.</summary>
    public int DelayMs { get; set; }

    public bool LosesBeats { get; set; }
    public bool LosesRequests { get; set; }

    /// <summary>When the holder was asked for something, lost requests included.</summary>
    public List<double> Requests { get; } = [];

    public IRelayLink Join(JoinRequest request, RoomStart start, Action<RoomMessage> deliver) =>
        new Link(this, relay.Join(request, start, message =>
        {
            if (message is not BeatReply beat) deliver(message);
            else if (!LosesBeats) deliver(beat with { SentAt = beat.SentAt - DelayMs });
        }));

    sealed class Link(PoorLine line, IRelayLink inner) : IRelayLink
    {
        public void Send(PeerMessage message)
        {
            if (message is AskHolder) line.Requests.Add(App.Clock.RealTime);
            if (message is not AskHolder || !line.LosesRequests) inner.Send(message);
        }

        public void Close() => inner.Close();
    }
}
