/*
 * Carries the event of a session reply; GlobalCombatSessionData.Save takes its id, reference,
 * title, prize pool and currency code from here.
 */
namespace LudoMivel.Game;

/// <summary>The event in a Global Combat session.</summary>
public sealed class GlobalCombatSessionEventData
{
    public int event_id;
    public string event_ref = "", title = "", description = "", prize_pool_cash = "", prize_currency_code = "",
        proposed_first_place_prize = "", first_place_prize = "", first_prize = "", top_prize = "",
        reward_wallet_type = "", leaderboard_rule = "", tie_break_rule = "", start_at = "", end_at = "";
}
