namespace LudoMivel.Rooms.Wire;

/// <summary>Told by the link itself: the connection is gone.</summary>
/// <param name="Cause">For the log: what went wrong, where that is known.</param>
public sealed record Lost(StopReason Reason, string Cause = "") : RoomMessage;
