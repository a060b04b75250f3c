namespace LudoMivel.Game;

/// <summary>Opens a page of MivelPay's site, which the app answers with its own screen.</summary>
public static class LudoMivelWebMivelPayLauncher
{
    public const string Centre = "/mivelpay-center/";

    /// <summary>In the order of the screen's tabs.</summary>
    static readonly string[] Pages = ["dashboard", "airtime", "data", "gift-card", "orders"];

    static readonly HandOff Site = new("MivelPay", "mivelpay/create-web-handoff.php", IsAllowedUrl,
        "MivelPay link was not valid. Please try again.", HomeLobby.Tell);

    public static string NormalizePage(string? page) => Pages[TabOf(page)];

    public static void Open(int tab) => Open(Pages.ElementAtOrDefault(tab));

    public static void Open(string? page = null)
    {
        if (!LudoMivelSession.EnsureAuthReady()) HomeLobby.Tell("Sign in to use MivelPay.");
        else Site.Open("MivelPay", "Opening MivelPay...", FlatJson.Write([new("page", NormalizePage(page))]));
    }

    /// <summary>Shows the screen on the tab that an address of the site names.</summary>
    public static bool OpenTwin(Uri address)
    {
        if (LudoMivelAAAHomeController.Instance is not { } home || !App.Scenes.CanLoad(SceneNames.MivelPay))
            return false;
        home.HideToastInstant();
        var (navigator, page) = (LudoMivelSceneNavigator.Ensure(home),
            System.Web.HttpUtility.ParseQueryString(address.Query)["page"]);
        navigator.GoOnTo(Routes.MivelPay);
        navigator.OpenMivelPay((float)App.Clock.RealTime, TabOf(page));
        return true;
    }

    static bool IsAllowedUrl(Uri address) =>
        address.IsOn(Sites.Current.mivelPay, LudoMivelBackendConfig.Load().ApiHost) && address.IsBelow(Centre);

    static int TabOf(string? page) => Math.Max(0, Array.IndexOf(Pages, page.Word().Replace('_', '-')));
}
