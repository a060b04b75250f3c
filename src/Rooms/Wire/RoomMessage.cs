using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>What the relay says to a peer.</summary>
[MessagePackObject]
[Union(0, typeof(Welcome))]
[Union(1, typeof(PlayerCame))]
[Union(2, typeof(PlayerWent))]
[Union(3, typeof(NewHolder))]
[Union(4, typeof(Request))]
[Union(5, typeof(RoomFrame))]
[Union(6, typeof(BeatReply))]
[Union(7, typeof(Goodbye))]
public abstract record RoomMessage;

[MessagePackObject]
public sealed record Welcome(
    [property: Key(0)] int Player,
    [property: Key(1)] RoomPlayer[] Players,
    [property: Key(2)] long RoomTime,
    [property: Key(3)] NewHolder Holder) : RoomMessage;

[MessagePackObject]
public sealed record PlayerCame([property: Key(0)] RoomPlayer Player) : RoomMessage;

[MessagePackObject]
public sealed record PlayerWent([property: Key(0)] int Player) : RoomMessage;

/// <summary>The object changed hands. Carries the whole state, which also sets a former holder right.</summary>
[MessagePackObject]
public sealed record NewHolder(
    [property: Key(0)] int Player,
    [property: Key(1)] int Term,
    [property: Key(2)] int Served,
    [property: Key(3)] StateBlock State) : RoomMessage;

/// <summary>A call for the holder, numbered so that it is served once.</summary>
[MessagePackObject]
public sealed record Request(
    [property: Key(0)] int Number,
    [property: Key(1)] RoomPlayer From,
    [property: Key(2)] CallData Call) : RoomMessage;

/// <summary>What the holder did in a frame.</summary>
[MessagePackObject]
public sealed record RoomFrame(
    [property: Key(0)] RoomPlayer From,
    [property: Key(1)] StateChange Change,
    [property: Key(2)] CallData[] Calls) : RoomMessage;

[MessagePackObject]
public sealed record BeatReply([property: Key(0)] long SentAt, [property: Key(1)] long RoomTime) : RoomMessage;

/// <summary>The relay ends the connection and says why.</summary>
[MessagePackObject]
public sealed record Goodbye([property: Key(0)] StopReason Reason, [property: Key(1)] string Text) : RoomMessage;

/// <summary>Told by the link itself: the connection is gone.</summary>
public sealed record Lost(StopReason Reason) : RoomMessage;
