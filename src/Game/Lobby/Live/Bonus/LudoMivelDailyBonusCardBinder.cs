using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>Offers the daily bonus while there is one to claim, and else the sharing of an invitation.</summary>
public sealed partial class LudoMivelDailyBonusCardBinder : Component
{
    const string Tag = "[LudoMivelDailyBonusCardBinder]", DefaultClaim = "rewards/claim-daily-login.php";
    const string NotClaimed = "Could not claim bonus.";
    const float OutcomeSeconds = 5, DoubleTapSeconds = 1;

    BonusCardParts parts = null!;
    string lastShareText = "", lastReferralCode = "", outcome = "";
    Routine? fading;
    bool isBusy, isClaimUnclear;
    int latestRequest;
    DateTime shownDay;
    double sharesFrom;

    [MayBeEmpty] public LudoMivelBackendClient? backendClient;
    public string getCardEndpoint = "rewards/get-daily-bonus-card.php", claimEndpoint = DefaultClaim;
    public string referTitle = "Refer & Earn", referSub = "Share with your friend and earn", shareButtonLabel = "SHARE";
    public string defaultShareText = "Join me on LudoMivel and earn rewards!";
    public bool refreshOnEnable = true, bindActionOnStart = true, showCardWhenUnavailable = true, logDebug = true;

    public DailyBonusCardState CurrentState { get; private set; }

    string ManualClaimAddress => claimEndpoint.Or(DefaultClaim) is var address && IsManual().IsMatch(address) ? address
        : $"{address}{(address.Contains('?') ? '&' : '?')}manual=1";

    public void RefreshNow()
    {
        parts.Root?.Active = true;
        // A claim in flight ends in a refresh of its own.
        if (isBusy) return;
        shownDay = App.Clock.UtcNow.Date;
        var request = ++latestRequest;
        if (ReadyClient(getCardEndpoint) is not { } client)
        {
            ShowShare();
            Note("Backend/client/auth not ready. Showing Refer & Earn fallback.");
            return;
        }
        parts.Status?.Text = outcome.Or("Loading bonus...");
        client.Get(getCardEndpoint, result =>
        {
            if (IsDestroyed || request != latestRequest) return;
            ApplyBackendJson(result.HasBody ? result.Body : """{"success":false}""");
            if (isClaimUnclear && result.HasBody)
            {
                isClaimUnclear = false;
                Tell(CurrentState == DailyBonusCardState.Claim ? NotClaimed : "Bonus claimed.");
            }
            if (!result.HasBody)
                Note($"Daily bonus card fetch failed. Status={result.StatusCode} Error={result.Error}");
        });
    }

    public void ApplyBackendJson(string reply)
    {
        var failed = JsonScan.Flag(reply, "success") == false;
        if (!failed)
            (lastShareText, lastReferralCode) = (JsonScan.Quoted(reply, "share_text", "referral_share_text"),
                JsonScan.Quoted(reply, "referral_code", "invite_code"));
        if (failed || !OffersBonus(reply)) ShowShare();
        else
            Show(DailyBonusCardState.Claim, Text("Daily Bonus", "title", "bonus_title", "card_title"),
                Text("Claim your daily reward", "sub", "subtitle", "bonus_sub", "card_sub"),
                Text("CLAIM", "button_text", "button").ToUpperInvariant());

        string Text(string fallback, params string[] keys) =>
            LudoMivelHomeSnapshot.Clean(JsonScan.Quoted(reply, keys), fallback);
    }

    public void ClaimDailyBonus()
    {
        if (isBusy) return;
        if (ReadyClient(claimEndpoint) is not { } client)
        {
            ShowShare();
            return;
        }
        isBusy = true;
        latestRequest++;
        parts.Button?.Interactable = false;
        parts.ButtonText?.Text = "CLAIMING...";
        parts.Status?.Text = "Claiming bonus...";
        client.PostJson(ManualClaimAddress, """{"claim_intent":"manual","action":"claim"}""", Claimed);
    }

    public void ShareReferral()
    {
        // The second tap of a double one was meant for the claim that stood here.
        if (App.Clock.RealTime < sharesFrom) return;
        var text = Invitation.Of(lastShareText.Or(defaultShareText)).Adding(" Code: ", lastReferralCode);
        App.Device.Clipboard.Text = text;
        if (App.Device.ShareSheet.Share("Share LudoMivel", text)) return;
        Log.Warning($"{Tag} Share failed; share text copied instead.");
        Tell("Invitation copied.");
    }

