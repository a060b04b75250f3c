namespace LudoMivel.Game;

/// <summary>A way in which a callback fails, and what that does to the stores.</summary>
/// <param name="IsKept">It becomes the last error; otherwise it is only told once.</param>
public sealed record SignInFailure(SignInError Error, bool IsKept, bool SignsOut)
{
    const string DeviceLinked =
        "This device is linked to another account. Sign in with the linked account or request an account change.";

    public const string Cancelled = "Sign-in was cancelled.";

    const string ChooseAgain = "Please choose your country and sign in again.";

    public static readonly SignInFailure
        MissingValues = Kept("missing_callback_values", "Sign-in callback was missing the required session values."),
        NotSaved = Kept("session_save_failed", "Sign-in succeeded, but the app could not save your session."),
        BadMarket = Told("invalid_market_code", "Your account market could not be verified. " + ChooseAgain),
        NoRealCountry = Told("real_country_missing", "Your actual country could not be verified. " + ChooseAgain),
        NoCountry = Told("country_missing", "Your account country could not be verified. " + ChooseAgain),
        Mismatch =
            Told("country_market_mismatch", "Your country selection is inconsistent. Choose your country again."),
        InvalidSession = Told("invalid_session", "Your sign-in session expired. Please try Google Sign-In again."),
        NoProfile = Told("profile_unavailable", "Could not verify your profile. Check your connection and try again.");

    public static SignInFailure Kept(string code, string message) => new(new(code, message), true, false);

    /// <summary>Null for a callback that may be tried against the backend.</summary>
    public static SignInFailure? Of(SignInCallback callback)
    {
        if (callback.IsError) return new(Reported(callback), IsKept: true, SignsOut: false);
        var isApproved = callback.IsDeviceChangeApproved && SignInFlow.IsLatest(callback.Flow);
        if (!isApproved && (callback.IsLinkedElsewhere
                || DeviceBinding.IsDifferentAccountAlreadyBoundToThisInstall(callback.UserId, callback.Email)))
            return new(
                new("DEVICE_ALREADY_LINKED", DeviceLinked, DeviceBinding.Email.Or(callback.LinkedEmail),
                    callback.Email),
                IsKept: true, SignsOut: true);
        if (callback.Token == "" || callback.UserId == "") return MissingValues;

        var market = LudoMivelOnboardingPrefs.NormalizeCountryCode(callback.Market);
        if (!LudoMivelOnboardingPrefs.IsValidCountryCode(market)) return BadMarket;
        var derived = LudoMivelRealCountryPrefs.MarketFromRealCountry(callback.RealCountry);
        if (derived == "") return market == "INTL" ? NoRealCountry : null;
        return derived == market ? null : Mismatch;
    }

    static SignInFailure Told(string code, string message) => new(new(code, message), false, true);

    /// <summary>In the site's own words if it is the one we asked; anybody else's link speaks in ours.</summary>
    static SignInError Reported(SignInCallback callback)
    {
        var error = new SignInError(callback.ErrorCode.Or("google_auth_failed"), "", callback.LinkedEmail,
            callback.RequestedEmail);
        return error with
        {
            Message = SignInFlow.IsLatest(callback.Flow) && callback.Message != "" ? callback.Message
                : error.IsSamePhoneAccountChangeCase ? DeviceLinked
                : error.IsOtherDeviceCase ? "This Google account is linked to another device."
                : error.Code.SameAs("access_denied") ? Cancelled
                : "Google sign-in failed. Please try again.",
        };
    }
}
