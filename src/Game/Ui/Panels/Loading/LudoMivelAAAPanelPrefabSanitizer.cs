namespace LudoMivel.Game;

/// <summary>Takes doubled motions off a panel's objects, which would move twice as far.</summary>
public static class LudoMivelAAAPanelPrefabSanitizer
{
    /// <summary>Tells how many were removed.</summary>
    public static int SanitizePanelHierarchy(Node? root) => root == null ? 0 : root.SelfAndBelow().Sum(node =>
        DedupeComponent(node, "LudoMivelAAAHomeBrandPulse") + DedupeComponent(node, "LudoMivelAAAHomeFloatRotate"));

    static int DedupeComponent(Node node, string className)
    {
        var doubles = node.Components.Where(component => component.GetType().Name == className).Skip(1).ToList();
        doubles.ForEach(component => component.Destroy());
        return doubles.Count;
    }
}
