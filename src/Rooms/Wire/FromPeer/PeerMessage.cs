using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>What a peer says to the relay.</summary>
[MessagePackObject]
[Union(0, typeof(Beat))]
[Union(1, typeof(AskHolder))]
[Union(2, typeof(HolderFrame))]
public abstract record PeerMessage;
