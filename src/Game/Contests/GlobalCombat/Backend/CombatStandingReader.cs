namespace LudoMivel.Game;

/// <summary>Reads the player's place in a Global Combat event, and squares it with the remembered entries.</summary>
static class CombatStandingReader
{
    const string EntryIds =
        "entry_id global_combat_entry_id combat_entry_id unused_entry_id current_entry_id paid_entry_id";
    const string Figures = "attempts_used runs_played_count best_score best_score_snapshot current_rank my_rank "
        + "player_rank best_rank rank_position final_rank leaderboard_rank entry_limit_reached";

    static readonly string[] AgainWords = ["play_again", "join_again", "pay_again", "new_entry"];

    public static void Apply(LocalCupEventDto combat, CombatReply reply)
    {
        var (whole, player) = (reply.Whole, reply.Player == ContestReply.Empty ? reply.Whole : reply.Player);
        var entryId = Read(EntryIds).Positive;
        var canPlay = Read("can_play has_unused_entry unused_entry has_paid_entry has_active_entry").Flag;
        var joined = canPlay || entryId > 0 || Read("user_joined joined is_joined has_joined registered entered").Flag;
        var action = Text("primary_action button_state action", "primary_action button_state");
        if (!joined && action == "" && !player[Figures].IsPresent) return;

        (combat.has_player_state, combat.user_joined) = (true, joined);
        combat.has_unused_entry = canPlay || Read("has_unplayed_entry can_start").Flag;
        combat.primary_action = combat.has_unused_entry && combat.status.Word().Contains("live")
            ? "play"
            : action.Or(joined && combat.status.Word().Contains("upcoming") ? "joined" : "join");
        combat.runs_played_count =
            Read("runs_played_count runs_played entries_used attempts_used attempts_count").Positive;
        combat.attempts_used = Read("attempts_used entries_used runs_used runs_played_count").Positive;
        combat.max_attempts = Read("max_attempts max_entries_per_user entry_limit max_entries attempt_limit").Positive;
        var left = Read("attempts_remaining attempts_left entries_left runs_left").Positive;
        combat.attempts_remaining = left > 0 ? left : Math.Max(0, combat.max_attempts - combat.attempts_used);
        combat.entry_limit_reached = Read("entry_limit_reached attempts_finished max_entries_reached").Flag;
        combat.best_score =
            Read("best_score best_score_snapshot personal_best highest_score top_score final_score score").Positive;
        var own = reply.Player[$"current_rank my_rank player_rank {PlayerKeys.Rank}"].Positive;
        combat.rank = own > 0
            ? own
            : whole["current_rank my_rank player_rank your_rank best_rank rank_position final_rank"].Positive;
        combat.leaderboard_rank = Read($"{PlayerKeys.LeaderboardRank} global_rank").Positive;
        combat.local_rank = Read(PlayerKeys.LocalRank).Positive;
        combat.rank_label = Text("rank_label current_rank_label best_rank_label", "my_rank_label current_rank_label");
        combat.leaderboard_rank_label = Text("leaderboard_rank_label overall_rank_label", "leaderboard_rank_label");
        combat.local_rank_label = Text(PlayerKeys.LocalRankLabel, "local_rank_label");
        SyncEntry(combat, entryId);

        ReplyValues Read(string keys) => ReplyValues.TextFirst(keys, player, whole);

        string Text(string ofPlayer, string ofReply) => player[ofPlayer].Text ?? whole[ofReply].Text ?? "";
    }

    static void SyncEntry(LocalCupEventDto combat, int entryId)
    {
        var entries = new CombatEntries(combat.event_id);
        if (entries.HasPlayable)
        {
            Offer(combat, "play");
            return;
        }
        if (entries.Saved != "" && entries.Saved != entries.Fresh) entries.Saved = "";
        var action = combat.primary_action.Word();
        var again = AgainWords.Any(action.Contains);
        var hasPlayed = combat.runs_played_count > 0 || combat.attempts_used > 0 || combat.best_score > 0;
        if (hasPlayed && !again && !combat.has_unused_entry || entryId > 0 && entries.Blocked == $"{entryId}")
            Offer(combat, "join_again");
        else if (entryId > 0 && !again
            && (combat.has_unused_entry || action is "play" or "start" or "resume" || action.Contains("play_now")))
            // As fresh too: an entry bought on another phone, or whose reply was lost, is not paid for again.
            entries.Remember($"{entryId}");
    }

    static void Offer(LocalCupEventDto combat, string action) =>
        (combat.user_joined, combat.has_unused_entry, combat.primary_action) = (true, action == "play", action);
}
