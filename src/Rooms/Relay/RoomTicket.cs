namespace LudoMivel.Rooms;

/// <summary>Who may enter which room, and what that room is: the backend's word, so that no peer decides it.</summary>
/// <param name="Players">How many players the room takes.</param>
/// <param name="Generation">How often its object was restored. A room takes no ticket older than one it took.</param>
/// <param name="Layout">The <see cref="SharedObject.Layout"/> of its object; empty leaves it to the first peer.</param>
public sealed record RoomTicket(
    string UserId, string Room, int Players, int Scene = 0, int Generation = 0, string Layout = "");
