/*
 * Keeps the player's daily reward and referral data as the server reports them, and raises
 * StateChanged for the views that draw them. Refresh clears what is held and, with a login and a
 * client, starts two loads that run side by side: the daily card, and the referral summary
 * followed by its history. A claim moves State from Claimable to Claiming, and its reply, good or
 * bad, leads through Checking to whatever the reloaded card says. Two loading flags keep a second
 * request of the same kind from starting while one is under way.
 */
namespace LudoMivel.Game;

/// <summary>
/// Loads the rewards centre and claims today's reward. A claim's reply changes nothing here: the reload after it does.
/// </summary>
[Single]
public sealed partial class LudoMivelAAARewardsCenterPanelBackendBinder : Component, IRewardsBinder
{
    const string Unavailable = "Daily reward unavailable right now.";

    bool isLoadingReferral;

    public event Action? StateChanged;

    /// <summary>With the backend's message.</summary>
    public event Action<string>? ClaimSucceeded;

    public RewardsState State { get; private set; }

    /// <summary>Null until a reply has been read, and after one has failed.</summary>
    public RewardsCard? Card { get; private set; }

    public ReferralSummaryData Referral { get; private set; } = new();

    public IReadOnlyList<ReferralHistoryItem> RecentReferrals { get; private set; } = [];

    public string DailyStatusMessage { get; private set; } = "Loading rewards...";

    public bool IsLoadingDaily { get; private set; }

    /// <summary>
    /// The loading test is needed because RefreshDailyCard leaves the old Claimable state in place
    /// while it waits for a new card.
    /// </summary>
    public bool CanClaimDaily => State == RewardsState.Claimable && !IsLoadingDaily;

    public bool IsClaiming => State == RewardsState.Claiming;

    public bool HasBackendDailyState => Card is not null;

    public string ShareText => Invitation.Of(Referral.ShareMessage).Adding(" Code: ", Referral.ReferralCode);

    /// <summary>What to tell a player who taps a claim that cannot be made.</summary>
    public string WhyNoClaim => State switch
    {
        RewardsState.Claiming => "Claim in progress...",
        RewardsState.Checking or RewardsState.Claimable => "Checking daily reward...",
        RewardsState.Claimed => "Daily reward already claimed. Come back after the next server reset.",
        _ => DailyStatusMessage,
    };

    static LudoMivelBackendClient? Client => LudoMivelBackendClient.ResolveActive();

    public void Refresh()
    {
        // Comes before the token test below, so that the test sees the session after the sync.
        LudoMivelSession.SyncFromCanonicalLogin();
        // A running claim is left alone; its reply ends in a reload anyway.
        if (IsClaiming) return;
        (Card, Referral, RecentReferrals) = (null, new(), []);
        if (!LudoMivelSession.HasAuthToken) Become(RewardsState.SignedOut, "Sign in to load rewards.");
        else if (Client is null) Become(RewardsState.Failed, "Backend unavailable.");
        else Reload();
    }

    /// <summary>
    /// Calls completed at once with the reason if no claim can be made, otherwise after the reply.
    /// It is not called if the component has been destroyed by then.
    /// </summary>
    public void ClaimDailyReward(Action<bool, string> completed)
    {
        if (!CanClaimDaily || Client is not { } client)
        {
            completed(false, WhyNoClaim);
            return;
        }
        // Set before the request leaves, so a second tap fails the CanClaimDaily test instead of
        // sending a second claim.
        Become(RewardsState.Claiming, DailyStatusMessage);
        client.PostJsonFields("rewards/claim-daily-login.php?manual=1",
            [new("claim_intent", "manual"), new("action", "claim")], result =>
            {
                // The reply can arrive after the component is gone; nothing may be touched then.
                if (this == null) return;
                var success = result.Success && RewardsReply.Accepts(result.Body);
                // The server's own words come first. Without them the text depends on the outcome:
                // accepted, refused with a body, or no body, where the result is unknown and the
                // reload below has to settle it.
                var message = JsonScan.Text(result.Body, "message", "error")
                    .Or(success ? "Daily reward claimed."
                        : result.HasBody ? "Could not claim daily reward." : "Checking daily reward...");
                if (success)
                {
                    AudioManager.Instance?.PlayCoinReward();
                    // Raised before Reload, while State is still Claiming, so listeners start
                    // their celebration before the state change repaints the screen.
                    ClaimSucceeded?.Invoke(message);
                }
                // Also after a failure: a claim whose reply was lost may have been paid.
                PlayerMoney.Moved();
                Find.First<LudoMivelDailyBonusCardBinder>(inactive: true)?.RefreshNow();
                Reload();
                completed(success, message);
            });
    }

