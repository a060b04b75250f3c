namespace LudoMivel.Game;

/// <summary>One way in which a free search runs out of time: what the backend is told, and what the player.</summary>
sealed record PracticeTimeOut(string Reason, string Source, string OnSheet, string Final)
{
    public static readonly PracticeTimeOut
        Join = new("join_queue_timeout", "home_practice_join_timeout",
            "Practice queue is taking too long. Returning to lobby...",
            "Practice queue did not respond. Please try again."),
        Search = new("opponent_search_timeout", "home_practice_auto_timeout",
            "No opponent found. Leaving Practice queue...", "No opponent found. Try again shortly."),
        Start = new("match_start_timeout", "home_practice_sync_timeout",
            "Match did not start in time. Leaving Practice queue...", "Match did not start in time. Please try again.");
}
