using static LudoMivel.Game.LudoMivelTournamentLifecycleStage;

namespace LudoMivel.Game;

/// <summary>What Global Combat's main button says and allows. In each table the first row that holds decides.</summary>
/// <param name="coins">The player's, when they are known.</param>
/// <param name="holdsEntry">This phone knows a paid entry of the event.</param>
/// <param name="hasSettled">A settled event is stored.</param>
public sealed class CombatMainButton(LocalCupEventDto combat, decimal? coins, bool holdsEntry, bool hasSettled)
{
    const string NoAttempts = "NO ATTEMPTS LEFT", Invite = "INVITE A FRIEND", Insufficient = "Insufficient Mivel Coins";

    public bool CanPlayNow => combat.IsLiveStatus
        && (combat.has_unused_entry || !combat.HasPlayed && (combat.IsCombatPlayAction || holdsEntry));

    public bool ShouldPurchaseNewEntry => combat.has_player_state && NeedsNewEntry;

    public bool HasInsufficientCoins => RequiresResolvedEntryFee && !IsFree && combat.CostsMoreThan(coins);

    public string Label =>
        OffersResults ? "Results"
        : !combat.has_player_state ? "Unavailable"
        : combat.HasNoMoreGlobalAttempts ? NoAttempts
        : combat.ShouldInviteFriend ? Invite
        : combat.HasGlobalReferralAttemptReady ? "Play Again"
        // No fee and no balance can buy an attempt that is not there.
        : combat.entry_limit_reached && !CanPlayLabel ? "Entry Limit Reached"
        : HasInsufficientCoins ? Insufficient
        : CanPlayLabel ? "Play"
        : NeedsNewEntry ? combat.HasResolvedEntryFee ? $"Play Again · {combat.Entry}" : "Loading..."
        : combat.ActionWord.Contains("joined") && !combat.IsLiveStatus ? "Joined / Waiting"
        : combat.IsCombatJoinAction ? "Join Now"
        : combat.primary_action.Or("Unavailable");

    public bool IsEnabled => combat.HasId
        && (OffersResults || combat.has_player_state && !combat.HasNoMoreGlobalAttempts
            && (combat.ShouldInviteFriend || combat.HasGlobalReferralAttemptReady || CanPlayNow || CanBuy));

    bool OffersResults => combat.HasEnded || combat.IsResultsAction && hasSettled;
    bool CanPlayLabel => combat.IsLiveStatus && (combat.IsCombatPlayAction || combat.has_unused_entry || holdsEntry);
    bool NeedsNewEntry => combat.IsCombatJoinAgainAction || combat.HasPlayedWithoutPlayableEntry;
    bool RequiresResolvedEntryFee => combat.IsCombatJoinAction || NeedsNewEntry;

    bool IsFree => combat.next_entry_is_free || combat.Entry.HoldsAny("Free")
        || combat is { has_global_launch_referral_attempt_state: true, GlobalPlayableAttempts: > 0 };

    bool CanBuy => !combat.IsWaitingState && !combat.entry_limit_reached && combat.ActionWord != ""
        && (combat.HasResolvedEntryFee || !RequiresResolvedEntryFee) && !HasInsufficientCoins;

    /// <summary>A label as the button's two lines. Only a designed button has room for the price below.</summary>
    public static (string Text, string SubText) Lines(string label, LocalCupEventDto? combat, bool isDesigned)
    {
        var entry = combat is { Entry: not (CupTexts.Missing or "...") } ? combat.Entry : null;
        return label switch
        {
            Invite => (label, "1 qualified referral = +1 attempt"),
            NoAttempts => (label, "Your best score remains on the leaderboard"),
            _ when !isDesigned => (label, ""),
            _ when label.IndexOf('·') is > 0 and var dot =>
                (label[..dot].Trim(), $"Entry {label[(dot + 1)..].Trim()} · Best score counts"),
            // The event's price is that of the next entry, and would read as if playing cost it again.
            "Play" => (label, "Your joined entry is ready"),
            "Play Again" => (label, $"Entry {entry ?? "pending"} · Best score counts"),
            _ when label.HoldsAny("Join") => (label, $"Entry {entry ?? "pending"} · One player entry"),
            Insufficient => (label, $"Entry {entry ?? "this entry"} · Buy Mivel Coins to continue"),
            "Results" => ("View Full Results", combat is { StatusStage: Ended }
                ? "Final ranking available · Settlement pending"
                : "Worldwide final leaderboard and payout tiers"),
            _ => (label, ""),
        };
    }
}
