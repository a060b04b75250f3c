using System.Globalization;
using Verdict = LudoMivel.Game.SplashManager.SavedSessionValidationResult;

namespace LudoMivel.Game;

/// <summary>Asks the backend about the stored session. One that cannot be checked is trusted.</summary>
public sealed class SessionCheck(SplashSettings settings, SplashLook look)
{
    const string NeedsProfileKey = "NEEDS_PROFILE_SETUP";

    public Verdict Result { get; private set; }

    public bool NeedsProfile { get; private set; }

    public bool IsTrusted => Result is Verdict.Valid or Verdict.Unavailable && AuthService.HasStoredSession;

    public IEnumerator ValidateSavedSessionForStartup()
    {
        LudoMivelLegacyAuthSessionBridge.SyncNow();
        Log.Info($"[SessionValidation] Stored session exists={AuthService.HasStoredSession}");
        if (!AuthService.HasStoredSession)
        {
            (Result, NeedsProfile) = (Verdict.NotChecked, false);
            yield break;
        }
        var token = AuthService.GetAuthToken();
        using var request = new StartupRequest(settings.GetProfileUrl, settings.StartupNetworkTimeoutSeconds, token);
        yield return request.Call;
        // A sign-in may have ended meanwhile; the reply says nothing about its session.
        if (token == AuthService.GetAuthToken()) Conclude(request.Call);
    }

    void Conclude(HttpCall call)
    {
        var reply = call.Status is >= 200 and < 300 ? Json.Read<ProfileValidationResponse>(call.Text) : null;
        Result = call.Status is 401 or 403 || reply is { IsExplicitInvalidMessage: true } ? Verdict.Invalid
            : reply is { IsExplicitSessionConfirmation: true } ? Verdict.Valid
            : Verdict.Unavailable;
        Log.Info($"[SessionValidation] Result={Result} HTTP={call.Status} error={call.Error.Or(reply?.message ?? "")}");
        if (Result == Verdict.Invalid) ExpiredSession.End(call.Text);
        NeedsProfile = App.Settings.GetInt(NeedsProfileKey) == 1;
        if (Result != Verdict.Valid) return;
        ApplyValidatedProfileData(reply!.data!);
        ResolveNeedsProfileSetupAfterValidation(reply.data!, JsonScan.Flag(call.Text, "profile_completed"));
        LudoMivelSession.SyncFromCanonicalLogin();
    }

    /// <summary>The phone number is optional, so its absence counts only with a backend that does not say.</summary>
    void ResolveNeedsProfileSetupAfterValidation(PlayerDataManager.ProfileServerData profile, bool? completed)
    {
        NeedsProfile = !completed ?? (NeedsProfile || profile.name.IsBlank() || profile.phone_number.IsBlank());
        if (completed is null) return;
        // Home's guard reads these, and would send the player back.
        App.Settings.SetInt(NeedsProfileKey, NeedsProfile ? 1 : 0);
        App.Settings.SetInt("PROFILE_SETUP_COMPLETE", NeedsProfile ? 0 : 1);
    }

    void ApplyValidatedProfileData(PlayerDataManager.ProfileServerData profile)
    {
        if (!profile.country_code.IsBlank()) ApplyCountry(profile);
        if (!profile.language_code.IsBlank())
        {
            LudoMivelOnboardingPrefs.AdoptLanguage(profile.language_code);
            App.Settings.SetInt("ONBOARDING_DONE", 1);
        }
        if (profile.player_id.Or("") is { Length: > 0 } id)
        {
            App.Settings.SetText("PLAYER_ID", id);
            if (int.TryParse(id, CultureInfo.InvariantCulture, out var user) && user > 0)
                LudoMivelSession.UserId = user;
        }
        if (!profile.name.IsBlank()) LudoMivelSession.PlayerName = profile.name!;
        if (!profile.email.IsBlank()) AuthService.SavePlayerEmail(profile.email);
        if (!profile.phone_number.IsBlank()) AuthService.SavePlayerPhone(profile.phone_number);
    }

    void ApplyCountry(PlayerDataManager.ProfileServerData profile)
    {
        var known = LudoMivelRealCountryPrefs.GetRealCountryCode();
        if (Homeland.Of(profile.country_code, profile.real_country_code, known) is not { } homeland) return;
        homeland.Store();
        App.Settings.SetInt("ONBOARDING_DONE", 1);
        look.ApplyBrandingFromCountryCode(homeland.Market);
    }
}
