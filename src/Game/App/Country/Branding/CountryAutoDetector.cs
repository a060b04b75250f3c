namespace LudoMivel.Game;

/// <summary>Guesses the player's country, among those that have an edition.</summary>
public static class CountryAutoDetector
{
    const float Patience = 8;

    static readonly Dictionary<string, string> IsoToCountryName = new()
    {
        ["GM"] = "Gambia",
        ["NG"] = "Nigeria",
        ["GH"] = "Ghana",
        ["SN"] = "Senegal",
        ["LR"] = "Liberia",
        ["KE"] = "Kenya",
        ["SL"] = "Sierra Leone",
    };

    public static string? GetCountryName(string? isoCode) =>
        IsoToCountryName.GetValueOrDefault(isoCode.Or("").ToUpperInvariant());

    public static string? DetectByLocale() => Match("Locale", App.Device.Regions.Current);

    /// <summary>Asks an outside service, which hears nothing about the player.</summary>
    public static IEnumerator DetectByIp(Action<string>? onSuccess, Action? onFailed)
    {
        var call = App.Http.Send(HttpRequest.Get($"https://{Sites.Current.geolocation}/json/", Patience));
        try
        {
            yield return call;
        }
        finally
        {
            if (!call.Done) call.Abort();
        }
        if (!call.Success) Log.Warning($"[CountryAutoDetector] IP detection failed: {call.Error}");
        if (call.Success && Match("IP", Json.Read<IpApiResponse>(call.Text)?.country_code) is { } name)
            onSuccess?.Invoke(name);
        else onFailed?.Invoke();
    }

    static string? Match(string source, string? code)
    {
        var name = GetCountryName(code);
        if (code.IsBlank()) Log.Warning($"[CountryAutoDetector] {source} detection gave no country code.");
        else if (name is null)
            Log.Info($"[CountryAutoDetector] {source} code '{code}' is not in our supported country list.");
        else Log.Info($"[CountryAutoDetector] {source} matched country: {name}");
        return name;
    }

    public sealed class IpApiResponse
    {
        public string? country_code;
    }
}
