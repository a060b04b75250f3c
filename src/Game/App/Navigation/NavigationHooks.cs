namespace LudoMivel.Game;

/// <summary>What navigation does by itself when the app starts.</summary>
public static class NavigationHooks
{
    public static readonly LoadMoments All = new(
        Registration: [LudoMivelUtilitySceneCache.Reset, NativeSupportRoute.Reset, SettingsQuickCache.Reset],
        BeforeFirstScene: [],
        AfterFirstScene: [LudoMivelHomeSceneAuthGuard.AfterSceneLoad, LudoMivelHomeSystem.EnsureOnHomeScene],
        OnSceneLoaded: []);
}
