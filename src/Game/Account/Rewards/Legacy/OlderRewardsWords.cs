/*
 * Supplies wording that the older tabbed screen shows and RewardsCard has no property for. Each
 * text is searched by key in the card's Said, and most have a fallback built from the card's own
 * values when the reply leaves them blank.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>What only the tabbed rewards centre reads in the backend's reply.</summary>
sealed class OlderRewardsWords(RewardsCard card)
{
    public bool IsBonusWeek =>
        JsonScan.Flag(card.Said, "day_7_bonus") == true || JsonScan.Flag(card.Said, "week_bonus_ready") == true;

    public string BonusLabel => Text("day_7_bonus_label");

    public string PracticeReward => Text("practice_reward_label", "task_practice_reward_label").Or("D1");

    /// <summary>
    /// The fallback names the wallet if the card has a label for it, and otherwise speaks in
    /// general terms.
    /// </summary>
    public string Note => Text("note", "helper_text").Or(card.WalletLabel == ""
        ? "Reward destination is configured by the backend."
        : $"Credited to {card.WalletLabel} after claim.");

    /// <summary>
    /// Without the backend's text, streak 3 gives "Day 3 Streak · Claim Ready" when claimable, and
    /// a streak below 1 gives a dash.
    /// </summary>
    public string Streak(bool canClaim) => Text("streak_label", "streak_text").Or(card.StreakDay < 1 ? "—"
        : $"Day {card.StreakDay} Streak · {(canClaim ? "Claim Ready" : "Keep Going")}");

    /// <summary>None when the reply names no last claim.</summary>
    public (string Icon, string Title, string Subtitle, string Side)? LastClaim =>
        Text("last_claim_title", "recent_reward_title") is not "" and var title
            ? ("G", title, Text("last_claim_subtitle", "recent_reward_subtitle").Or("Recent reward credited."),
                Text("last_claim_amount_label", "recent_reward_amount_label").Or("—"))
            : null;

    /// <summary>
    /// Claimed is tested before canClaim, so a claimed day says so whatever the caller passes.
    /// </summary>
    public string Subtitle(bool canClaim) => Text("sub", "subtitle", "bonus_sub", "card_sub").Or(
        card.ClaimedToday ? "Today’s reward is already claimed. Come back tomorrow."
        : canClaim ? "Today’s reward is ready. Keep your streak alive."
        : "Keep your streak alive.");

    string Text(params ReadOnlySpan<string> keys) => JsonScan.Text(card.Said, keys);
}
