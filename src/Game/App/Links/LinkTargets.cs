namespace LudoMivel.Game;

/// <summary>Where each host of the app's links leads.</summary>
static class LinkTargets
{
    public static readonly Dictionary<string, LinkTarget> ByHost = new()
    {
        ["home"] = new(_ => ThroughLobby.Show()),
        ["classic"] = Route(Routes.Classic),
        ["elite"] = Route(Routes.Elite),
        ["local-cup"] = Route(Routes.LocalCup),
        ["global-combat"] = Route(Routes.GlobalCombat),
        ["wallet"] = Route(Routes.Wallet),
        ["profile"] = new(_ => LudoMivelUtilitySceneCache.Open(SceneNames.Profile, nested: true), SceneNames.Profile),
        ["deposit"] = new(OpenDeposit),
        ["mivelpay"] = new(_ => LudoMivelWebMivelPayLauncher.Open()),
        ["support"] = new(_ => LudoMivelWebSupportCenterLauncher.OpenHome()),
        ["responsible-play"] = new(_ => LudoMivelWebResponsiblePlayLauncher.Open()),
        ["legal"] = new(_ => LudoMivelInAppWebView.Open(Sites.Current.LegalPage("home")), NeedsHome: false),
    };

    static LinkTarget Route(RouteTraits route) => new(_ => ThroughLobby.Open(route.Id), route.SceneName);

    static void OpenDeposit(Uri link)
    {
        var (offerId, minDeposit, currencyCode) = DepositLink.Read(link);
        ThroughLobby.Run(lobby => lobby.OpenDepositForOffer(offerId, minDeposit, currencyCode));
    }
}
