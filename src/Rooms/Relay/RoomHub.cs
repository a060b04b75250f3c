/*
 * Connects SignalR clients to the relay. Join checks the ticket, enters the room and returns the
 * stream that the room's messages are queued on; Say unpacks a message, holds it back if the peer
 * is too fast, and hands it to the room. A connection that does not join in time is cut, and one
 * that ends makes its member leave.
 */
using System.Threading.Channels;
using LudoMivel.Rooms.Wire;
using MessagePack;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.Logging;

namespace LudoMivel.Rooms;

/// <summary>
/// The relay's door on the net: a peer joins with its ticket, listens to one stream, and says its messages.
/// </summary>
sealed class RoomHub(Relay relay, TicketSigner tickets, RelayLimits limits, TimeProvider time, ILogger<RoomHub> log)
    : Hub
{
    static readonly TimeSpan JoinWithin = TimeSpan.FromSeconds(10);

    /// <summary>
    /// SignalR makes a new hub object for each call, so the peer is kept with the connection.
    /// </summary>
    HubPeer? Peer
    {
        get => Context.Items.TryGetValue(typeof(HubPeer), out var peer) ? (HubPeer?)peer : null;
        set => Context.Items[typeof(HubPeer)] = value;
    }

    public override Task OnConnectedAsync()
    {
        _ = PutOutUnlessJoined(Context);
        return Task.CompletedTask;
    }

    public ChannelReader<byte[]> Join(byte[] packedRequest)
    {
        if (Peer != null) throw new HubException("Already joined.");
        // Stored before the ticket is checked, so a refused connection cannot try again.
        var peer = Peer = new HubPeer(Context, limits, time);
        var request = Unpack<JoinRequest>(packedRequest);
        var ticket = request == null ? null : tickets.Check(request.Ticket, request.Room);
        // On refusal the member stays null, and Say then aborts the connection.
        var answer = ticket == null ? StopReason.TicketRefused : relay.Join(request!, ticket, peer, out peer.Member);
        if (answer != StopReason.Ok)
        {
            log.LogWarning("A peer was refused: {Reason}", answer);
            peer.Refuse(answer);
        }
        return peer.Messages;
    }

    public async Task Say(byte[] packed)
    {
        if (Peer is not { Member: { } member } peer || Unpack<PeerMessage>(packed) is not { } message)
        {
            Context.Abort();
            return;
        }

        // A connection's messages are taken one after the other, so waiting here slows only the one that floods.
        if (peer.TakeTurn() is { Ticks: > 0 } wait) await Task.Delay(wait, time, Context.ConnectionAborted);
        try
        {
            member.Room.Receive(member, message);
        }
        catch (InvalidDataException error)
        {
            log.LogWarning("Room {Room}: player {Player} is put out: {Error}", member.Room.Name, member.Number,
                error.Message);
            Context.Abort();
        }
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        // A room that has already put the member out ignores this.
        if (Peer is { Member: { } member }) member.Room.Leave(member);
        return Task.CompletedTask;
    }

    T? Unpack<T>(byte[] packed) where T : class
    {
        try
        {
            return MessagePackSerializer.Deserialize<T>(packed, Packing.Messages);
        }
        catch (MessagePackSerializationException error)
        {
            // The null makes Join refuse the ticket and Say abort.
            log.LogWarning("A peer sent a broken message: {Error}", error.Message);
            return null;
        }
    }

    static async Task PutOutUnlessJoined(HubCallerContext connection)
    {
        // A connection that ends early cuts the delay short without an exception.
        await Task.Delay(JoinWithin, connection.ConnectionAborted)
            .ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (!connection.Items.ContainsKey(typeof(HubPeer))) connection.Abort();
    }
}
