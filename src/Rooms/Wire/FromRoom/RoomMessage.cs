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
