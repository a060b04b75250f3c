using LudoMivel.Rooms.Wire;
using Microsoft.Extensions.Logging;

namespace LudoMivel.Rooms;

/// <summary>All rooms of one relay, whatever connects the peers.</summary>
public sealed class Relay(TimeProvider time, RelayLimits limits, ILogger<Relay> log)
{
    readonly Lock gate = new();
    readonly Dictionary<string, Room> rooms = [];
    readonly Dictionary<string, long> closedAt = [];
    readonly HashSet<string> refusedTransports = [];

    internal StopReason Join(JoinRequest request, RoomTicket ticket, IRelayPeer peer, out Member? member)
    {
        member = null;
        if (!IsSound(request)) return StopReason.Error;
        if (!request.Fits(ticket)) return StopReason.WrongScene;
        lock (gate)
        {
            if (closedAt.ContainsKey(request.Room)) return StopReason.TicketRefused;
            if (!rooms.TryGetValue(request.Room, out var room) || room.IsOver)
                rooms[request.Room] = room = new(request, ticket, time, limits, log);
            return room.Join(request, ticket, peer, out member);
        }
    }

    /// <summary>
    /// To be called about once a second: forgets rooms that are over, moves objects away from peers that stand still.
    /// </summary>
    public void Sweep()
    {
        Room[] open;
        lock (gate)
        {
            foreach (var (name, room) in rooms)
                if (room.IsOver) rooms.Remove(name);
            foreach (var (name, at) in closedAt)
                if (time.GetElapsedTime(at) > limits.StaysClosed) closedAt.Remove(name);
            open = [.. rooms.Values];
        }
        foreach (var room in open) room.CheckSilence();
    }

    /// <summary>Ends a room's connections and tells the players why.</summary>
    public void EndRoom(string name, string why)
    {
        Room? room;
        lock (gate) rooms.Remove(name, out room);
        room?.SayGoodbye(why);
    }

    /// <summary>Ends a room for good: the tickets that are still about do not open it again.</summary>
    public void CloseRoom(string name, string why)
    {
        lock (gate) closedAt[name] = time.GetTimestamp();
        EndRoom(name, why);
    }

    public string[] OpenRooms
    {
        get { lock (gate) return [.. rooms.Keys]; }
    }

    /// <summary>The users who are connected to a room now.</summary>
    public string[] UsersIn(string room) => Find(room)?.Users ?? [];

    // What tests and people who try the app look at and switch.

    /// <summary>Fills an object of the room's layout with what its peers see. False without the room.</summary>
    public bool TryRead(string room, SharedObject copy)
    {
        var found = Find(room);
        found?.CopyTo(copy);
        return found != null;
    }

    public void RefuseTransport(string transport, bool refuse = true)
    {
        lock (gate) _ = refuse ? refusedTransports.Add(transport) : refusedTransports.Remove(transport);
    }

    public bool IsRefused(string transport)
    {
        lock (gate) return refusedTransports.Contains(transport);
    }

    public void CutOff(string room, int player) => Find(room)?.PutOut(member => member.Number == player);

    public void DropHolder(string room) => Find(room)?.PutOutHolder();

    public void EmptyRoom(string room) => Find(room)?.PutOut(_ => true);

    Room? Find(string name)
    {
        lock (gate) return rooms.GetValueOrDefault(name);
    }

    bool IsSound(JoinRequest request) =>
        request is { Room.Length: > 0 and <= 128, TextSizes: not null }
        && request.Numbers >= 0 && request.Numbers <= limits.Numbers
        && request.TextSizes.Length <= limits.Texts
        && request.TextSizes.All(size => size >= 0 && size <= limits.TextSize);
}
