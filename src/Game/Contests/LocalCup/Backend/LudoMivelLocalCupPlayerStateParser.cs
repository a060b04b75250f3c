namespace LudoMivel.Game;

/// <summary>Reads a reply's player block, whose values go before all else that the reply says of the player.</summary>
public static class LudoMivelLocalCupPlayerStateParser
{
    static readonly string[] Paths = ["player", "data.player", "event.player", "data.event.player"];

    public static LocalCupPlayerStateDto Parse(string? reply) => Parse(new ContestReply(reply));

    public static LocalCupPlayerStateDto Parse(ContestReply reply)
    {
        if (FindPlayerBlock(reply) is not { } block || !block[PlayerKeys.OfABlock].IsPresent) return new();
        var (used, remaining) = (block[$"{PlayerKeys.Used} runs_played_count"], block[PlayerKeys.Remaining]);
        var (most, source) = (block[PlayerKeys.MaxAttempts].Positive, block[PlayerKeys.Source].Text ?? "");
        return new()
        {
            has_authoritative_data = true,
            user_joined = block["user_joined"].Flag,
            has_unused_entry = block["has_unused_entry"].Flag,
            primary_action = block["primary_action"].Text ?? "",
            has_entry_payment_state = block[PlayerKeys.Payment].IsPresent,
            effective_entry_label = block[$"{PlayerKeys.EntryLabel} entry_display entry_value_label"].Text ?? "",
            entry_payment_source = source,
            launch_free_entries_remaining = block[PlayerKeys.Launch].Count ?? 0,
            referral_free_entries_remaining = block[PlayerKeys.Referral].Count ?? 0,
            free_entries_remaining = block[PlayerKeys.Free].Count ?? 0,
            next_entry_is_free = FreeEntries.IsFree(source) || block[PlayerKeys.NextIsFree].Flag,
            runs_played_count =
                block["runs_played_count runs_played user_runs_count attempts_used entries_used"].Positive,
            max_attempts = most,
            has_attempts_used = used.IsPresent,
            attempts_used = used.Count ?? 0,
            has_attempts_remaining = remaining.IsPresent,
            attempts_remaining = remaining.IsPresent ? remaining.Count ?? 0 : Math.Max(0, most - (used.Count ?? 0)),
            entry_limit_reached = block["entry_limit_reached"].Flag,
            best_score = ReplyObjects.Cut(block["best_score"].Number ?? 0),
            attempts_label = block["attempts_label"].Text ?? "",
            rank = block[PlayerKeys.Rank].Positive,
            leaderboard_rank = block[PlayerKeys.LeaderboardRank].Positive,
            local_rank = block[PlayerKeys.LocalRank].Positive,
            rank_label =
                block["best_rank_label rank_position_label rank_label position_label final_rank_label"].Text ?? "",
            leaderboard_rank_label = block[PlayerKeys.LeaderboardRankLabel].Text ?? "",
            local_rank_label = block[PlayerKeys.LocalRankLabel].Text ?? "",
        };
    }

    public static ContestReply? FindPlayerBlock(ContestReply reply) =>
        Paths.Select(reply.ExtractAtPath).FirstOrDefault(block => block is not null);

    public static void ApplyToEvent(LocalCupEventDto? cup, LocalCupPlayerStateDto? state)
    {
        if (cup is null || state is not { has_authoritative_data: true }) return;
        if (state.has_entry_payment_state) ApplyPayment(cup, state);
        ApplyStanding(cup, state);
        if (state.max_attempts > 0) cup.max_attempts = state.max_attempts;
        if (state.has_attempts_used) cup.attempts_used = state.attempts_used;
        if (state.has_attempts_remaining) cup.attempts_remaining = state.attempts_remaining;
        else if (cup.max_attempts > 0 && state.has_attempts_used)
            cup.attempts_remaining = Math.Max(0, cup.max_attempts - state.attempts_used);
        cup.attempts_label = state.attempts_label ?? "";
    }

    public static void ApplyToActionResult(LocalCupActionResultDto? result, LocalCupPlayerStateDto? state)
    {
        if (result is null || state is null) return;
        result.player_state = state;
        if (!state.has_authoritative_data) return;
        result.has_unused_entry = state.has_unused_entry;
        if (!state.primary_action.IsBlank()) result.action = state.primary_action;
    }

    public static string BuildFreeEntryLabel(LocalCupPlayerStateDto? state) => state is not null
        && new FreeEntries(state.entry_payment_source, state.launch_free_entries_remaining,
            state.referral_free_entries_remaining, state.free_entries_remaining).Shown is > 0 and var count
        ? $"{count} Free"
        : "Free";

    /// <summary>A rank of 0 counts too: the player is unranked, whatever other rank the reply names.</summary>
    internal static void ApplyStanding(LocalCupEventDto cup, LocalCupPlayerStateDto state)
    {
        (cup.has_player_state, cup.user_joined, cup.has_unused_entry) =
            (true, state.user_joined, state.has_unused_entry);
        cup.primary_action = state.primary_action ?? "";
        (cup.runs_played_count, cup.entry_limit_reached) = (state.runs_played_count, state.entry_limit_reached);
        (cup.rank, cup.leaderboard_rank, cup.local_rank) = (state.rank, state.leaderboard_rank, state.local_rank);
        (cup.rank_label, cup.leaderboard_rank_label, cup.local_rank_label) =
            (state.rank_label ?? "", state.leaderboard_rank_label ?? "", state.local_rank_label ?? "");
        if (state.best_score > 0) cup.best_score = state.best_score;
    }

    static void ApplyPayment(LocalCupEventDto cup, LocalCupPlayerStateDto state)
    {
        cup.has_entry_payment_state = true;
        cup.effective_entry_label = state.effective_entry_label ?? "";
        cup.entry_payment_source = state.entry_payment_source ?? "";
        cup.launch_free_entries_remaining = state.launch_free_entries_remaining;
        cup.referral_free_entries_remaining = state.referral_free_entries_remaining;
        cup.free_entries_remaining = state.free_entries_remaining;
        cup.next_entry_is_free = state.next_entry_is_free;
        if (!state.effective_entry_label.IsBlank()) cup.entry_label = state.effective_entry_label;
        else if (state.next_entry_is_free) cup.entry_label = BuildFreeEntryLabel(state);
    }
}
