/*
 * Declares the practice and cup scenes, the components for the two cup panels on home, and the
 * hooks for practice and cup results. AreaTable.All puts it seventh, after MatchArea, so its hooks
 * run after those of the match area.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

/// <summary>Practice and solo runs.</summary>
static class ContestsArea
{
    /// <summary>
    /// CupScenes supplies two entries, one for each cup. The scene-load hooks are wrapped in
    /// lambdas because their methods take only the scene, while the list passes the load mode as
    /// well; the lambdas drop it.
    /// </summary>
    public static readonly AreaTable Table = new()
    {
        Scenes =
        [
            MrMivelPracticeScene.Entry,
            PracticeScene.Entry,
            CupScenes.LocalCup,
            CupScenes.GlobalCombat,
        ],
        Wiring = new()
        {
            ["RideroVarPanel"] =
            [
                typeof(LudoMivelAAARideroVarPanelBackendBinder), typeof(LudoMivelAAARideroVarPanelInteractions),
                typeof(LudoMivelAAARideroVarPanelLayout), typeof(LudoMivelAAARideroVarPanelController),
            ],
            ["GlobalCombatPanel"] =
            [
                typeof(LudoMivelAAAGlobalCombatPanelBackendBinder), typeof(LudoMivelAAAGlobalCombatPanelInteractions),
                typeof(LudoMivelAAAGlobalCombatPanelLayout), typeof(LudoMivelAAAGlobalCombatPanelController),
            ],
        },
        Registration =
        [
            CupPanelLayout.Join,
            LudoMivelAAAPlayFreePanelLayoutUtility.Join,
            LudoMivelAAAPracticeGraduationPanelLayoutUtility.Join,
        ],
        BeforeFirstScene = [MivelCupWinnerCard.Join],
        AfterFirstScene = [LudoMivelPracticePostMatchRefresh.RegisterSceneHook],
        OnSceneLoaded =
        [
            (scene, _) => MivelCupReferenceView.ResultSceneLoaded(scene),
            (scene, _) => MivelCupWinnerNotificationSource.Loaded(scene),
            (scene, _) => MivelCupGameplayLabels.Loaded(scene),
        ],
    };
}
