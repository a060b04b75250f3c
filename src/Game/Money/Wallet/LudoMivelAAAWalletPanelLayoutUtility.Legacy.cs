using LudoMivel.Game.Legacy;
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

// The layout of the wallet as a panel of home. The authored screen replaced it; shown in "Legacy.Wallet.Panel".
public static partial class LudoMivelAAAWalletPanelLayoutUtility
{
    static bool applying;

    public static void Join() => PanelHooks.Current.Layouts["WalletPanel"] = new(EnsureWalletLayoutVisible)
    {
        When = panel => HasFunctionalWalletLayout(panel) && !HasWalletV3Layout(panel),
    };

    public static void EnsureWalletLayoutVisible(Node? walletRoot, bool scrollToTop)
    {
        if (!PreserveAuthoredWalletV3Layout(walletRoot) && HasFunctionalWalletLayout(walletRoot))
            ApplyWalletLayout(walletRoot, scrollToTop);
    }

    /// <summary>Lays out an account sheet that has no native view.</summary>
    public static void EnsureWalletAccountSheetLayout(Node? walletRoot, string mode) =>
        WalletAccountSheetLayout.ConfigureWalletAccountSheet(walletRoot, mode);

    public static void ApplyWalletLayout(Node? walletRoot, bool scrollToTop)
    {
        if (walletRoot == null || applying || HasWalletV3Layout(walletRoot)) return;
        if (LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly && !HasFunctionalWalletLayout(walletRoot)) return;
        applying = true;
        try
        {
            RunPasses(walletRoot, scrollToTop);
        }
        finally
        {
            applying = false;
        }
    }

    /// <summary>For a panel that a scene has laid out.</summary>
    public static void RestOlderLayout(Node panel) =>
        panel.Get<LudoMivelAAAWalletPanelLayoutDriver>()?.ConfigureBakedWalletSceneMode(true);

    static void RunPasses(Node root, bool scrollToTop)
    {
        root.GetOrAdd<LudoMivelAAAWalletPanelLayoutDriver>();
        LudoMivelAAAWalletPanelHierarchyUtility.EnsureWalletPanelHierarchy(root);
        WalletFooter.Gather(root);
        WalletFooter.ShowForActiveTab(root);
        foreach (var frame in new[] { root, root.MaybeChild("SheetCard"), root.Find("SheetCard/Inner") })
            if (frame is not null) StretchFull(frame.Box);
        WalletFrame.PlaceChromeAndScroll(root);
        WalletFrame.UnifyScroll(root);
        WalletStacks.NormalizeFunctionalHierarchy(root);
        WalletFrame.PinStickyWalletChrome(root);
        WalletFrame.SizeContent(root, scrollToTop);
        LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(root);
        LudoMivelScrollRectEnsureUtility.EnsurePanelScrollsOnOpen(root);
        WalletFooter.Sync(root);
        LayoutFooterChromeAndInsetScroll(root, PadBottom, PadX, WalletFrame.ChromeScrollGap);
    }
}
