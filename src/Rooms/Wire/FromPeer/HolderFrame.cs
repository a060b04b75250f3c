using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>
/// All that one frame of the holder did: values, calls to all, and how many requests it has served. It counts as a
/// whole or not at all, so the next holder serves exactly the requests whose effects were lost.
/// </summary>
[MessagePackObject]
public sealed record HolderFrame(
    [property: Key(0)] int Term,
    [property: Key(1)] int Served,
    [property: Key(2)] StateChange Change,
    [property: Key(3)] CallData[] Calls) : PeerMessage;
