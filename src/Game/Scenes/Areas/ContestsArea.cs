namespace LudoMivel.Game;

/// <summary>Practice and solo runs.</summary>
static class ContestsArea
{
    public static readonly AreaTable Table = new()
    {
        Scenes =
        [
            MrMivelPracticeScene.Entry,
            PracticeScene.Entry,
            CupScenes.LocalCup,
            CupScenes.GlobalCombat,
        ],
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
