namespace LudoMivel.Game;

/// <summary>A copy of a match for the backend.</summary>
/// <param name="lease_token">Held by the player who has just restored the match, until the first copy is saved.</param>
public sealed record ClassicEliteReconnectSaveRequest(
    int match_id, string match_ref, string room_name, string photon_user_id, string lease_token,
    ClassicEliteReconnectSnapshot snapshot)
{
    public ClassicEliteReconnectSaveRequest(ClassicEliteReconnectIdentityRequest who, string lease,
        ClassicEliteReconnectSnapshot snapshot)
        : this(who.match_id, who.match_ref, who.room_name, who.photon_user_id, lease, snapshot) { }
}
