using System.Globalization;

namespace LudoMivel.Game;

/// <summary>The cup event as the backend describes it to one player; also the answer to a join.</summary>
public sealed class MivelCupResponse
{
    public bool success, available, can_play;
    public int my_rank;
    public string best_score = "";
    public int event_id, entry_id, free_remaining, attempts_used, max_attempts, allowed_moves;
    public string amount = "", active_entry_amount = "", message = "", title = "";
    public string? status;
    public string start_at = "", end_at = "", currency_code = "", currency_symbol = "";
    public string entry_amount = "", next_amount = "", play_balance = "";
    public string prize_pool = "", first_prize = "", second_prize = "", third_prize = "";
    public MivelCupLeader?[]? leaders;

    /// <summary>False for a player on a break, to whom no champion is announced.</summary>
    public bool is_news = true;

    /// <summary>Of the next attempt.</summary>
    public bool HasPrice => ReplyRow.NumberIn(next_amount) > 0;

    public string Money(string? figure) => $"{currency_symbol.Or(currency_code)} {figure}".Trim();

    public string Money(decimal sum) => Money(sum.ToString("N2", CultureInfo.InvariantCulture));

    public MivelCupLeader[] Leaders() => [.. leaders?.OfType<MivelCupLeader>() ?? []];
}
