/*
 * Carries typed calls between peers as an id and MessagePack bytes. Send runs the handler here,
 * asks the holder, or queues the call for the holder's next frame. On arrival SharedObject.RunCall
 * picks the call by its id, its place in the declaration order, and Run unpacks the arguments for
 * the handler.
 */
using LudoMivel.Rooms.Wire;
using MessagePack;

namespace LudoMivel.Rooms;

public abstract class RemoteCall
{
    internal abstract bool ToAll { get; }
    internal abstract void Run(byte[] arguments, Sender sender);
}

/// <summary>A remote call; every peer that it is meant for runs its handler exactly once, in the order sent.</summary>
public sealed class RemoteCall<T> : RemoteCall
{
    readonly SharedObject owner;
    readonly int id;
    readonly Action<T, Sender> handler;

    internal RemoteCall(SharedObject owner, int id, bool toAll, Action<T, Sender> handler)
    {
        this.owner = owner;
        this.id = id;
        this.handler = handler;
        ToAll = toAll;
    }

    internal override bool ToAll { get; }

    /// <summary>Not sent while no room runs.</summary>
    public void Send(T arguments)
    {
        if (owner.Room is not { IsRunning: true } room) return;
        if (!room.IsHolder)
        {
            // A call to all from a peer that is not the holder is dropped.
            if (!ToAll) room.SendToHolder(Pack(arguments));
        }
        else if (ToAll && !room.IsAlone) owner.Queue(Pack(arguments));
        else Handle(arguments, room.LocalSender);
    }

    internal override void Run(byte[] arguments, Sender sender)
    {
        T read;
        try
        {
            read = MessagePackSerializer.Deserialize<T>(arguments, Packing.Arguments);
        }
        catch (MessagePackSerializationException error)
        {
            // RoomClient.Run catches this type, warns and skips the call, so the pump goes on.
            throw new InvalidDataException($"The arguments of remote call {id} cannot be read.", error);
        }
        Handle(read, sender);
    }

    void Handle(T arguments, Sender sender)
    {
        // Work lets the holder's handler read its own draft; a call to all reads the values
        // already shared.
        if (ToAll) handler(arguments, sender);
        else owner.Work(() => handler(arguments, sender));
    }

    CallData Pack(T arguments) => new(id, MessagePackSerializer.Serialize(arguments, Packing.Arguments));
}
