/*
 * Holds the referral state that the panel's view, controller and code sheet read. Refresh requests
 * the centre, Loaded parses the reply and replaces the state, and Tell stores the status and
 * raises StateChanged so that listeners redraw. Applying a code and tracking a share use the same
 * client. All three requests pass their replies through InThisVisit, so one that arrives after the
 * panel was hidden changes nothing.
 */
namespace LudoMivel.Game;

/// <summary>Loads the referral centre, applies a friend's code, and copies and shares the invitation.</summary>
[Single]
public sealed partial class LudoMivelAAAReferEarnPanelBackendBinder : Component, IRewardsBinder
{
    const string Unavailable = "Referral data is temporarily unavailable.";

    // Counts the times that the panel was hidden: a reply to an earlier visit is dropped.
    int visit;

    public event Action? StateChanged;

    public ReferralSummaryData Summary { get; private set; } = new();

    public IReadOnlyList<ReferralHistoryItem> RecentReferrals { get; private set; } = [];

    public string StatusMessage { get; private set; } = "";

    /// <summary>
    /// Stays true through a refresh that fails, so the last figures remain; a Refresh that finds no
    /// client clears it.
    /// </summary>
    public bool HasLoaded { get; private set; }

    public bool IsLoading { get; private set; }

    public string ShareText => Invitation.Of(Summary.ShareMessage)
        .Adding("\nReferral code: ", Summary.ReferralCode).Adding("\nInvite link: ", Summary.InviteLink);

    static LudoMivelBackendClient? Client =>
        LudoMivelSession.HasAuthToken ? LudoMivelBackendClient.ResolveActive() : null;

    public void Refresh()
    {
        // Runs before Client is read, because Client depends on whether the session holds a token.
        LudoMivelSession.SyncFromCanonicalLogin();
        if (Client is not { } client)
        {
            (Summary, RecentReferrals, HasLoaded) = (new(), [], false);
            Tell(LudoMivelSession.HasAuthToken ? "Backend unavailable." : "Sign in to load referral data.");
            return;
        }
        if (IsLoading) return;
        // Set before Tell, since listeners read it to show the loading state.
        IsLoading = true;
        Tell(HasLoaded ? "Refreshing referral progress..." : "Loading referral data...");
        client.Get("referrals/get-center.php?limit=20", InThisVisit(Loaded));
    }

    /// <summary>
    /// Sends the code trimmed and in capitals, so " ab12 " goes out as "AB12". An empty code or a
    /// missing client is answered at once; otherwise completed waits for the reply, and is not
    /// called if the panel was hidden meanwhile.
    /// </summary>
    public void ApplyReferralCode(string? code, Action<bool, string> completed)
    {
        code = code?.Trim().ToUpperInvariant() ?? "";
        if (code == "") completed(false, "Enter a referral code.");
        else if (Client is not { } client) completed(false, "Sign in before applying a referral code.");
        else client.PostJsonFields("referrals/apply-code.php", [new("referral_code", code)], InThisVisit(result =>
        {
            // A successful request is not enough: the reply's own flag must be true as well.
            var success = result.Success && JsonScan.Flag(result.Body, "success") == true;
            if (success)
                Summary = Summary with
                {
                    AppliedReferralCode = JsonScan.Text(result.Body, "referral_code").Or(code),
                    ReferrerName = JsonScan.Text(result.Body, "referrer_name"),
                    CanApplyReferralCode = false,
                };
            // The changes above are made locally first, so the sheet's entry can go before this
            // refresh is answered.
            if (success) Refresh();
            completed(success, JsonScan.Text(result.Body, "message")
                .Or(result.Error.Or(success ? "Referral code applied." : "Unable to apply referral code.")));
        }));
    }

    public void CopyReferralLink() => Copy(Summary.InviteLink, "copy_link");

    public void CopyReferralCodeOnly() => Copy(Summary.ReferralCode, "copy_code");

    /// <summary>Answers what to tell the player.</summary>
    public string ShareReferral()
    {
        TrackReferralAction("share");
        return Invitation.Share(ShareText);
    }

    public void TrackReferralAction(string eventType) => Client?.PostJsonFields("referrals/track-share.php",
        [new("event_type", eventType), new("platform", "Desktop")], InThisVisit(result =>
        {
            if (ReferralSummaryData.In(result.Body) is not { } summary) return;
            ApplySummary(summary);
            // The status is the same; telling it again makes the listeners redraw with the new
            // summary.
            Tell(StatusMessage);
        }));

    /// <summary>
    /// With rewards of 500 and 0 and no label this gives "500 MVC for you and a campaign reward for
    /// your friend after qualification."
    /// </summary>
    public string BuildCampaignStatus()
    {
        string Reward(int coins) => coins > 0 ? FormatReferralEarned(coins) : "a campaign reward";
        var when = Summary.QualificationLabel == "" ? "qualification" : "they " + Summary.QualificationLabel.Word();
        return $"{Reward(Summary.InviterRewardCoins)} for you and {Reward(Summary.NewUserRewardCoins)} for your "
            + $"friend after {when}.";
    }

    /// <summary>
    /// 12500 gives "12,500 MVC" whatever the device's culture, and a negative amount gives "0 MVC".
    /// </summary>
    public static string FormatReferralEarned(int coins) => FormattableString.Invariant($"{Math.Max(0, coins):N0} MVC");

    /// <summary>
    /// Loaded will not run for a dropped reply, so IsLoading is cleared here; otherwise the next
    /// Refresh would stop at its check.
    /// </summary>
    protected override void OnDisable() => (IsLoading, visit) = (false, visit + 1);

    /// <summary>
    /// Captures visit when the request is made: a request from visit 2 whose reply comes after a
    /// hide has made it 3 is dropped.
    /// </summary>
    Action<LudoMivelBackendResult> InThisVisit(Action<LudoMivelBackendResult> take)
    {
        var asked = visit;
        return result =>
        {
            if (this != null && asked == visit) take(result);
        };
    }

    void Loaded(LudoMivelBackendResult result)
    {
        IsLoading = false;
        if (result.Success && ApplyReferralSummaryJson(result.Body))
            Tell(Summary.ReferralEnabled ? BuildCampaignStatus() : "Refer & Earn is currently paused.");
        else Tell(JsonScan.Text(result.Body, "message").Or(result.Error.Or(Unavailable)));
    }

    bool ApplyReferralSummaryJson(string reply)
    {
        // Leaves before any state is touched, so a bad reply keeps the earlier figures.
        if (ReferralSummaryData.In(reply) is not { } summary) return false;
        ApplySummary(summary);
        (RecentReferrals, HasLoaded) = (ReferralHistoryItem.In(reply), true);
        return true;
    }

    void ApplySummary(ReferralSummaryData summary) => Summary = summary.After(Summary);

    void Copy(string text, string eventType)
    {
        // Empty text neither overwrites the clipboard nor is tracked.
        if (text == "") return;
        App.Device.Clipboard.Text = text;
        TrackReferralAction(eventType);
    }

    void Tell(string status)
    {
        StatusMessage = status;
        // A hidden panel only stores the status; the view redraws itself when it is enabled.
        if (!Node.IsActive) return;
        ShowOlderTexts();
        StateChanged?.Invoke();
    }
}
