namespace LudoMivel.Game;

/// <summary>Keeps what is known of the player beyond the reply that told it.</summary>
static class CupPlayerState
{
    /// <summary>For two records of one event.</summary>
    public static void PreserveKnownPlayerStateIfMissing(LocalCupEventDto cup, LocalCupEventDto known)
    {
        if (cup.has_player_state || !known.has_player_state) return;
        (cup.has_player_state, cup.user_joined, cup.has_unused_entry, cup.primary_action) =
            (true, known.user_joined, known.has_unused_entry, known.primary_action);
        (cup.entry_label, cup.effective_entry_label, cup.entry_payment_source, cup.has_entry_payment_state) =
            (known.entry_label, known.effective_entry_label, known.entry_payment_source, known.has_entry_payment_state);
        (cup.launch_free_entries_remaining, cup.referral_free_entries_remaining) =
            (known.launch_free_entries_remaining, known.referral_free_entries_remaining);
        (cup.free_entries_remaining, cup.next_entry_is_free) = (known.free_entries_remaining, known.next_entry_is_free);
        (cup.runs_played_count, cup.max_attempts, cup.attempts_used, cup.attempts_remaining) =
            (known.runs_played_count, known.max_attempts, known.attempts_used, known.attempts_remaining);
        (cup.attempts_label, cup.entry_limit_reached, cup.best_score) =
            (known.attempts_label, known.entry_limit_reached, known.best_score);
        (cup.rank, cup.leaderboard_rank, cup.local_rank) = (known.rank, known.leaderboard_rank, known.local_rank);
        (cup.rank_label, cup.leaderboard_rank_label, cup.local_rank_label) =
            (known.rank_label, known.leaderboard_rank_label, known.local_rank_label);
    }

    /// <summary>For the run's screens.</summary>
    public static void CacheLocalCupAttemptState(LocalCupEventDto cup)
    {
        if (TellsAttempts(cup) || cup.max_attempts > 0 || !cup.attempts_label.IsBlank())
            LocalCupSessionData.SaveAttemptState(new(
                cup.attempts_used, cup.max_attempts, cup.attempts_remaining, cup.attempts_label ?? "", true));
    }

    /// <summary>The stored counters only stand in for what the event does not tell: its own 0 is a true 0.</summary>
    public static string FormatAttemptsRemaining(LocalCupEventDto cup)
    {
        var isStored = LocalCupSessionData.HasAttemptState;
        var (storedMost, storedLeft) = (LocalCupSessionData.MaxAttempts, LocalCupSessionData.AttemptsRemaining);
        var most = cup.max_attempts > 0 ? cup.max_attempts : isStored ? storedMost : 0;
        var left = Math.Max(cup.attempts_remaining, 0);
        if (most < 1) return left > 0 || cup.has_player_state ? $"{left}" : "-";
        if (TellsAttempts(cup)) return $"{left} of {most}";
        if (!isStored) return "-";
        if (storedMost < 1) return storedLeft < 0 ? "-" : $"{storedLeft}";
        if (storedLeft < 0) storedLeft = Math.Max(storedMost - LocalCupSessionData.AttemptsUsed, 0);
        return $"{storedLeft} of {storedMost}";
    }

    static bool TellsAttempts(LocalCupEventDto cup) =>
        cup.has_player_state || cup.attempts_used > 0 || cup.attempts_remaining > 0;
}
