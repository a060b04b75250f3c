namespace LudoMivel.Game.Legacy;

/// <summary>Knows the shop panel that is one scrolling page.</summary>
public static class LudoMivelAAAMivelShopPanelLayoutUtility
{
    public static bool HasFunctionalMivelShopLayout(Node? panel) =>
        panel?.MaybeBelow("MivelShopFunctionalRoot") is not null && panel.MaybeBelow("MivelShopShopGrid") is not null;

    public static ScrollView? FindOuterScroll(Node? panel) => panel?.GetBelow<ScrollView>(inactive: true);

    /// <summary>Not built yet.</summary>
    public static void EnsureMivelShopLayoutVisible(Node panel, bool scrollToTop) { }

    /// <summary>Not built yet.</summary>
    public static void EnsureUnifiedFunctionalScroll(Node panel) { }

    /// <summary>Not built yet.</summary>
    public static void RebuildAfterContentBind(Node panel) { }
}
