/*
 * Writes the session, country and language of a callback to the stores and decides from the
 * profile reply whether they hold. The coordinator calls SaveSession first, Judge once the request
 * is done, and Confirm only after a valid result. Replies are searched as text with JsonScan.
 * Callback and profile both go through ApplyCountryLanguage and Keep, so the later profile
 * replaces what the callback brought, while blank values leave the stored ones alone.
 */
using Onboarding = LudoMivel.Game.LudoMivelOnboardingPrefs;
using RealCountry = LudoMivel.Game.LudoMivelRealCountryPrefs;

namespace LudoMivel.Game;

/// <summary>Stores what a callback brings, and holds it against the profile that its token opens.</summary>
static class NewSession
{
    /// <summary>
    /// Looked for anywhere in the error code and message together, so a message that merely
    /// contains "expired" is enough.
    /// </summary>
    static readonly string[] Rejections = ["invalid", "expired", "revoked", "unauthorized"];

    public static void SaveSession(SignInCallback callback)
    {
        AuthService.SaveAuthCredentials(callback.Token, callback.UserId, "", callback.NeedsProfileSetup, "Google");
        Keep("PLAYER_ID", callback.PlayerId);
        if (callback.Email != "") AuthService.SavePlayerEmail(callback.Email);
        ApplyCountryLanguage(callback.Market, callback.Language, callback.RealCountry);
        SignInError.ClearLastAuthError();
        LudoMivelSession.SyncFromCanonicalLogin();
        // Comes after the sync so that it has the last word. An id that is no number, is too large
        // for an int or is not above 0 leaves the value as the sync left it.
        if (int.TryParse(callback.UserId, out var id) && id > 0) LudoMivelSession.UserId = id;
    }

    public static ProfileValidationResult Judge(HttpCall call, SignInCallback callback)
    {
        if (call.Status is 401 or 403) return ProfileValidationResult.Invalid;
        // Half a reply, or the page of a hotel's network, confirms nothing.
        if (call.Status is < 200 or > 299 || !call.Text.TrimEnd().EndsWith('}'))
            return ProfileValidationResult.Unavailable;
        var body = call.Text;
        var said = JsonScan.Quoted(body, "code", "error_code", "error") + " "
            + JsonScan.Quoted(body, "message", "error_message");
        // Tested before the success flag: a rejection means an invalid session, while a plain
        // success of false only means that no profile could be had. A reply without the flag
        // passes on to the comparison of ids.
        if (Rejections.Any(said.Word().Contains)) return ProfileValidationResult.Invalid;
        if (JsonScan.Flag(body, "success") == false) return ProfileValidationResult.Unavailable;
        return IsSomebodyElse(body, callback) ? ProfileValidationResult.Invalid : ProfileValidationResult.Valid;
    }

    /// <summary>Only now is the install bound: a sign-in that fails must not lock other accounts out.</summary>
    /// <returns>Whether the profile has yet to be set up.</returns>
    public static bool Confirm(string body, SignInCallback callback)
    {
        // A true "needs" flag decides at once. Otherwise the completed flag is turned round, and
        // only without it does the callback decide. So completed=true gives no setup even if the
        // callback asked for it, and needs=false alone does not settle the matter.
        var needsSetup = JsonScan.Flag(body, "needs_profile_setup", "needsProfileSetup") == true
            || (!JsonScan.Flag(body, "profile_completed") ?? callback.NeedsProfileSetup);
        // Home's guard goes by the stored flag, and must agree with the route.
        App.Settings.SetInt("NEEDS_PROFILE_SETUP", needsSetup ? 1 : 0);
        App.Settings.SetInt("PROFILE_SETUP_COMPLETE", needsSetup ? 0 : 1);
        ApplyProfileBody(body);
        DeviceBinding.Keep(callback.UserId, callback.Email.Or(callback.LinkedEmail));
        return needsSetup;
    }

    /// <summary>
    /// The user id decides alone if the reply has one; the player id is compared only in its
    /// absence. A reply with neither counts as the same player.
    /// </summary>
    static bool IsSomebodyElse(string body, SignInCallback callback) =>
        JsonScan.Quoted(body, "user_id", "userId") is { Length: > 0 } user
            ? user.Trim() != callback.UserId
            : JsonScan.Quoted(body, "player_id", "playerId") is { Length: > 0 } player
                && player.Trim() != callback.PlayerId.Or(callback.UserId);

    static void ApplyProfileBody(string body)
    {
        ApplyCountryLanguage(JsonScan.Quoted(body, "country_code", "countryCode", "country"),
            JsonScan.Quoted(body, "language_code", "languageCode", "language", "lang"),
            JsonScan.Quoted(body, "real_country_code", "realCountryCode", "real_country"));
        // Replaces the id that SaveSession took from the callback, unless the profile has none.
        Keep("PLAYER_ID", JsonScan.Quoted(body, "player_id", "playerId", "id"));
        if (JsonScan.Quoted(body, "player_name", "playerName", "display_name", "name") is { Length: > 0 } name)
            LudoMivelSession.PlayerName = name;
        if (JsonScan.Quoted(body, "email", "player_email") is { Length: > 0 } email)
            AuthService.SavePlayerEmail(email);
        if (JsonScan.Quoted(body, "phone_number", "phoneNumber", "phone") is { Length: > 0 } phone)
            AuthService.SavePlayerPhone(phone);
    }

    static void ApplyCountryLanguage(string market, string language, string real)
    {
        (market, real) = (Onboarding.NormalizeCountryCode(market), RealCountry.NormalizeRealCountryCode(real));
        if (market != "")
        {
            // The real country is kept only if it maps to the same market. With market GM and a
            // real country that maps to NG, the real one is dropped with a warning and GM is still
            // set. Without a market neither is stored.
            if (RealCountry.MarketFromRealCountry(real) == market) RealCountry.Save(real, null, market);
            else if (real != "")
                Log.Warning($"[GoogleAuthCallback] Ignoring mismatched country payload. real={real} market={market} "
                    + $"derived={RealCountry.MarketFromRealCountry(real)}");
            Onboarding.SetCountry(market);
        }
        if (!language.IsBlank()) Onboarding.SetLanguage(language);
        // Either a market or a language is enough to count onboarding as done.
        if (market != "" || !language.IsBlank()) App.Settings.SetInt("ONBOARDING_DONE", 1);
        SignInLog.ReadBack();
    }

    static void Keep(string key, string value)
    {
        if (!value.IsBlank()) App.Settings.SetText(key, value.Trim());
    }
}
