using static LudoMivel.Game.LudoMivelTournamentLifecycleStage;

namespace LudoMivel.Game;

/// <summary>What the Local Cup's main button says and allows. In each table the first row that holds decides.</summary>
/// <param name="balance">The cash that home shows, when it is known.</param>
/// <param name="mustRejoin">The player has quit this event's run, whether the backend knows or not.</param>
/// <param name="hasSettled">A settled event is stored.</param>
public sealed class CupMainButton(LocalCupEventDto cup, decimal? balance, bool mustRejoin, bool hasSettled)
{
    const string Insufficient = "Insufficient Balance", LimitReached = "Entry Limit Reached";

    public bool CanPlayNow => cup.has_player_state && !mustRejoin && cup.SaysLive && IsPlayAction;
    public bool IsMaxEntryReached => cup.has_player_state && cup.entry_limit_reached && !CanPlayNow;
    public bool ShouldPurchaseNewEntry => cup.has_player_state && (mustRejoin || Action == "join_again");

    public bool HasInsufficientCashBalanceForEntry =>
        RequiresResolvedEntryFee && !IsFreeEntry && cup.CostsMoreThan(balance);

    public string Label =>
        OffersResults ? "Results"
        : !cup.has_player_state ? "Unavailable"
        // No fee and no balance can buy an attempt that is not there.
        : cup.entry_limit_reached && !IsPlayAction ? LimitReached
        : HasInsufficientCashBalanceForEntry ? Insufficient
        : IsPlayAction ? "Play"
        : IsJoinAgainAction ? PlayAgainLabel
        : Action.Contains("joined") ? "Joined / Waiting"
        : Action == "join" ? JoinLabel
        : cup.IsLiveStatus && cup.has_unused_entry ? "Play"
        : cup.IsLiveStatus && (cup.user_joined || cup.best_score > 0 || cup.attempts_used > 0) ? PlayAgainLabel
        : cup.IsLiveStatus && (IsSoonAction || Action == "") ? JoinLabel
        : IsSoonAction || cup.SaysUpcoming ? "Upcoming"
        : cup.primary_action.Or("Unavailable");

    public string SubText =>
        IsFinal ? "Final leaderboard and payout tiers"
        : cup.StatusStage == Ended ? "Final ranking available · Settlement pending"
        : Label.HoldsAny("Play Again") ? Price("Best score counts")
        : Label == "Play" ? "Your joined entry is ready"
        : Label.HoldsAny("Join") ? Price("One player entry")
        : Label.HoldsAny("Entry Limit") ? "Your current best score remains on the leaderboard"
        : Label == Insufficient ? $"Entry {cup.Entry} · Add funds to continue"
        : "Best score counts";

    public string Icon =>
        Label.Contains("Play Again") ? "Again"
        : Label == "Play" ? "Play"
        : Label.HoldsAny("Joined", "Waiting") ? "OK"
        : Label.HoldsAny("Results") ? "Win"
        : Label.HoldsAny("Entry Limit") ? "X"
        : Label == Insufficient ? "!"
        : Label.HoldsAny("Join") ? "+"
        : "Go";

    public bool IsEnabled => OffersResults || CanPlayNow
        || cup.has_player_state && !cup.IsWaitingState && !IsMaxEntryReached && Action != ""
        && (cup.HasResolvedEntryFee || !RequiresResolvedEntryFee) && !HasInsufficientCashBalanceForEntry;

    string Action => cup.ActionWord;
    bool IsPlayAction => Action.HoldsAny("play", "start");
    bool IsJoinAgainAction => Action.HoldsAny("join_again", "new_entry", "rejoin", "buy_entry", "pay_again");
    bool IsSoonAction => Action.HoldsAny("upcoming", "scheduled", "opens", "soon", "pending");
    bool RequiresResolvedEntryFee => Action == "join" || IsJoinAgainAction || mustRejoin;
    bool IsFinal => cup.StatusStage == Settled || cup.IsResultsAction && hasSettled;
    bool OffersResults => IsFinal || cup.HasEnded;
    bool IsFreeEntry => cup.next_entry_is_free || FreeSource is not null || cup.Entry.HoldsAny("Free");
    string JoinLabel => IsFreeEntry ? "Join Free" : "Join Now";

    string PlayAgainLabel =>
        IsFreeEntry ? "Play Again · Free" : cup.HasResolvedEntryFee ? $"Play Again · {cup.Entry}" : "Loading...";

    string? FreeSource => cup.entry_payment_source.Word() switch
    {
        "launch_free_entry" => "Launch Free Attempt",
        "referral_free_entry" => "Referral Free Attempt",
        _ => null,
    };

    string Price(string terms) =>
        IsFreeEntry ? FreeSource ?? "Free entry · Best score counts" : $"Entry {cup.Entry} · {terms}";
}
