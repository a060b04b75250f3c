namespace LudoMivel.Game;

/// <summary>Says that home's panels are objects of its scene, not copies of templates.</summary>
public static class LudoMivelAAAHomeSceneHierarchyMode
{
    public static bool UseSceneHierarchyOnly { get; set; } = true;

    public static bool PrefersAuthoredHierarchyPanels => UseSceneHierarchyOnly;
}
