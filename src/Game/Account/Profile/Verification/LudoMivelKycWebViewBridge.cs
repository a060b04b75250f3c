namespace LudoMivel.Game;

/// <summary>Opens the backend's identity check, and brings its outcome to the profile afterwards.</summary>
public sealed class LudoMivelKycWebViewBridge : Component
{
    const float Patience = 20, Settling = 0.25f;

    Routine? handOff, statusRead;
    PageWait? wait;
    bool kycWasOpened;

    public static LudoMivelKycWebViewBridge EnsureInstance() =>
        Resident.Ensure<LudoMivelKycWebViewBridge>(nameof(LudoMivelKycWebViewBridge));

    public static void Open()
    {
        if (!LudoMivelSession.HasAuthToken)
        {
            HomeLobby.Tell("Sign in to verify your identity.");
            return;
        }
        var bridge = EnsureInstance();
        bridge.wait = PageWait.Begin();
        if (bridge.handOff is not { Done: false }) bridge.handOff = bridge.Run(bridge.HandOff());
    }

    public static void RefreshStatus()
    {
        if (LudoMivelSession.HasAuthToken && EnsureInstance() is { statusRead: not { Done: false } } bridge)
            bridge.statusRead = bridge.Run(bridge.ReadStatus());
    }

    protected override void OnEnable() => LudoMivelWebViewDeepLinkRouter.DeepLinkHandled += Returned;

    protected override void OnDisable() => LudoMivelWebViewDeepLinkRouter.DeepLinkHandled -= Returned;

    // On a desktop the focus comes and goes while the page is still open or under review, so it does not end the wait.
    protected override void OnAppFocus(bool focused)
    {
        if (focused && kycWasOpened) RefreshStatus();
    }

    void Returned(string host)
    {
        if (host == "return" && kycWasOpened) RefreshStatus();
    }

    IEnumerator HandOff()
    {
        var call = DirectPost.Send("kyc/create-web-handoff.php", HttpBody.Form(), Patience, LudoMivelSession.AuthToken,
            ("Accept", "application/json"));
        yield return call;
        if (wait!.IsOver) yield break;
        var url = JsonScan.Quoted(call.Text, "url");
        kycWasOpened = call.Success && JsonScan.Flag(call.Text, "success") == true
            && LudoMivelInAppWebView.IsAllowedInitialUrl(url) && LudoMivelInAppWebView.TryOpen(url);
        if (kycWasOpened) yield break;
        Log.Warning($"[KYC] Backend did not return a secure KYC URL. HTTP {call.Status}");
        HomeLobby.Tell("Could not open the identity check. Please try again.");
    }

    IEnumerator ReadStatus()
    {
        yield return Wait.RealSeconds(Settling);
        var token = LudoMivelSession.AuthToken;
        var call = DirectPost.Get("kyc/status.php", Patience);
        yield return call;
        if (token != LudoMivelSession.AuthToken) yield break;
        if (!call.Success || Json.Read<StatusReply>(call.Text) is not { success: true, kyc: { } kyc })
        {
            Log.Warning($"[KYC] Status failed HTTP {call.Status}");
            yield break;
        }
        // From this endpoint "failed" is a verdict, and no call for more.
        var status = kyc.status.SameAs("failed") ? IdentityStatus.Rejected : IdentityStatus.Of(kyc.status);
        kycWasOpened &= status != IdentityStatus.Verified;
        foreach (var binder in Find.All<LudoMivelAAAProfilePanelBackendBinder>())
            binder.ApplyProfileStatus(status.Words[0], kyc.rejection_reason.Or("").Trim());
    }

    sealed record StatusReply(bool success, Kyc? kyc);

    sealed record Kyc(string? status, string? rejection_reason);
}
