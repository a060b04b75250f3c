using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>A peer's first words: the room, and the shape of the object that it brings.</summary>
[MessagePackObject]
public sealed record JoinRequest(
    [property: Key(0)] string Room,
    [property: Key(1)] string Ticket,
    [property: Key(2)] int Players,
    [property: Key(3)] int KeepSeconds,
    [property: Key(4)] int Scene,
    [property: Key(5)] int Shape,
    [property: Key(6)] int Numbers,
    [property: Key(7)] int[] TextSizes)
{
    internal static string LayoutOf(int shape, int numbers, IEnumerable<int> textSizes) =>
        FormattableString.Invariant($"{shape}:{numbers}:{string.Join(',', textSizes)}");

    internal bool Fits(RoomTicket ticket) =>
        Scene == ticket.Scene && (ticket.Layout == "" || ticket.Layout == LayoutOf(Shape, Numbers, TextSizes));
}
