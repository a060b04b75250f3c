/*
 * A one-time handover of an install token from clipboard to backend, with its progress kept in
 * App.Settings so that it survives a restart. Bootstrap makes the resident component; its start,
 * and each later gain of focus, waits briefly and then looks at the clipboard. A token found there
 * is stored as pending, and RedeemLoop posts it until the backend accepts or declines.
 * ClearPending then sets the Done flag, which ends the loop and stops further captures.
 */
namespace LudoMivel.Game;

/// <summary>
/// Takes the token that a download page left on the clipboard, and redeems it once the player is signed in. Neither the
/// clipboard nor the token is ever logged.
/// </summary>
public sealed class LudoMivelAffiliateDirectApkInstallTokenRuntime : Component
{
    const string Prefix = "LMINSTALL1:", Token = "LM_AFF_DIRECT_APK_PENDING_TOKEN_V1";
    const string Done = "LM_AFF_DIRECT_APK_DONE_V1", LastResult = "LM_AFF_DIRECT_APK_LAST_RESULT_V1";

    static bool IsDone => App.Settings.GetInt(Done) == 1;

    public static void Bootstrap() => Resident.Ensure<LudoMivelAffiliateDirectApkInstallTokenRuntime>(
        nameof(LudoMivelAffiliateDirectApkInstallTokenRuntime));

    /// <summary>
    /// The prefix must match in exact case after trimming, and what follows must be exactly 48 hex
    /// digits; anything else gives an empty string, which the caller takes as no token.
    /// </summary>
    public static string ExtractToken(string text) =>
        text.Trim().StartsWith(Prefix, StringComparison.Ordinal)
        && text.Trim()[Prefix.Length..].Word() is { Length: 48 } token && token.All(char.IsAsciiHexDigit) ? token : "";

    public static void CaptureClipboardToken()
    {
        // A pending token is kept, so a later clipboard text cannot replace it before it is
        // redeemed.
        if (IsDone || AffiliateRequest.IsApplied || !AffiliateRequest.IsNewInstall || App.Settings.Has(Token)) return;
        if (ExtractToken(App.Device.Clipboard.Text) is not { Length: > 0 } token) return;
        App.Settings.SetText(Token, token);
        Note("captured");
        // Cleared last: Note has saved the settings by then, so the token is stored before its
        // only other copy goes.
        App.Device.Clipboard.Text = "";
    }

    public static void ClearPending(string result)
    {
        App.Settings.Delete(Token);
        App.Settings.SetInt(Done, 1);
        // Note also saves the settings, so it must follow the delete and the Done flag.
        Note(result);
    }

    protected override void OnStart() => Run(RedeemLoop());

    protected override void OnAppFocus(bool focused)
    {
        if (focused) Run(CaptureAfter(0.35f));
    }

    static IEnumerator CaptureAfter(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        CaptureClipboardToken();
    }

    static IEnumerator RedeemLoop()
    {
        yield return CaptureAfter(0.75f);
        while (!IsDone)
        {
            // This branch does not yield, but it sets Done, so the loop ends at its next test.
            if (AffiliateRequest.IsApplied) ClearPending("other_affiliate_path_already_applied");
            else if (!App.Settings.Has(Token) || !AffiliateRequest.HasToken)
                yield return AffiliateRequest.Idle;
            else yield return Redeem();
        }
    }

    static IEnumerator Redeem()
    {
        var request = new AffiliateRequest("affiliates/redeem-install-token.php",
            new RedeemPayload(App.Settings.GetText(Token)));
        yield return request.Call;
        // Set before ClearPending, whose save writes it too. A declined token ends the loop
        // without this mark; any other outcome keeps the token, waits and lets RedeemLoop post it
        // again.
        if (request.IsAccepted) App.Settings.SetInt(AffiliateRequest.AppliedKey, 1);
        if (request.IsAccepted || request.IsDeclined)
        {
            ClearPending(request.Result);
            yield break;
        }
        Note(request.Result);
        yield return Wait.RealSeconds(AffiliateRequest.RetrySeconds);
    }

    static void Note(string result)
    {
        App.Settings.SetText(LastResult, result);
        App.Settings.Save();
        Log.Info("[AffiliateDirectApk] " + result);
    }

    sealed record RedeemPayload(string install_token);
}
