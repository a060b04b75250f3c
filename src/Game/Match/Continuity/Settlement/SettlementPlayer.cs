namespace LudoMivel.Game;

/// <summary>One seat in a settlement.</summary>
public sealed record SettlementPlayer(
    int seat_no, string display_name, int score, int final_score, int skips_used, bool disconnected, int rank,
    int finish_rank, bool is_winner, int turns_taken, int moves_made, bool made_first_move, int prize_amount,
    string reward_wallet_type);
