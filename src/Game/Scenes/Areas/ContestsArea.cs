namespace LudoMivel.Game;

/// <summary>Practice and solo runs.</summary>
static class ContestsArea
{
    public static readonly AreaTable Table = new()
    {
        Scenes =
        [
            MrMivelPracticeScene.Entry,
            CupScenes.LocalCup,
            CupScenes.GlobalCombat,
        ],
        Registration = [CupPanelLayout.Join],
        BeforeFirstScene = [MivelCupWinnerCard.Join],
        OnSceneLoaded =
        [
            (scene, _) => MivelCupReferenceView.ResultSceneLoaded(scene),
            (scene, _) => MivelCupWinnerNotificationSource.Loaded(scene),
            (scene, _) => MivelCupGameplayLabels.Loaded(scene),
        ],
    };
}
