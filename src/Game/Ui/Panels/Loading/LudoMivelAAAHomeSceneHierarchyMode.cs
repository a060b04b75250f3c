namespace LudoMivel.Game;

/// <summary>Says that home's panels are objects of its scene, not copies of templates.</summary>
public static class LudoMivelAAAHomeSceneHierarchyMode
{
    static readonly PerRun<bool> Run = new(() => true);

    public static bool UseSceneHierarchyOnly { get => Run.Value; set => Run.Value = value; }

    public static bool PrefersAuthoredHierarchyPanels => UseSceneHierarchyOnly;
}
