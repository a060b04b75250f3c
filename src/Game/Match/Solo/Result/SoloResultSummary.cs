namespace LudoMivel.Game;

/// <summary>The player's standing in a solo contest, as the backend sums it up.</summary>
public record SoloResultSummary
{
    public int attempts_used, max_attempts, attempts_remaining;
    public string attempts_label = "";
    public long best_score;
    public int best_rank, rank_position, rank, final_rank;
    public string best_reward_amount = "", reward_amount = "", local_reward_amount = "", reward_label = "";
    public string currency_code = "", currency_symbol = "";
}
