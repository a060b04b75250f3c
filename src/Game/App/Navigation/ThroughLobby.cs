namespace LudoMivel.Game;

/// <summary>The way from anywhere to what needs home beneath it; alone, a feature scene has no way back.</summary>
public static class ThroughLobby
{
    /// <summary>Acts on the lobby, at once or when home has been loaded.</summary>
    public static void Run(Action<HomeLobby> act)
    {
        if (HomeLobby.Current is { } lobby) act(lobby);
        else LudoMivelHomeSceneAsyncLoader.Load(null, SceneNames.Home, onComplete: _ =>
        {
            if (HomeLobby.Current is { } loaded) act(loaded);
        });
    }

    /// <summary>Shows the lobby itself, whatever lies over it.</summary>
    public static void Show() => Run(lobby =>
    {
        LudoMivelSceneNavigator.Ensure(lobby).CloseAllBut(null);
        LudoMivelUtilitySceneCache.CloseAll();
        SettingsQuickCache.Dismiss();
        lobby.ShowFront();
    });

    /// <summary>Opens a route, from which Back leads here again; without its scene, as home's panel.</summary>
    public static void Open(LudoMivelSceneNavigator.PendingInteractiveRoute route) => Run(lobby =>
    {
        var traits = Routes.Of(route);
        LudoMivelSceneNavigator.Ensure(lobby).GoOnTo(traits);
        if (!LudoMivelAdditiveRouteOwnership.TryOpenAdditiveRoute(traits.Panel, tapTime: 0))
            lobby.OpenPanelFromRouter(traits.PanelName);
    });
}
