namespace LudoMivel.Game;

/// <summary>Offered to whoever copies a panel together: decoration that came twice would move twice.</summary>
public static class LudoMivelAAAPanelPrefabSanitizer
{
    /// <summary>Answers how many it has removed, here and below.</summary>
    public static int SanitizePanelHierarchy(Node? root) =>
        root.OrNull()?.SelfAndBelow().Sum(SanitizeSceneObject) ?? 0;

    public static int SanitizeSceneObject(Node? node) =>
        node == null ? 0 : Dedupe<LudoMivelAAAHomeBrandPulse>(node) + Dedupe<LudoMivelAAAHomeFloatRotate>(node);

    /// <summary>A scene that is built in code has no scripts to miss.</summary>
    public static int RemoveMissingScripts(Node? root) => 0;

    static int Dedupe<T>(Node node) where T : Component
    {
        T[] spare = [.. node.All<T>().Skip(1)];
        foreach (var copy in spare) copy.DestroyNow();
        return spare.Length;
    }
}
