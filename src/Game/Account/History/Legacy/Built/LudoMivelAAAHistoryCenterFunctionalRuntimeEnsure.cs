/*
 * Prepares a history panel in steps that can be repeated on the same node. Ensure hides the old
 * chrome, has the builder make the layout if it is missing, attaches the components and lays the
 * panel out. A panel that holds "FullHistoryV2Root" gets the components but is neither built nor
 * laid out here, and the result is then false.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAHistoryCenterPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Turns a bare shell into the history, where panels may be built in code. The timeline replaced it; shown in
/// "Legacy.History.Built".
/// </summary>
public static class LudoMivelAAAHistoryCenterFunctionalRuntimeEnsure
{
    static readonly string[] LegacyNodeNames =
    [
        "HistoryCenterPanelTopBar", "HistoryCenterPanelHead", "HistoryCenterTabsCard", "HistoryHtmlHero",
        "HistoryCenterTabRow", "PanelTitle", "PanelSub",
    ];

    /// <summary>True when the panel now has the form that is built in code.</summary>
    public static bool Ensure(Node? panelRoot, string? panelRootName)
    {
        // Returns before anything is touched, so in scene-only mode the panel gets no components
        // either.
        if (LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly || panelRoot == null || panelRootName.IsBlank())
            return false;
        if (panelRoot.MaybeBelow("FullHistoryV2Root") is null)
        {
            HideLegacyChrome(panelRoot, panelRootName!);
            // Building only when the layout is missing keeps a second call from adding it twice.
            if (!HasFunctionalHistoryLayout(panelRoot))
                LudoMivelAAAHistoryCenterFunctionalUiBuilder.Build(panelRoot, panelRootName);
        }
        EnsureComponents(panelRoot);
        // The tree is checked again, as the builder returns nothing used here; without a layout
        // there is nothing to arrange.
        if (panelRoot.MaybeBelow("FullHistoryV2Root") is not null || !HasFunctionalHistoryLayout(panelRoot))
            return false;
        LudoMivelAAATextEmojiSupport.ApplyAllInChildren(panelRoot, cleanPrices: true);
        // Comes last, so that it arranges texts already rewritten by the emoji step.
        ApplyHistoryLayout(panelRoot, scrollToTop: true);
        return true;
    }

    public static void EnsureComponents(Node panelRoot)
    {
        DisableLegacyLayout(panelRoot);
        panelRoot.GetOrAdd<LudoMivelAAAHistoryCenterPanelController>();
        panelRoot.GetOrAdd<LudoMivelAAAHistoryCenterPanelInteractions>();
        panelRoot.GetOrAdd<LudoMivelAAAHistoryCenterPanelBackendBinder>();
        // GetOrAdd may find a driver that was switched off earlier, so it is enabled explicitly.
        panelRoot.GetOrAdd<LudoMivelAAAHistoryCenterPanelLayoutDriver>().Enabled = true;
    }

    /// <summary>
    /// Two names follow the root's own: "HistoryPanel" adds "HistoryPanelTopBar" and
    /// "HistoryPanelHead" to the fixed list.
    /// </summary>
    public static void HideLegacyChrome(Node panelRoot, string panelRootName) =>
        panelRoot.Hide([.. LegacyNodeNames, panelRootName + "TopBar", panelRootName + "Head"]);
}