    /// <summary>Answers what to tell the player.</summary>
    public string ShareReferral() => Invitation.Share(ShareText);

    protected override void OnEnable() => Refresh();

    void Reload()
    {
        // Must come first: after a claim State is still Claiming, and RefreshDailyCard does
        // nothing in that state.
        Become(RewardsState.Checking, "Loading rewards...");
        RefreshDailyCard();
        RefreshReferralData();
    }

    /// <summary>What is shown stays until the reply.</summary>
    public void RefreshDailyCard()
    {
        if (IsLoadingDaily || IsClaiming || Client is not { } client) return;
        IsLoadingDaily = true;
        client.Get("rewards/get-center.php", result =>
        {
            if (this == null) return;
            (IsLoadingDaily, Card) = (false, result.Success ? RewardsReply.Read(result.Body) : null);
            // Runs before Become, so the views that Become wakes already see the referral fields
            // from this reply.
            if (Card is not null) TakeReferral(result.Body, Card.Said);
            // The order matters: a card marked both claimed and claimable counts as claimed. With
            // no card the message is the server's, else the transport error, else the constant.
            var (state, message) = Card switch
            {
                null => (RewardsState.Failed,
                    JsonScan.Text(result.Body, "message", "error").Or(result.Error.Or(Unavailable))),
                { ClaimedToday: true } => (RewardsState.Claimed, "Today's reward is already claimed."),
                { IsClaimable: true } => (RewardsState.Claimable, "Daily reward is ready."),
                _ => (RewardsState.Unavailable, "Reward eligibility is checked by the server."),
            };
            Become(state, message);
        });
    }

    /// <summary>The centre's reply fills what the summary has not said, be it nested or flat.</summary>
    void TakeReferral(string reply, string flat)
    {
        var nested = ReferralSummaryData.In(reply, "referral") ?? new();
        // What is already held is the base once it has a referral code; until then the nested
        // block is.
        var known = (Referral.ReferralCode == "" ? nested : Referral).After(nested).After(Referral);
        Referral = known with
        {
            ReferralCode = known.ReferralCode.Or(JsonScan.Text(flat, "referral_code", "invite_code")),
            ShareMessage = known.ShareMessage.Or(JsonScan.Text(flat, "share_text", "referral_share_text")),
        };
    }

    void RefreshReferralData()
    {
        if (isLoadingReferral) return;
        isLoadingReferral = true;
        // The history is asked for after the summary's reply, and one publish follows both. The
        // loading flag falls with the history's reply, so it covers the whole chain.
        Client?.Get("referrals/get-summary.php", summary =>
        {
            // A summary that cannot be read leaves the held one in place.
            Referral = ReferralSummaryData.In(summary.Body)?.After(Referral) ?? Referral;
            Client?.Get("referrals/get-history.php?limit=30", history =>
            {
                (isLoadingReferral, RecentReferrals) = (false, ReferralHistoryItem.In(history.Body));
                if (this != null) PublishStateChanged();
            });
        });
    }

    void PublishStateChanged() => StateChanged?.Invoke();

    /// <summary>
    /// State and message are stored together before the event, so a listener never sees a new state
    /// with the old message.
    /// </summary>
    void Become(RewardsState state, string message)
    {
        (State, DailyStatusMessage) = (state, message);
        PublishStateChanged();
    }
}
