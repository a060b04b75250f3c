namespace LudoMivel.Rooms;

/// <summary>
/// Who made a remote call: the player's number, the user that joined with it, and whether it was this peer.
/// </summary>
/// <param name="Tick">When it was made, on the room's clock: a slow line makes nobody late.</param>
public readonly record struct Sender(int Player, string UserId, bool IsLocal, int Tick);
