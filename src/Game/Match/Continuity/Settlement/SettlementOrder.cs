namespace LudoMivel.Game;

/// <summary>A settlement ready to be sent.</summary>
/// <param name="MatchToken">The match's own key; empty when the player's session stands in for it.</param>
sealed record SettlementOrder(int MatchId, string PayloadJson, string Url, string MatchToken)
{
    string Token => MatchToken == "" ? AuthService.GetAuthToken() : MatchToken;

    public UnsentSettlement Store()
    {
        PendingSettlementState.SetPending($"{MatchId}", PayloadJson, Url, Token);
        return PendingSettlementState.Newest;
    }
}
