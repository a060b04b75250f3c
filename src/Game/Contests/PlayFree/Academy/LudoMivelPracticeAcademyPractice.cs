namespace LudoMivel.Game;

/// <summary>The academy's state as it is sent. A backend need not count wins and earnings, or limit the bonus.</summary>
public sealed record LudoMivelPracticeAcademyPractice(
    bool practice_visible, bool practice_enabled, int games_completed, int games_left, int max_games, bool graduated,
    float winner_reward_amount, string? reward_currency_code, float first_deposit_bonus_percent, bool bonus_unlocked,
    bool bonus_claimed, int entry_fee_id, string? entry_amount, string? reason, int wins, float earned_amount,
    float first_deposit_minimum, float first_deposit_bonus_most);
