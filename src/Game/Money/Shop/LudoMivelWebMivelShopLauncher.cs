namespace LudoMivel.Game;

/// <summary>Opens a page of the shop's site, which the app answers with its own screen.</summary>
public static class LudoMivelWebMivelShopLauncher
{
    public const string Centre = "/mivelshop-center/";

    static readonly HandOff Site = new("MivelShop", "mivelshop/create-web-handoff.php",
        address => address.IsOn(Sites.Current.mivelShop, Sites.Current.mivelPay) && address.IsBelow(Centre),
        "MivelShop link was not valid. Please try again.", HomeLobby.Tell);

    static readonly PerRun<bool> enabled = new(() => true);

    // The site's address names a page, and no pack or offer on it. Another link to the same page wishes for none.
    static readonly PerRun<(int CoinPack, int Offer)> wished = new(() => default);

    /// <summary>Only the gallery switches it off, to show the older ways into the shop.</summary>
    public static bool Enabled { get => enabled.Value; internal set => enabled.Value = value; }

    public static string NormalizePage(string? page) =>
        page.Word().Replace('_', '-') is ("coin-packs" or "offers" or "orders") and var known ? known : "dashboard";

    public static void Open(string? page = null, int coinPackId = 0, int offerId = 0)
    {
        wished.Value = (coinPackId, offerId);
        if (!LudoMivelSession.EnsureAuthReady()) HomeLobby.Tell("Sign in to use MivelShop.");
        else Site.Open("MivelShop", "Opening MivelShop...", FlatJson.Write([new("page", NormalizePage(page))]));
    }

    /// <summary>Shows the screen on the tab that an address of the site names.</summary>
    public static bool OpenTwin(Uri address)
    {
        if (LudoMivelAAAHomeController.Instance is not { } home || !App.Scenes.CanLoad(SceneNames.MivelShop))
            return false;
        home.HideToastInstant();
        var (navigator, page) = (LudoMivelSceneNavigator.Ensure(home),
            NormalizePage(System.Web.HttpUtility.ParseQueryString(address.Query)["page"]));
        if (page == "orders")
        {
            home.OpenTransactionHistory();
            return true;
        }
        navigator.GoOnTo(Routes.MivelShop);
        var (coinPack, offer) = Site.IsLeading ? wished.Value : default;
        navigator.OpenMivelShop((float)App.Clock.RealTime, ShopTab.Of(page), coinPack, offer,
            parentRoute: navigator.Wallet.OwnsBack
                ? LudoMivelMivelShopParentRoute.Wallet
                : LudoMivelMivelShopParentRoute.Home);
        return true;
    }
}
