/*
 * Switches a loaded scene's canvas off and on, mends its layout when it returns, and tells other
 * code whether a piece of UI is hidden in this way. ApplyFocusShow shows the canvas first and then
 * repairs the layout, at once or a frame later in fast navigation mode. The hidden checks look at
 * canvases and at faded root groups, since either can hide a page.
 */
namespace LudoMivel.Game;

/// <summary>How every feature scene hides and comes back: only its canvas is switched, its objects run on.</summary>
public static class LudoMivelAdditiveSceneCacheVisibility
{
    const float Invisible = 0.001f;

    /// <summary>
    /// The group is left as it is unless dimRootGroup is set; the disabled canvas is enough to hide
    /// the page.
    /// </summary>
    public static void ApplyCachedHide(Canvas? canvas, FadeGroup? rootGroup, bool dimRootGroup = false)
    {
        if (dimRootGroup) rootGroup.OrNull()?.SetShown(false);
        canvas.OrNull()?.Enabled = false;
    }

    public static void ApplyFocusShow(Canvas? canvas, FadeGroup? rootGroup, Node? layoutRoot = null)
    {
        canvas.OrNull()?.Enabled = true;
        rootGroup.OrNull()?.SetShown(true);
        // Without a layout root the canvas's own node is repaired, and without either there is
        // nothing to repair.
        if ((layoutRoot.OrNull() ?? canvas.OrNull()?.Node) is not { } root) return;
        RaiseFixedHeadersAboveScrolls(root);
        if (FastNavigationMode.IsOn) LudoMivelDeferredUiMaintenance.Schedule(root);
        else Repair(root);
    }

    /// <summary>A header with a button must not lie under the list that scrolls past it.</summary>
    public static void RaiseFixedHeadersAboveScrolls(Node? root)
    {
        if (root == null) return;
        // A header at index 0 beside a scroll at 2 is moved to 2. The headers are copied to an
        // array first, because moving one changes the list of children being walked.
        foreach (var scroll in root.AllBelow<ScrollView>(inactive: true))
            foreach (var header in scroll.Node.Parent?.Children.Where(IsFixedHeader).ToArray() ?? [])
                if (header.SiblingIndex < scroll.Node.SiblingIndex) header.SiblingIndex = scroll.Node.SiblingIndex;
    }

    public static void ForceRebuildLayout(Node? root)
    {
        // Inner parts are rebuilt before the root, whose size may depend on theirs.
        if (root == null) return;
        Layout.Settle();
        RebuildInnermostFirst<LayoutGroup>(root);
        RebuildInnermostFirst<FitContent>(root);
        Layout.Rebuild(root.Box);
    }

    /// <summary>
    /// A root with no canvas below it is not hidden on that account; only a hidden group can then
    /// make it so.
    /// </summary>
    public static bool IsUiCachedHidden(Node? root) => root == null
        || (root.AllBelow<Canvas>(inactive: true) is { Count: > 0 } all && !all.Exists(canvas => canvas.Enabled))
        || root.AllBelow<FadeGroup>().Exists(group => group.Enabled && IsHiddenGroup(group));

    public static bool IsButtonUnderCachedHiddenUi(Node? button)
    {
        if (button == null || button.GetAbove<Canvas>(inactive: true) is { Enabled: false }) return true;
        for (Node? node = button; node is not null; node = node.Parent)
            if (node.Get<FadeGroup>() is { } group && IsHiddenGroup(group)) return true;
        return false;
    }

    public static bool IsLikelySceneRootGroup(string? name) => name is not null
        && (name.Contains("Root", StringComparison.OrdinalIgnoreCase)
            || name.Contains("Canvas", StringComparison.OrdinalIgnoreCase));

    internal static void Repair(Node root)
    {
        ForceRebuildLayout(root);
        LudoMivelScrollRectEnsureUtility.EnsureInteractiveScrollsUnder(root, expandContent: true);
    }

    static bool IsFixedHeader(Node node) =>
        node.Name.EndsWith("Header", StringComparison.Ordinal) && node.GetBelow<Button>(inactive: true) is not null;

    /// <summary>
    /// The name is tested too, so that a faded group inside a page, say a "Tooltip", does not make
    /// the whole page count as hidden.
    /// </summary>
    static bool IsHiddenGroup(FadeGroup group) =>
        group is { TakesHits: false, Interactable: false, Alpha: <= Invisible }
        && IsLikelySceneRootGroup(group.Node.Name);

    static void RebuildInnermostFirst<T>(Node root) where T : Component
    {
        var parts = root.AllBelow<T>();
        for (var i = parts.Count - 1; i >= 0; i--)
            if (parts[i].Enabled) Layout.Rebuild(parts[i].Box);
    }
}
