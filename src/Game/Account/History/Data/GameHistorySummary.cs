namespace LudoMivel.Game;

/// <summary>The backend's own count of all of a player's games.</summary>
public sealed class GameHistorySummary
{
    public int games_played, gamesPlayed, total_wins, totalWins, best_score, bestScore;
    public string? best_score_label, bestScoreLabel;

    internal int GamesPlayed => games_played > 0 ? games_played : gamesPlayed;

    internal int TotalWins => total_wins > 0 ? total_wins : totalWins;

    internal int BestScore => best_score > 0 ? best_score : bestScore;

    internal string BestScoreLabel => Words.FirstNonEmpty(best_score_label, bestScoreLabel);
}
