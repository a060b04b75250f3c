using Verdict = LudoMivel.Game.SplashManager.SavedSessionValidationResult;

namespace LudoMivel.Game.Legacy;

/// <summary>As <see cref="SessionCheck"/>, which replaced it, but it searches the reply and stores less.</summary>
sealed class AnimatedSessionCheck(SplashSettings settings)
{
    static readonly string[] RejectingWords = ["invalid", "expired", "revoked", "unauthorized"];

    public Verdict Result { get; private set; }

    public bool NeedsProfile { get; private set; }

    public IEnumerator Validate()
    {
        if (!AuthService.HasStoredSession) yield break;
        var token = AuthService.GetAuthToken();
        using var request = new StartupRequest(settings.GetProfileUrl, settings.StartupNetworkTimeoutSeconds, token);
        yield return request.Call;
        // A sign-in may have ended meanwhile; the reply says nothing about its session.
        Result = token == AuthService.GetAuthToken() ? Judge(request.Call) : Verdict.Unavailable;
        NeedsProfile = App.Settings.GetInt("NEEDS_PROFILE_SETUP") == 1;
        if (Result == Verdict.Invalid) ExpiredSession.End();
        if (Result != Verdict.Valid) yield break;
        var body = request.Call.Text;
        NeedsProfile = JsonScan.Flag(body, "needs_profile_setup", "needsProfileSetup") == true
            || (!JsonScan.Flag(body, "profile_completed") ?? NeedsProfile);
        Adopt(body);
    }

    static Verdict Judge(HttpCall call)
    {
        if (call.Status is 401 or 403) return Verdict.Invalid;
        if (call.Status is < 200 or > 299) return Verdict.Unavailable;
        var body = call.Text;
        var said = $"{JsonScan.Quoted(body, "code", "error_code")} {JsonScan.Quoted(body, "message", "error")}".Word();
        if (RejectingWords.Any(said.Contains)) return Verdict.Invalid;
        return JsonScan.Flag(body, "success", "ok") == true
            && JsonScan.Quoted(body, "player_id", "playerId", "email", "name") != ""
            ? Verdict.Valid
            : Verdict.Unavailable;
    }

    static void Adopt(string body)
    {
        if (JsonScan.Quoted(body, "country_code", "countryCode") is { Length: > 0 } market)
            Homeland.Of(market, JsonScan.Quoted(body, "real_country_code", "realCountryCode", "real_country"),
                known: LudoMivelRealCountryPrefs.GetRealCountryCode())?.Store();
        if (JsonScan.Quoted(body, "language_code", "languageCode") is var language && !language.IsBlank())
        {
            LudoMivelOnboardingPrefs.AdoptLanguage(language);
            if (LudoMivelOnboardingPrefs.HasValidCountry) App.Settings.SetInt("ONBOARDING_DONE", 1);
        }
        App.Settings.Save();
    }
}
