namespace LudoMivel.Game;

/// <summary>The backend's own count of all of a player's games.</summary>
public sealed class GameHistorySummary
{
    public int games_played, gamesPlayed, total_wins, totalWins, best_score, bestScore;
    public string? best_score_label, bestScoreLabel;

    /// <summary>Without the contests' runs.</summary>
    public int? matches_played;

    public int? events_played;

    /// <summary>What they all have brought in and cost.</summary>
    public string? net_amount, currency_code;

    /// <summary>None before the first game, and where the backend does not say.</summary>
    internal string? NetResult => net_amount.IsBlank() || matches_played + events_played is null or 0 ? null
        : ActivityMoney.TryParseMoney(HistoryFormats.FormatGameMoneyValue(net_amount, currency_code, signed: true))
            ?.FormatSignedMoney();

    internal int GamesPlayed => games_played > 0 ? games_played : gamesPlayed;

    internal int TotalWins => total_wins > 0 ? total_wins : totalWins;

    internal int BestScore => best_score > 0 ? best_score : bestScore;

    internal string BestScoreLabel => Words.FirstNonEmpty(best_score_label, bestScoreLabel);
}
