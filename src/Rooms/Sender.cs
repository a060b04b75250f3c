namespace LudoMivel.Rooms;

/// <summary>
/// Who made a remote call: the player's number, the user that joined with it, and whether it was this peer.
/// </summary>
public readonly record struct Sender(int Player, string UserId, bool IsLocal);
