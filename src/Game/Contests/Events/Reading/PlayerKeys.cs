/*
 * Holds the reply keys for a player's figures as blank-separated lists, which ReplyValues splits
 * at any white space, line breaks included. Order within a list is a ranking: read with KeyFirst,
 * an earlier key found in any text beats a later one. The private lists are building blocks joined
 * at compile time, so a key added to one reaches the public lists built on it, directly or through
 * another block.
 */
namespace LudoMivel.Game;

/// <summary>The names that a player's figures go by in the cup's replies, best first.</summary>
static class PlayerKeys
{
    public const string EntryLabel = "effective_entry_label next_entry_label display_entry_label";
    public const string Source = "entry_payment_source next_entry_payment_source next_payment_source payment_source";
    /// <summary>
    /// The blank before the closing quote matters: without it the last key here and the first of
    /// the next piece would fuse into one unknown name.
    /// </summary>
    public const string Launch = $"{LaunchCore} launch_free_entries_left launch_free_attempts_remaining "
        + "remaining_launch_free_attempts";
    public const string Referral = $"{ReferralCore} referral_free_entries_left referral_free_attempts_remaining "
        + "remaining_referral_free_attempts";
    public const string Free =
        $"{FreeCore} available_free_entries user_free_entries_remaining free_entry_remaining_count";
    public const string NextIsFree =
        $"{NextIsFreeCore} eligible_free_entry has_free_entry has_free_attempt free_entry_available";
    /// <summary>
    /// Takes its counts from the core lists, so a spelling that only Free adds, such as
    /// free_entry_remaining_count, is not part of it.
    /// </summary>
    public const string Payment = $"{EntryLabel} {Source} {PaymentCounts}";

    public const string MaxAttempts =
        "max_attempts attempts_allowed max_entries_per_user max_entries max_runs entry_limit attempt_limit";
    public const string Used = "attempts_used user_attempts attempts_count entries_used runs_used";
    public const string Remaining =
        "attempts_remaining remaining_attempts attempts_left entries_remaining entries_left runs_left";

    public const string Rank = "best_rank rank_position rank position final_rank";
    public const string LeaderboardRank = "leaderboard_rank leaderboard_position overall_rank";
    public const string LocalRank = "local_rank country_rank";
    public const string LeaderboardRankLabel = "leaderboard_rank_label leaderboard_position_label overall_rank_label";
    public const string LocalRankLabel = "local_rank_label country_rank_label";

    /// <summary>A player block with any of these speaks for the player.</summary>
    public const string OfABlock = $"""
        {Standing} {EntryLabel} entry_payment_source next_payment_source payment_source {PaymentCounts} {MaxAttempts}
        runs_played_count runs_played user_runs_count entry_limit_reached attempts_label
        """;

    /// <summary>A reply with any of these tells of the player.</summary>
    public const string OfAReply = $"{Standing} personal_best position leaderboard_position country_rank";

    /// <summary>
    /// Goes into both OfABlock and OfAReply, so a key added here widens both tests. The bare
    /// "position" is left to OfAReply.
    /// </summary>
    const string Standing = $"""
        user_joined has_unused_entry primary_action {Used} {Remaining} best_score rank best_rank rank_position
        final_rank leaderboard_rank local_rank rank_label leaderboard_rank_label local_rank_label
        """;

    /// <summary>
    /// Goes into both Payment and OfABlock, and so does a key added to one of the four cores.
    /// </summary>
    const string PaymentCounts = $"{LaunchCore} {ReferralCore} {FreeCore} {NextIsFreeCore}";
    const string LaunchCore = "launch_free_entries_remaining remaining_launch_free_entries launch_free_remaining";
    const string ReferralCore =
        "referral_free_entries_remaining remaining_referral_free_entries referral_free_remaining";
    const string FreeCore = "free_entries_remaining remaining_free_entries free_entries_left free_attempts_remaining "
        + "remaining_free_attempts";
    const string NextIsFreeCore = "next_entry_free is_next_entry_free can_use_free_entry";
}
