/*
 * Catches an affiliate code from a link or from the install referrer, stores it in the settings,
 * and posts it until the backend has accepted or declined it. Both sources pass through Capture to
 * CapturePending, which decides whether a code may be kept. OnWake listens for links, and OnStart
 * runs one routine that waits for the referrer and then sends. The two sides meet only in the
 * settings, so a pending code outlives a restart.
 */
using System.Collections.Specialized;
using System.Web;

namespace LudoMivel.Game;

/// <summary>
/// Keeps the first affiliate code that a link or the install brought along, and sends it once the player is signed in.
/// </summary>
public sealed class LudoMivelAffiliateAttributionRuntime : Component
{
    /// <summary>
    /// These name what is already stored on devices, so renaming a key loses the value kept under
    /// the old one.
    /// </summary>
    const string Code = "LM_AFF_PENDING_CODE_V1", ClickId = "LM_AFF_PENDING_CLICK_ID_V1";
    const string Source = "LM_AFF_PENDING_SOURCE_V1", Campaign = "LM_AFF_PENDING_CAMPAIGN_V1";
    const string CapturedAt = "LM_AFF_PENDING_CAPTURED_AT_V1", LastResult = "LM_AFF_LAST_RESULT_V1";
    const float ReferrerPatience = 12;

    // Any web page can make such a link.
    const int Longest = 256;

    /// <summary>
    /// Cleaned again on reading, so that it can be compared with a code that has just arrived.
    /// </summary>
    static string PendingCode => NormalizeCode(App.Settings.GetText(Code));

    public static void Bootstrap() =>
        Resident.Ensure<LudoMivelAffiliateAttributionRuntime>(nameof(LudoMivelAffiliateAttributionRuntime));

    /// <summary>A link brings a new player in. Who plays already is not bound to anybody by opening one.</summary>
    public static bool TryCaptureAffiliateDeepLink(string? link, string fallbackSource) =>
        LudoMivelWebViewDeepLinkRouter.Parse(link) is { } address && address.Host.SameAs("affiliate")
        && AffiliateRequest.IsNewInstall && Capture(address.Query, fallbackSource, "deep_link");

    /// <summary>
    /// Returns true only if the code was stored. With AB-1 pending, CD-2 is refused, but ab-1 is
    /// the same code once cleaned and replaces the source, the campaign and the time. After a code
    /// has been applied, no other is taken.
    /// </summary>
    public static bool CapturePending(string? code, string? clickId, string? source, string? campaign, string method)
    {
        code = NormalizeCode(code);
        if (code == "" || AffiliateRequest.IsApplied) return false;
        if (PendingCode != "" && PendingCode != code)
        {
            Log.Info("[Affiliate] Ignored later affiliate code. Existing pending attribution wins.");
            return false;
        }
        (string Key, string Value)[] pending =
        [
            (Code, code), (ClickId, clickId.Or("")), (Source, source.Or(method)), (Campaign, campaign.Or("")),
            (CapturedAt, DateTime.SpecifyKind(App.Clock.UtcNow, DateTimeKind.Utc).ToString("O")),
            (LastResult, "captured:" + method),
        ];
        // Every value is cut to the longest length, not just the code. The time was marked as UTC,
        // so its text ends in Z.
        foreach (var (key, value) in pending) App.Settings.SetText(key, Capped(value));
        App.Settings.Save();
        Log.Info("[Affiliate] Pending affiliate attribution captured. source=" + method);
        return true;
    }

    /// <summary>
    /// Keeps ASCII letters, digits, hyphen and underscore, in capitals: "ab 12-c!" becomes
    /// "AB12-C", and null becomes empty. The cut comes last, so only the signs that are kept count
    /// towards the length.
    /// </summary>
    public static string NormalizeCode(string? text) => Capped(
        string.Concat((text ?? "").ToUpperInvariant()
            .Where(sign => char.IsAsciiLetterOrDigit(sign) || sign is '-' or '_')));

    /// <summary>
    /// Leaves the last result in place, and does not save; that is up to the caller.
    /// </summary>
    public static void ClearPending()
    {
        foreach (var key in (string[])[Code, ClickId, Source, Campaign, CapturedAt]) App.Settings.Delete(key);
    }

