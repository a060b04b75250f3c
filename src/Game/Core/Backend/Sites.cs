namespace LudoMivel.Game;

/// <summary>
/// The hosts of the operator's web sites. A deployment names its own under "sites" in the backend settings; these lie
/// under a domain that is reserved for examples, and lead to the local operator.
/// </summary>
public sealed class Sites
{
    /// <summary>The backend's host where the local operator is the backend.</summary>
    public const string LocalApi = "api.ludomivel.example";

    /// <summary>The product's main domain.</summary>
    public string web = "ludomivel.example";

    public string signIn = "auth.ludomivel.example";
    public string support = "support.ludomivel.example";
    public string responsiblePlay = "responsible.ludomivel.example";
    public string mivelPay = "mivelpay.ludomivel.example";
    public string mivelShop = "mivelshop.ludomivel.example";
    public string legal = "legal.ludomivel.example";
    public string profile = "profile.ludomivel.example";
    public string payment = "pay.ludomivel.example";

    /// <summary>The hosts on which a link to one of the communities must lie.</summary>
    public string telegram = "telegram.example", whatsApp = "chat.whatsapp.example";

    /// <summary>The addresses of the communities themselves. About leaves out one that has none.</summary>
    public string telegramCommunity = "", whatsAppCommunity = "";

    /// <summary>The outside site that offers the app for download, and our pages there.</summary>
    public string appStore = "apps.example";

    public string[] appStorePaths =
        ["/ludomivel/com.ludomivel.app", "/ludomivel/com.ludomivel.app/download", "/p/com.ludomivel.app"];

    /// <summary>An outside service that tells the country of whoever asks.</summary>
    public string geolocation = "geolocation.example";

    /// <summary>The checkout pages of the payment providers.</summary>
    public string[] checkouts =
    [
        "checkout.paystack.example", "checkout.modempay.example", "test.checkout.modempay.example", "pay.wave.example",
    ];

    /// <summary>What the local operator answers for.</summary>
    public static Sites Local { get; } = new();

    public static IReadOnlyList<string> LocalHosts { get; } =
        [LocalApi, Local.signIn, Local.geolocation, .. Local.Own(), .. Local.checkouts];

    public static Sites Current => LudoMivelBackendConfig.Load().sites;

    /// <summary>The sites that a screen of the app may open.</summary>
    public string[] Own() =>
        [support, responsiblePlay, mivelPay, mivelShop, legal, profile, payment, web, "www." + web];

    /// <summary>The address of a legal or rules page, such as "terms".</summary>
    public string LegalPage(string key) => $"https://{legal}/app-legal/?page={key}";
}
