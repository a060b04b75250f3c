namespace LudoMivel.Game;

/// <summary>
/// Finds the shop's panel: that of its own scene before one of home, and a shown one before a hidden.
/// </summary>
public static class LudoMivelAAAMivelShopPanelLocator
{
    public const string HighVisPanelName = "MivelShopHighVisPanel", LegacyPanelName = "MivelShopPanel";

    public static readonly string[] PanelNames = [HighVisPanelName, LegacyPanelName];

    public static Node? FindPanel() =>
        InOwnScene() ?? Loaded() ?? Authored(inactive: false) ?? Authored(inactive: true);

    public static LudoMivelAAAMivelShopPanelController? FindController() =>
        FindPanel()?.Get<LudoMivelAAAMivelShopPanelController>();

    public static string GetChromePrefix(Node? panel) =>
        panel?.Name == HighVisPanelName ? HighVisPanelName : LegacyPanelName;

    /// <summary>Offered: the name of a panel's back button.</summary>
    public static string GetBackButtonName(Node? panel) => GetChromePrefix(panel) + "BackButton";

    /// <summary>Offered: the name of a panel's menu button.</summary>
    public static string GetMenuButtonName(Node? panel) => GetChromePrefix(panel) + "MenuButton";

    /// <summary>Offered: the name of a panel's close button.</summary>
    public static string GetCloseButtonName(Node? panel) => GetChromePrefix(panel) + "ClosePanelButton";

    static Node? InOwnScene() =>
        Routes.MivelShop.UsesScene && App.Scenes.Find(SceneNames.MivelShop) is { IsLoaded: true } scene
        ? scene.Roots.Select(root => root.GetBelow<LudoMivelAAAMivelShopPanelController>(inactive: true)?.Node)
            .FirstOrDefault(panel => panel is not null)
        : null;

    static Node? Loaded() => LudoMivelAAAHomeSceneHierarchyMode.PrefersAuthoredHierarchyPanels ? null
        : PanelNames.Select(name => LudoMivelAAAPanelPrefabLoader.Instance?.GetLoadedPanel(name))
            .FirstOrDefault(panel => panel is { IsActive: true });

    static Node? Authored(bool inactive)
    {
        foreach (var name in PanelNames)
            foreach (var panel in Find.Named(name, inactive))
                if (!IsBackup(panel)) return panel;
        return null;
    }

    static bool IsBackup(Node? node) =>
        node is not null && (node.Name.EndsWith("_SceneBackup") || IsBackup(node.Parent));
}
