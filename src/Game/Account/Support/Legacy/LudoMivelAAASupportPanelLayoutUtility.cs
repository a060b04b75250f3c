namespace LudoMivel.Game.Legacy;

/// <summary>Lays out the support panel of three plain pages; shown in "Legacy.Support.Pages".</summary>
public static class LudoMivelAAASupportPanelLayoutUtility
{
    static readonly string[] Marks = ["SupportFunctionalRoot", SupportPages.Overview, "SupportPanelChrome"];

    static bool applying;

    /// <summary>Joins the panel kit, for a support panel that opens in home.</summary>
    public static void Join() => PanelHooks.Current.Layouts["SupportPanel"] = new(ApplySupportLayout)
    {
        When = HasFunctionalSupportLayout,
        Afterwards = LudoMivelAAASupportPanelUiFactory.PolishSupportRuntimeUi,
    };

    public static bool HasFunctionalSupportLayout(Node? panel) =>
        panel != null && Marks.All(name => panel.MaybeBelow(name) is not null);

    public static void ApplySupportLayout(Node? panel, bool scrollToTop)
    {
        if (panel == null || applying || !HasFunctionalSupportLayout(panel)) return;
        applying = true;
        try
        {
            Rebuild(panel, scrollToTop);
        }
        finally
        {
            applying = false;
        }
    }

    static void Rebuild(Node panel, bool scrollToTop)
    {
        panel.Get<LudoMivelAAASupportPanelLayout>()?.applyOnEnable = false;
        LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(panel);
        LudoMivelAAASupportPanelUiFactory.PolishSupportRuntimeUi(panel);
        Layout.Settle();
        // The chat stays at its newest message.
        if (scrollToTop && panel.GetBelow<ScrollView>() is { Vertical: true } scroll
            && scroll.Node.Name != "SupportChatMessagesScroll") scroll.ToTop();
    }
}
