namespace LudoMivel.Game;

/// <summary>Which match a player speaks of, and who that player is in its room.</summary>
public sealed record ClassicEliteReconnectIdentityRequest(
    int match_id, string match_ref, string room_name, string photon_user_id)
{
    /// <summary>None for a match that the backend does not keep.</summary>
    public static ClassicEliteReconnectIdentityRequest? Of(LudoMatchState match)
    {
        var facts = match.Facts;
        var user = GameplaySessionLauncher.BuildStableNetworkUserId();
        var id = SettlementPost.IdOf(facts.MatchId);
        return id < 1 || facts.MatchRef == "" || facts.Room == "" || user == ""
            ? null
            : new(id, facts.MatchRef, facts.Room, user);
    }
}