    public void RebindButtonForCurrentState()
    {
        parts.Button?.Clicked.RemoveAll();
        parts.Button?.Calling(CurrentState == DailyBonusCardState.Claim ? ClaimDailyBonus : ShareReferral);
    }

    protected override void OnWake()
    {
        parts = new(Node);
        ShowShare();
    }

    protected override void OnEnable()
    {
        outcome = "";
        if (refreshOnEnable) RefreshNow();
    }

    protected override void OnStart()
    {
        if (bindActionOnStart) RebindButtonForCurrentState();
        if (refreshOnEnable) RefreshNow();
    }

    /// <summary>The next day brings the next bonus, also to a home that was left open.</summary>
    protected override void OnUpdate()
    {
        if (refreshOnEnable && App.Clock.UtcNow.Date != shownDay) RefreshNow();
    }

    static bool OffersBonus(string reply)
    {
        var state = JsonScan.Quoted(reply, "card_state", "state", "status").Word();
        var action = JsonScan.Quoted(reply, "action", "button_action").Word();
        var claimable = AnyTrue("claimable", "can_claim", "bonus_available", "daily_bonus_available")
            || state is "claimable" or "available" or "ready" or "daily_bonus" || action is "claim" or "claim_bonus";
        var blocked = AnyTrue("claimed_today", "already_claimed", "is_claimed_today")
            || state is "claimed" or "claimed_today" or "unavailable" or "disabled" or "none" or "refer"
            || action is "share" or "refer" or "referral";
        return claimable && !blocked;

        bool AnyTrue(params string[] keys) => keys.Any(key => JsonScan.Flag(reply, key) == true);
    }

    [GeneratedRegex("[?&](manual=|claim_intent=|action=claim)", RegexOptions.IgnoreCase)]
    private static partial Regex IsManual();

    void Claimed(LudoMivelBackendResult result)
    {
        if (IsDestroyed) return;
        (isBusy, sharesFrom) = (false, App.Clock.RealTime + DoubleTapSeconds);
        if (result.HasBody && JsonScan.Flag(result.Body, "success") != false)
        {
            AudioManager.Instance?.PlayCoinReward();
            Tell(JsonScan.Quoted(result.Body, "message").Or("Bonus claimed."));
        }
        else
        {
            // The claim may be booked, and only its reply lost: the card knows.
            isClaimUnclear = !result.HasBody;
            Tell(isClaimUnclear ? "" : JsonScan.Quoted(result.Body, "message", "error").Or(NotClaimed));
            Note($"Claim failed: {outcome}");
        }
        PlayerMoney.Moved();
        RefreshNow();
    }

    void ShowShare()
    {
        Show(DailyBonusCardState.Share, referTitle, referSub, shareButtonLabel);
        parts.Root?.Active = showCardWhenUnavailable;
    }

    void Show(DailyBonusCardState state, string title, string sub, string button)
    {
        CurrentState = state;
        parts.Title?.Text = title;
        parts.Sub?.Text = sub;
        parts.ButtonText?.Text = button;
        parts.Status?.Text = outcome;
        parts.Button?.Interactable = true;
        RebindButtonForCurrentState();
    }

    /// <summary>Stays on the status line for a while, through the refresh that follows.</summary>
    void Tell(string text)
    {
        outcome = text;
        parts.Status?.Text = text;
        fading?.Stop();
        fading = Run(Fade());

        IEnumerator Fade()
        {
            yield return Wait.RealSeconds(OutcomeSeconds);
            outcome = "";
            parts.Status?.Text = "";
        }
    }

    LudoMivelBackendClient? ReadyClient(string endpoint)
    {
        backendClient = backendClient.OrNull() ?? LudoMivelBackendClient.ResolveActive();
        LudoMivelSession.SyncFromCanonicalLogin();
        return backendClient?.config is null || endpoint.IsBlank() || !LudoMivelSession.HasAuthToken
            ? null
            : backendClient;
    }

    void Note(string line)
    {
        if (logDebug) Log.Info($"{Tag} {line}");
    }
}
