/*
 * Clears sample content from a home scene. TrySanitize lets through only a loaded home that hasn't
 * had its pass, and SanitizeScene walks each root and logs the total. For every root, sample texts
 * are replaced first, and then matching nodes are hidden or destroyed by name. The lists come from
 * LudoMivelAAAHomeSceneDemoRegistry.
 */
using static LudoMivel.Game.LudoMivelAAAHomeSceneDemoRegistry;

namespace LudoMivel.Game;

/// <summary>Takes the samples out of each loaded home, once, so that a player sees only what is live.</summary>
public static class LudoMivelAAAHomeSceneProductionSanitizer
{
    /// <summary>
    /// Counts the ancestors checked, starting with the parent, so a seat list more than eight
    /// levels up is not found.
    /// </summary>
    const int SeatListReach = 8;

    public static void TrySanitize(Scene? scene)
    {
        // The duplicate check comes last, so it is asked only about a loaded home with the system
        // installed.
        if (!LudoMivelHomeSystemGate.IsInstalled || scene is not { Name: SceneNames.Home, IsLoaded: true }
            || LudoMivelAAAHomePerformanceUtility.ShouldSkipDuplicateScenePass(scene)) return;
        SanitizeScene(scene, editorMode: false);
    }

    /// <returns>How many objects were removed or hidden.</returns>
    public static int SanitizeScene(Scene scene, bool editorMode)
    {
        var count = scene.Roots.ToArray().Sum(root => SanitizeTransform(root, editorMode));
        if (count > 0) Log.Info($"[HomeSceneProductionSanitizer] Removed or hid {count} demo object(s).");
        return count;
    }

    public static int SanitizeTransform(Node? root, bool editorMode)
    {
        if (root == null) return 0;
        // Replaced texts are not part of the returned count.
        foreach (var text in root.EachBelow<TextGraphic>(inactive: true)) SanitizeDemoText(text);
        var count = 0;
        // The array is a snapshot, because destroying nodes changes the tree being walked.
        // Children of a destroyed node are still in it, hence the IsDestroyed check.
        foreach (var node in root.SelfAndBelow().ToArray())
        {
            if (node.IsDestroyed) continue;
            // A listed root that is already inactive is neither hidden again nor counted, unless
            // its name also marks it for destruction.
            if (node.Active && HidePanelRoots.Contains(node.Name)) node.Active = false;
            else if (!ShouldDestroy(node.Name)) continue;
            else if (editorMode) node.DestroyNow();
            else node.Destroy();
            count++;
        }
        return count;
    }

    /// <summary>
    /// "DuelEntry_1" matches a prefix and goes, while "DuelEntry_Template" stays.
    /// </summary>
    static bool ShouldDestroy(string name) => !name.EndsWith("Template", StringComparison.Ordinal)
        && (DestroyExactNames.Contains(name)
            || Array.Exists(DestroyByPrefix, prefix => name.StartsWith(prefix, StringComparison.Ordinal)));

    static void SanitizeDemoText(TextGraphic text)
    {
        // " 12,400 " matches after trimming; a null text matches nothing.
        bool IsAmong(string[] samples) => samples.Contains(text.Text?.Trim(), StringComparer.OrdinalIgnoreCase);
        if (IsAmong(DemoWalletChipValues)) text.Text = "...";
        else if (IsAmong(DemoOnlineTexts) || (IsAmong(DemoPlayerNames) && IsMatchFlowSeatName(text.Node)))
            text.Text = "—";
    }

    static bool IsMatchFlowSeatName(Node node)
    {
        var above = node.Name == "SeatNameText" ? node.Parent : null;
        for (var level = 0; level < SeatListReach && above is not null; level++, above = above.Parent)
            if (above.Name == "MatchFlowSeatList") return true;
        return false;
    }
}
