/*
 * Works out the text for the price of the next entry by trying sources in a fixed order. Free
 * attempts that are left win, then a free policy without a coin price, then a label from the reply
 * or the caller's current one, and last the bare coin amount. Lookups go text by text, so what the
 * player block says beats the same figure in the event or the whole reply.
 */
using System.Globalization;
using static LudoMivel.Game.CombatLabels;

namespace LudoMivel.Game;

/// <summary>What the next Global Combat entry costs: coins, or one of the free attempts.</summary>
public static class CombatEntryLabel
{
    const string Limit = "max_free_entries free_entries_limit max_free_attempts free_attempts_limit "
        + "eligible_free_entries allowed_free_entries free_entry_limit";
    const string Used = "free_entries_used used_free_entries free_attempts_used used_free_attempts attempts_used "
        + "entries_used free_entry_used_count";
    const string Remaining = """
        free_entries_remaining remaining_free_entries free_entries_left free_attempts_remaining remaining_free_attempts
        free_entries_available available_free_entries eligible_free_entries_remaining user_free_entries_remaining
        free_entry_remaining_count
        """;
    const string Eligible = """
        eligible_free_entry can_use_free_entry is_free_entry next_entry_free is_next_entry_free has_free_entry
        has_free_attempt free_entry_available player_free_eligible user_free_eligible eligible_for_free_entry
        free_eligible
        """;
    const string Coins = """
        entry_wyvorn_coins_local wyvorn_coins_entry_fee entry_wyvorn_coins global_entry_wyvorn_coins
        base_entry_wyvorn_coins entry_coins coin_entry coins_entry entry_coin_amount coin_entry_fee coins_entry_fee
        """;
    const string Labels = """
        display_entry_label entry_display entry_value_label next_entry_label entry_label entry_fee_label
        entry_amount_label fee_label coin_entry_label entry_coins_label entry_coin_label
        """;

    public static string ResolveGlobalEntryLabel(CombatReply reply, string? current)
    {
        if (FreeAttempts(reply) is > 0 and var free) return free.ToString("N0", CultureInfo.InvariantCulture) + " Free";
        var policy = ReplyValues.TextFirst("entry_policy", reply.Player, reply.Event, reply.Whole).Text
            ?? reply.Whole["eligibility_policy fee_policy"].Text;
        ContestReply[] texts = [reply.Player, reply.Labels, reply.Event, reply.Whole];
        var coins = ReplyValues.TextFirst(Coins, texts).PositiveNumber;
        // A positive coin amount overrules a free policy, so "Free" needs both the policy and no
        // price.
        if (coins == 0 && policy.Word() is "all_free" or "free" or "fully_free" or "no_fee") return "Free";
        var label = FirstLabel(ReplyValues.TextFirst(Labels, texts)) ?? current;
        // A written label beats the coin amount, which serves only when the label is missing; with
        // no coins either, the result is a dash. A bare "1500" becomes "1,500 MVC".
        return IsMissingLabel(label) ? FormatCoins(coins) : NormalizeEntryLabel(label)!;
    }

    /// <summary>
    /// Returns 0 when the player is not eligible, whatever the counts say.
    /// </summary>
    static int FreeAttempts(CombatReply reply)
    {
        var eligible = ReplyValues.TextFirst(Eligible, reply.Player, reply.Whole);
        // If any eligibility flag is present, at least one must be true. Without flags, a
        // remaining count in the player block is enough, even a count of 0.
        if (!(eligible.IsPresent ? eligible.Flag : reply.Player[Remaining].IsPresent)) return 0;
        // Positive skips zeros, so a remaining count of 0 is treated like a missing one and the
        // limit decides: 3 allowed less 1 used gives 2. Max keeps an overused limit from going
        // negative.
        return Count(Remaining) is > 0 and var remaining ? remaining : Math.Max(0, Count(Limit) - Count(Used));

        int Count(string keys) =>
            ReplyValues.TextFirst(keys, reply.Player, reply.Whole, reply.Labels, reply.Event).Positive;
    }
}
