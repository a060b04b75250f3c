using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>A call that the relay passes on to the holder.</summary>
[MessagePackObject]
public sealed record AskHolder([property: Key(0)] CallData Call) : PeerMessage;
