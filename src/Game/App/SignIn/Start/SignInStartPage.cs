/*
 * Decides whether a sign-in may start and builds the address that starts it. GoogleAuthManager
 * asks FaultOfBuild first, then FaultOfMarket, and calls Address only when both return null. The
 * answers rest on the stored country choice, read afresh each time.
 */
namespace LudoMivel.Game;

/// <summary>The sign-in site's first page, and what must be in order before a player is sent there.</summary>
static class SignInStartPage
{
    /// <summary>The id under which the app is registered for Google sign-in.</summary>
    public const string ExpectedApplicationId = "example.ludomivel.app";

    const string ReturnAddress = "ludomivel://auth", Caller = nameof(GoogleAuthManager);

    static string Market => App.Settings.GetText("SELECTED_COUNTRY_CODE").Trim().ToUpperInvariant();

    /// <summary>
    /// GM and NG are markets of a single country and stand for themselves. For another market the
    /// country comes from the player's separate choice, and may be empty.
    /// </summary>
    static string RealCountry => Market is "GM" or "NG" ? Market : LudoMivelRealCountryPrefs.GetRealCountryCode();

    public static SignInError? FaultOfBuild()
    {
        // The project can be judged only once hosted auth is ready. Until then a mismatch is not
        // reported, and only the application id is checked.
        if (HostedAuthInit.IsHostedAuthReady && !HostedAuthInit.IsExpectedProject)
            return new("firebase_project_mismatch", HostedAuthInit.ProjectMismatchMessage);
        var built = LudoMivelBackendConfig.Load().applicationId;
        return built.Word() == ExpectedApplicationId
            ? null
            : new("android_package_mismatch", $"This build is \"{built}\"; sign-in needs \"{ExpectedApplicationId}\".");
    }

    /// <summary>
    /// The order matters: an invalid market is named first, then a missing country, and only a
    /// known country is compared with the market.
    /// </summary>
    public static SignInError? FaultOfMarket() =>
        !LudoMivelOnboardingPrefs.IsValidCountryCode(Market)
            ? new("invalid_market_code", "Choose your country again before signing in.")
        : RealCountry == "" ? new("real_country_required", "Choose your country under Others before signing in.")
        : LudoMivelRealCountryPrefs.MarketFromRealCountry(RealCountry) != Market
            ? new("country_market_mismatch", "Your country selection is inconsistent. Choose your country again.")
        : null;

    /// <summary>
    /// Needs an open flow, whose id it sends, and a page without a query of its own, since it adds
    /// the question mark.
    /// </summary>
    public static string Address(string page)
    {
        (string Name, string Value)[] fields =
        [
            ("return_url", ReturnAddress),
            ("device_id", LudoMivelDeviceIdentity.GetStableDeviceId(Caller)),
            ("device_id_aliases", string.Join(',', LudoMivelDeviceIdentity.GetDeviceIdCandidates(Caller))),
            ("country_code", Market),
            ("real_country_code", RealCountry),
            ("language_code", App.Settings.GetText("SELECTED_LANGUAGE_CODE", "en").Word()),
            ("platform", "android"),
            ("client_flow_id", SignInFlow.Id),
            ("client_started_at_ticks", $"{App.Clock.UtcNow.Ticks}"),
        ];
        // Values are escaped, names are not: device ids "a" and "b" joined as "a,b" are sent as
        // "a%2Cb".
        return $"{page}?{string.Join('&', fields.Select(each => $"{each.Name}={Uri.EscapeDataString(each.Value)}"))}";
    }
}
