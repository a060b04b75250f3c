/*
 * Lays out an opened panel by its name. RefreshOnOpen first notes the panel in PanelRefit, which
 * calls it again after the screen size changes. An authored notification centre then only
 * refreshes itself and its detail scroll; other panels get their layout, header buttons, scrolls
 * and effects, in that order. RefreshAllUnderPanelLayer does this for a layer's direct children
 * without asking for a scroll to the top.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

/// <summary>Lays a panel out anew whenever it is shown: by its own layout, then with what every panel gets.</summary>
public static class LudoMivelAAAHomePanelLayoutRuntime
{
    const string MatchFlowPanel = "MatchFlowPanel", NotificationsPanel = "NotificationsPanel";

    public static void RefreshOnOpen(Node? panelRoot, string? panelName, bool scrollToTop = true)
    {
        if (panelRoot == null || string.IsNullOrWhiteSpace(panelName)) return;
        // Returns before PanelRefit is added, so a resize does not lay this panel out here either.
        if (panelName == MatchFlowPanel && panelRoot.Scene?.Name == SceneNames.MatchFlow) return;
        panelRoot.GetOrAdd<PanelRefit>().Remember(panelName);
        if (panelName == NotificationsPanel && IsAuthoredCentre(panelRoot))
        {
            RefreshCentre(panelRoot, scrollToTop);
            return;
        }

        if (panelName is not (MatchFlowPanel or EditProfilePanel))
            LudoMivelAAAHomeFixedChromeUtility.ApplyPanelSheetInsets(panelRoot);
        ApplyLayout(panelRoot, panelName, scrollToTop);
        if (panelName == NotificationsPanel)
            LudoMivelScrollViewportRaycastUtility
                .EnsureNamedScrollDragReceivers(panelRoot, ["NotificationsListScroll"]);

        EnsurePanelHeaderButtons(panelRoot, panelName);
        LudoMivelScrollRectEnsureUtility.EnsurePanelScrollsOnOpen(panelRoot);
        panelRoot.GetOrAdd<LudoMivelAAAPanelPrototypeFxHost>();
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(panelRoot);
    }

    public static void RefreshAllUnderPanelLayer(Node? panelLayer)
    {
        if (panelLayer == null) return;
        // Loops over a copy, so a layout that changes the layer's children cannot disturb it.
        foreach (var panel in panelLayer.Children.ToArray()) RefreshOnOpen(panel, panel.Name, scrollToTop: false);
    }

    /// <summary>
    /// The panel's own layout runs if its When accepts the panel, else its Otherwise. With neither,
    /// the generic repair steps in, except for MatchFlowPanel. Afterwards runs in each of these
    /// cases.
    /// </summary>
    static void ApplyLayout(Node panel, string name, bool scrollToTop)
    {
        var own = PanelHooks.Current.Layouts.GetValueOrDefault(name);
        if (own is not null && own.When(panel)) own.Apply(panel, scrollToTop);
        else if (own?.Otherwise is { } otherwise) otherwise(panel);
        else if (name != MatchFlowPanel) ApplyGenericPanelScrollRepair(panel, name, scrollToTop);
        own?.Afterwards?.Invoke(panel);
    }

    static bool IsAuthoredCentre(Node panel) => panel.MaybeBelow("NotificationCenterV3Root") != null
        || (panel.MaybeBelow("NotificationsPager") != null && panel.MaybeBelow("NotificationCenterHero") != null);

    static void RefreshCentre(Node panel, bool scrollToTop)
    {
        panel.Get<IAuthoredCentre>()?.RefreshLayout(scrollToTop);
        string[] detail = ["NotificationsDetailOverlayScroll"];
        LudoMivelScrollViewportRaycastUtility.EnsureNamedScrollDragReceivers(panel, detail);
        LudoMivelScrollRectEnsureUtility.EnsureNamedVerticalScrolls(panel, detail);
    }
}
