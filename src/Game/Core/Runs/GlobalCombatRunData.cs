namespace LudoMivel.Game;

/// <summary>A Global Combat run as the backend tells it.</summary>
public sealed class GlobalCombatRunData
{
    public int run_id;
    public string run_ref = "", run_token = "", status = "", server_seed = "";

    /// <summary>Up to 64 bits without a sign.</summary>
    public decimal rng_nonce;

    public int moves_allowed, moves_used, moves_remaining;
    public long current_score;
    public int state_version;
    public string started_at = "", finished_at = "", expires_at = "";
}
