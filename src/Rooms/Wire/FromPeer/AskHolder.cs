using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>A call that the relay passes on to the holder, with the tick at which it was made.</summary>
[MessagePackObject]
public sealed record AskHolder([property: Key(0)] CallData Call, [property: Key(1)] int Tick) : PeerMessage;
