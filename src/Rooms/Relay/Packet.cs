using LudoMivel.Rooms.Wire;
using MessagePack;

namespace LudoMivel.Rooms;

/// <summary>A message to one or more peers, packed at most once.</summary>
sealed class Packet(RoomMessage message)
{
    byte[]? bytes;

    public RoomMessage Message => message;

    public byte[] Bytes => bytes ??= MessagePackSerializer.Serialize(message, Packing.Messages);
}
