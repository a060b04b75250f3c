namespace LudoMivel.Game;

/// <summary>
/// What the log tells of a sign-in that comes back. Support searches for these words, so they stay as they are. The
/// token is never among them.
/// </summary>
static class SignInLog
{
    const string Flow = "[GoogleAuthFlow]", Callback = "[GoogleAuthCallback]";

    public static void Note(string line) => Log.Info($"{Flow} {line}");

    public static void Warn(string line) => Log.Warning($"{Flow} {line}");

    public static void Parsed(SignInCallback callback, string source)
    {
        Log.Info($"{Callback} countryAuthority market={Quoted(callback.Market)} real={Quoted(callback.RealCountry)}");
        Note($"tokenPresent={callback.Token != ""}");
        Note($"callbackParsed source={source} status={Quoted(callback.Status)} errorCode={Quoted(callback.ErrorCode)} "
            + $"userIdPresent={callback.UserId != ""}");
    }

    public static void Mismatch(SignInCallback callback) =>
        Log.Error($"{Callback} country_market_mismatch real={Quoted(callback.RealCountry)} "
            + $"callbackMarket={Quoted(callback.Market)} "
            + $"derivedMarket={LudoMivelRealCountryPrefs.MarketFromRealCountry(callback.RealCountry)}");

    public static void Validated(ProfileValidationResult result, int status) =>
        Note($"profileValidationResult={result}" + status switch
        {
            401 => " http=401 reason=auth_rejected",
            403 => " http=403 reason=auth_or_policy_rejected",
            _ => "",
        });

    public static void ReadBack() =>
        Log.Info($"{Callback} onboardingReadback savedCountry={LudoMivelOnboardingPrefs.GetCountryCode()} "
            + $"realCountry={LudoMivelRealCountryPrefs.GetRealCountryCode()} "
            + $"savedLanguage={LudoMivelOnboardingPrefs.GetLanguageCode()} "
            + $"hasCountry={LudoMivelOnboardingPrefs.HasValidCountry} "
            + $"hasLanguage={LudoMivelOnboardingPrefs.HasValidLanguage}");

    /// <summary>Any program may send a link; what it says stays within its line.</summary>
    public static string Quoted(string said)
    {
        var line = string.Concat(said.Where(letter => !char.IsControl(letter)).Take(80));
        return line == "" ? "(empty)" : line;
    }
}
