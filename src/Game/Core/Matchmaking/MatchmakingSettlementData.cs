namespace LudoMivel.Game;

/// <summary>Where the outcome goes, and the secret that lets it in.</summary>
public sealed class MatchmakingSettlementData
{
    public string submit_result_url = "", settlement_token = "";
}
