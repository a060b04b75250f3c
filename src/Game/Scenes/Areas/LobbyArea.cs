namespace LudoMivel.Game;

/// <summary>Home, and the ways from it into a paid match.</summary>
static class LobbyArea
{
    public static readonly AreaTable Table = new()
    {
        Scenes =
        [
            HomeScene.Entry,
            ClassicScene.Entry,
            EliteScene.Entry,
            MatchFlowScene.Entry,
        ],
        Registration =
        [
            LudoMivelAAAHomeThemeApplier.Join,
            HeadToHeadLayout.Join,
            LudoMivelAAAElitePanelVisualUtility.Join,
        ],
        AfterFirstScene =
        [
            LudoMivelPracticeHomeKillSwitch.Install,
            LudoMivelAAAMatchFlowFirstOpenSeatBootstrap.Install,
            LudoMivelAAAClassicSwitcherStateAndFlipFixV1Bootstrap.Install,
        ],
        OnSceneLoaded =
        [
            (scene, _) => LudoMivelAAAHomeSceneProductionSanitizer.TrySanitize(scene),
            (scene, _) => LudoMivelAAAHomeFinalPrototypeLayoutGuard.TryInstall(scene),
            LudoMivelAAAHomePerformanceUtility.OnSceneLoaded,
        ],
    };
}
