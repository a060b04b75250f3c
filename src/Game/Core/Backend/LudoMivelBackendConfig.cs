namespace LudoMivel.Game;

/// <summary>Where the backend is and how the app introduces itself there.</summary>
public sealed class LudoMivelBackendConfig
{
    public const string ResourcePath = "LudoMivel/LudoMivelBackendConfig";

    /// <summary>
    /// The root address. Shipped empty: the deployment or the program names it before the first scene.
    /// </summary>
    public string baseUrl = "";

    /// <summary>For one attempt; less than 5 counts as 5.</summary>
    public int timeoutSeconds = 20;

    public string defaultCountryCode = "";
    public string appChannel = "android";
    public string appPackage = "ludomivel";
    public string appVersion = "1.0.0";

    /// <summary>What this build is registered as. The sign-in refuses to start with others than it expects.</summary>
    public string applicationId = "example.ludomivel.app", hostedAuthProject = "ludomivel";

    public Sites sites = new();

    /// <summary>The host of the root address; empty without one.</summary>
    public string ApiHost => WebAddress.Parse(baseUrl)?.Host ?? "";

    /// <summary>The settings shipped with the app, one record for everybody.</summary>
    public static LudoMivelBackendConfig Load()
    {
        if (App.Resources.Asset<LudoMivelBackendConfig>(ResourcePath) is { } known) return known;
        var shipped = Json.Read<LudoMivelBackendConfig>(App.Resources.Text(ResourcePath)) ?? new();
        App.Resources.Add(ResourcePath, () => shipped);
        return App.Resources.Asset<LudoMivelBackendConfig>(ResourcePath)!;
    }

    /// <summary>A path under the root address, with exactly one "/" between them.</summary>
    public string BuildUrl(string? path) => $"{OrEmpty(baseUrl).TrimEnd('/')}/{OrEmpty(path).TrimStart('/')}";

    /// <summary>
    /// Whether the player's session may be sent to this address: the backend itself, over a line nobody can listen to.
    /// </summary>
    public bool Trusts(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && Uri.TryCreate(baseUrl, UriKind.Absolute, out var home)
        && Uri.Compare(address, home, UriComponents.SchemeAndServer, UriFormat.SafeUnescaped,
            StringComparison.OrdinalIgnoreCase) == 0
        && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback);

    static string OrEmpty(string? text) => string.IsNullOrWhiteSpace(text) ? "" : text;
}
