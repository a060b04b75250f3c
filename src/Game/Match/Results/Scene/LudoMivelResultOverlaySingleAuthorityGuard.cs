/*
 * Walks the nodes of a freshly loaded scene from its roots down, if the scene's name contains
 * "GameplayClean", and destroys those whose names IsForbidden accepts. A destroyed node takes
 * everything below it along and counts as one. An authoritative name ends the walk on its branch,
 * so nothing beneath it is examined.
 */
namespace LudoMivel.Game;

/// <summary>
/// Keeps one result panel in the app: any other that a match's scene brings along is taken out of it.
/// </summary>
public static class LudoMivelResultOverlaySingleAuthorityGuard
{
    static readonly string[] Forbidden =
    [
        .. LudoMivelAAAGameplayCleanResultPanelHierarchyMode.LegacyNames, "ResultPopupRoot", "LudoMivelAAAResultCanvas",
    ];

    public static void HandleSceneLoaded(Scene scene, SceneMode mode)
    {
        if (LudoMivelAAAGameplayCleanResultPanelHierarchyMode.IsGameplayCleanScene(scene.Name)) Sweep(scene);
    }

    /// <summary>Answers how many overlays are gone.</summary>
    public static int Sweep(Scene scene)
    {
        // Copied first, because Remove changes the collection being walked.
        var removed = scene.Roots.ToArray().Sum(Remove);
        if (removed > 0) Log.Info($"[ResultSingleAuthority] Result overlays removed from {scene.Name}: {removed}");
        return removed;
    }

    public static bool IsForbidden(string name)
    {
        if (Forbidden.Contains(name, StringComparer.OrdinalIgnoreCase)) return true;
        // "RuntimeResultPanel" and "LegacyResult" match; a plain "ResultPanel" does not.
        return Has("result") && (Has("legacy") || Has("runtime") && (Has("panel") || Has("popup") || Has("canvas")));

        bool Has(string word) => name.Contains(word, StringComparison.OrdinalIgnoreCase);
    }

    static int Remove(Node node)
    {
        if (LudoMivelAAAGameplayCleanResultPanelHierarchyMode.AuthoritativeNames.Contains(node.Name)) return 0;
        if (!IsForbidden(node.Name)) return node.Children.ToArray().Sum(Remove);
        // Switched off first, so it is out of sight whenever the destruction takes effect.
        node.Active = false;
        node.Destroy();
        return 1;
    }
}
