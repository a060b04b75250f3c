namespace LudoMivel.Game;

/// <summary>The names by which the result panel, and what must not stand in its way, are known.</summary>
public static class LudoMivelAAAGameplayCleanResultPanelHierarchyMode
{
    public const string ResultSceneName = SceneNames.Result;
    public const string ResultSectionName = "05_ResultPanel_AAA";
    public const string FunctionalRootName = "LudoMivelAAAResultPanelRoot";
    public const string PanelObjectName = "LudoMivelAAAResultPanel";

    /// <summary>Nobody builds a result panel of their own.</summary>
    public const bool UseSceneHierarchyOnly = true;

    /// <summary>The only objects that a result may be shown on, from the outermost in.</summary>
    public static readonly IReadOnlyList<string> AuthoritativeNames =
        [ResultSectionName, FunctionalRootName, PanelObjectName];

    /// <summary>A result section and its popup from before there was one panel for all results.</summary>
    public static readonly IReadOnlyList<string> LegacyNames = ["04_ResultPopup_AAA", "AAA_ResultPopup"];

    public static bool IsResultScene(string? sceneName) =>
        ResultSceneName.Equals(sceneName, StringComparison.OrdinalIgnoreCase);

    public static bool IsGameplayCleanScene(string? sceneName) =>
        sceneName?.Contains("GameplayClean", StringComparison.OrdinalIgnoreCase) is true;
}