    protected override void OnWake()
    {
        // Listens first and then takes the link that is already there, since one that started the
        // app may have come before anybody listened. Should the same link come both ways, its code
        // is just written again.
        App.Device.Links.Arrived += Arrive;
        TryCaptureAffiliateDeepLink(App.Device.Links.Latest, "absolute_url");
    }

    protected override void OnStart() => Run(Attribute());

    /// <summary>
    /// The device's event outlives this component, and would go on calling Arrive after it is gone.
    /// </summary>
    protected override void OnDestroy() => App.Device.Links.Arrived -= Arrive;

    static void Arrive(string link) => TryCaptureAffiliateDeepLink(link, "deep_link");

    static string Capped(string text) => text[..Math.Min(text.Length, Longest)];

    /// <summary>
    /// Takes a query with or without its question mark. Where there is none, IndexOf gives -1, and
    /// the text is read from 0.
    /// </summary>
    static NameValueCollection ParseQuery(string query) =>
        HttpUtility.ParseQueryString(query[(query.IndexOf('?') + 1)..].Trim());

    static bool Capture(string query, string fallbackSource, string method)
    {
        var fields = ParseQuery(query);
        // The last of repeated fields counts: code=A&code=B gives B, where the collection's
        // indexer would give "A,B". A missing field gives null.
        string? Last(string key) => fields.GetValues(key)?[^1];
        return CapturePending(Last("affiliate_code").Or(Last("code") ?? ""), Last("click_id"),
            Last("source").Or(fallbackSource), Last("campaign"), method);
    }

    static IEnumerator Attribute()
    {
        // The referrer goes first, so that its code is stored before sending begins. A link taken
        // in OnWake is earlier still, and wins over it.
        yield return CaptureGooglePlayInstallReferrer();
        yield return ApplyPendingAttributionLoop();
    }

    static IEnumerator CaptureGooglePlayInstallReferrer()
    {
        // Giving up ends the wait but not the reading, and an answer that comes after the 12
        // seconds is not used.
        var (referrer, giveUpAt) = (App.Device.InstallReferrer.Read(), App.Clock.RealTime + ReferrerPatience);
        yield return Wait.Until(() => referrer.IsCompleted || App.Clock.RealTime >= giveUpAt);
        // A read that failed is also completed, and asking for its result would throw and end the
        // routine before anything is sent.
        if (referrer.IsCompletedSuccessfully) Capture(referrer.Result, "", "google_play_install_referrer");
        else Log.Warning("[Affiliate] Install Referrer gave no answer.");
    }

    static IEnumerator ApplyPendingAttributionLoop()
    {
        while (!AffiliateRequest.IsApplied)
        {
            // Looks again every two seconds, because a link may bring a code, or the player may
            // sign in, at any time.
            if (!App.Settings.Has(Code) || !AffiliateRequest.HasToken)
            {
                yield return AffiliateRequest.Idle;
                continue;
            }
            // Creating the request already sends it, so each try needs a new one. The code and the
            // rest are read afresh each time.
            var request = new AffiliateRequest("affiliates/apply-code.php", new ApplyPayload(PendingCode,
                App.Settings.GetText(ClickId), App.Settings.GetText(Source, "app"), App.Settings.GetText(Campaign)));
            yield return request.Call;
            Note(request);
            // A declined code stays, and is sent again at the next start.
            if (request.IsAccepted || request.IsDeclined) yield break;
            // Reached after failures such as a status of 500 or no connection, while 400 and 409
            // have left the loop above.
            yield return Wait.RealSeconds(AffiliateRequest.RetrySeconds);
        }
    }

    static void Note(AffiliateRequest request)
    {
        App.Settings.SetText(LastResult, request.Result);
        if (request.IsAccepted)
        {
            // The marker and the removal of the pending values go into the one save below. After a
            // refusal only the last result changes.
            App.Settings.SetInt(AffiliateRequest.AppliedKey, 1);
            ClearPending();
        }
        App.Settings.Save();
        Log.Info("[Affiliate] " + request.Result);
    }

    /// <summary>
    /// The parameter names are the field names in the JSON that is sent, so renaming one changes
    /// the request.
    /// </summary>
    sealed record ApplyPayload(string affiliate_code, string click_id, string source, string campaign);
}
