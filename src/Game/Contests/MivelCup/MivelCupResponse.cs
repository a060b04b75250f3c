namespace LudoMivel.Game;

/// <summary>The cup event as the backend describes it to one player.</summary>
public sealed record MivelCupResponse(
    bool success, bool available, bool can_play, int my_rank, int event_id, int entry_id, int free_remaining,
    int attempts_used, int max_attempts, string best_score, string currency_code, string currency_symbol,
    string next_amount);
