namespace LudoMivel.Rooms.Wire;

/// <summary>Told by the link itself: the connection is gone.</summary>
public sealed record Lost(StopReason Reason) : RoomMessage;
