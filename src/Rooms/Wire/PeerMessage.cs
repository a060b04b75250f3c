using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>What a peer says to the relay.</summary>
[MessagePackObject]
[Union(0, typeof(Beat))]
[Union(1, typeof(AskHolder))]
[Union(2, typeof(HolderFrame))]
public abstract record PeerMessage;

/// <summary>
/// Sent once a second: measures the round trip, sets the clock, and shows that the peer's frames go on.
/// </summary>
[MessagePackObject]
public sealed record Beat([property: Key(0)] long SentAt) : PeerMessage;

[MessagePackObject]
public sealed record AskHolder([property: Key(0)] CallData Call) : PeerMessage;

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
