namespace LudoMivel.Rooms;

/// <summary>Who may enter which room, and what that room is: the backend's word, so that no peer decides it.</summary>
/// <param name="Players">How many players the room takes.</param>
/// <param name="Layout">The <see cref="SharedObject.Layout"/> of its object; empty leaves it to the first peer.</param>
/// <param name="Keeper">
/// The one user who may hold the object. That peer has no place among the players, who hear nothing of its coming and
/// going; while it is away, what they ask waits. Empty where the players hold it among themselves.
/// </param>
public sealed record RoomTicket(
    string UserId, string Room, int Players, int Scene = 0, string Layout = "", string Keeper = "");
