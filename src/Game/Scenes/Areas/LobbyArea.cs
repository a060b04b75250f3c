namespace LudoMivel.Game;

/// <summary>Home, and the ways from it into a paid match.</summary>
static class LobbyArea
{
    public static readonly AreaTable Table = new()
    {
        Scenes =
        [
            HomeScene.Entry,
            EliteScene.Entry,
            QuickMatchScene.Entry,
        ],
        Registration = [LudoMivelAAAHomeThemeApplier.Join],
        OnSceneLoaded = [(scene, _) => LudoMivelAAAHomeSceneProductionSanitizer.TrySanitize(scene)],
    };
}
