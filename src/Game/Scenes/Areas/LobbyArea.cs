using LudoMivel.Game.Legacy;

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
        Wiring = new()
        {
            [LudoMivelHomeSystem.BackendBridgeName] =
                [typeof(LudoMivelHomeSnapshotService), typeof(LudoMivelSceneFlowRouter)],
            [PanelWiring.OlderLobby] =
            [
                typeof(LudoMivelLiveHomeBackendBinder), typeof(LudoMivelHomeTopbarProfileBinder),
                typeof(LudoMivelHomeLiveStatsBinder),
            ],
            [LudoMivelHomeSystem.HomeRootName] =
            [
                typeof(LudoMivelAAAHomeLiveDataBackendBinder), typeof(LudoMivelAAAHomeController),
                typeof(LudoMivelAAAHomeLobbyInteractions),
            ],
            ["HomeDrawerMenu"] = [typeof(LudoMivelAAAHomeDrawerAnimator)],
            ["DuelPanel"] =
            [
                typeof(LudoMivelAAADuelPanelBackendBinder), typeof(LudoMivelAAADuelPanelInteractions),
                typeof(LudoMivelAAADuelPanelLayout), typeof(LudoMivelAAADuelPanelController),
            ],
            ["ArenaPanel"] =
            [
                typeof(LudoMivelAAAArenaPanelBackendBinder), typeof(LudoMivelAAAArenaPanelInteractions),
                typeof(LudoMivelAAAArenaPanelLayout), typeof(LudoMivelAAAArenaPanelController),
            ],
        },
        Registration =
        [
            LudoMivelAAAHomeThemeApplier.Join,
            HeadToHeadLayout.Join,
            LudoMivelAAAClassicPanelVisualUtility.Join,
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
