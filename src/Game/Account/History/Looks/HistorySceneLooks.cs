namespace LudoMivel.Game;

/// <summary>Gives the objects of the history scene the components that their names call for.</summary>
public static partial class HistorySceneLooks
{
    public static void OnSceneLoaded(Scene scene, SceneMode mode)
    {
        if (scene.Name != SceneNames.History) return;
        foreach (var root in scene.Roots) Install(root);
    }

    public static void Install(Node root)
    {
        foreach (var node in root.SelfAndBelow())
        {
            if (node.Get<HistoryReferenceTheme>() is not null) node.GetOrAdd<HistoryComfortLayout>();
            _ = node.Name switch
            {
                "HistorySearchInput" => node.GetOrAdd<HistorySearchBackgroundFix>(),
                "HistoryFilterBackdrop" => node.GetOrAdd<HistoryFilterDropUp>(),
                "HistoryDetailBackdrop" => node.GetOrAdd<HistoryReceiptDropUp>(),
                _ => (Component?)null,
            };
            if (!ActivityPrototypeLayout.Owns(node)) InstallOlderLook(node);
        }
    }
}
