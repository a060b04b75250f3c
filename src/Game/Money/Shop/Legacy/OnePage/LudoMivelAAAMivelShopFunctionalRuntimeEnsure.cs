/*
 * Hides a panel's older chrome, builds the one-page content if it is missing, attaches the
 * components that serve it and lays it out, in a way that can be repeated on the same panel.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelShopPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Turns a tabbed shop panel into the one-page form; shown in "Legacy.Shop.OnePage".</summary>
public static class LudoMivelAAAMivelShopFunctionalRuntimeEnsure
{
    public static readonly string[] LegacyNodeNames =
    [
        "MivelShopHighVisPanelTopBar", "MivelShopPanelTopBar", "MivelShopHighVisPanelHead", "MivelShopPanelHead",
        "MivelShopHtmlMainCard", "MivelShopPacksPanel", "MivelShopOffersPanel", "MivelShopTabRow", "PanelTitle",
        "PanelSub",
    ];

    public static bool Ensure(Node? panel, string? panelName)
    {
        if (LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly || panel == null || panelName.IsBlank())
            return false;
        panel.Hide([.. LegacyNodeNames, panelName + "TopBar", panelName + "Head"]);
        // Build destroys what Content holds, so it must not run on a panel that already has the
        // layout.
        if (!HasFunctionalMivelShopLayout(panel)) LudoMivelAAAMivelShopFunctionalUiBuilder.Build(panel, panelName);
        panel.Get<LudoMivelAAAMivelShopPanelLayout>()?.DisableRuntimeApply();
        panel.GetOrAdd<LudoMivelAAAMivelShopFunctionalController>();
        // Enabled is set by hand because the driver switches itself off when it is enabled before
        // the layout exists.
        panel.GetOrAdd<LudoMivelAAAMivelShopPanelLayoutDriver>().Enabled = true;
        panel.GetOrAdd<LudoMivelAAAMivelShopPanelBackendBinder>();
        LudoMivelMivelShopRuntimeConnector.RemoveLegacyBinder(panel);
        LudoMivelAAATextEmojiSupport.ApplyAllInChildren(panel, cleanPrices: true);
        ApplyMivelShopLayout(panel, scrollToTop: true);
        return true;
    }
}
