/*
 * Sorts the parts of an older wallet into a fixed chrome at the top and a scrolling content below
 * it. EnsureWalletPanelHierarchy moves header, hero and tab row into the chrome and the sub-panels
 * into the content, destroys the old cards there, and then sets up stacking and scrolling. It also
 * adds the shop button, cloned from an existing one. A repeated call finds the earlier chrome and
 * button by name and makes no second ones.
 */
using static LudoMivel.Game.Legacy.WalletFrame;
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Puts the objects of an older wallet where its layout expects them, unless home is used as authored.
/// </summary>
public static class LudoMivelAAAWalletPanelHierarchyUtility
{
    const string ShopButton = "WalletMivelShopButton";

    /// <summary>
    /// The order here is the order in the chrome.
    /// </summary>
    static readonly string[] ChromeChildNames = [HeaderRow, Hero, TabRow];

    /// <summary>
    /// Destroyed when found directly in the content; deeper nodes with these names are not looked
    /// at.
    /// </summary>
    static readonly string[] LegacyContentNodeNames =
        ["WalletBalanceHero", "WalletPanelHead", "WalletHistoryCard", .. CardNames, .. FormCardNames];

    /// <summary>
    /// A label is rewritten only if it holds one of these, so figures and other texts on a cloned
    /// button stay.
    /// </summary>
    static readonly string[] CopyWords =
        ["gift", "airtime", "data", "mivelpay", "deposit", "withdraw", "mivel shop", "wyvorn"];

    static bool MayChange => !LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly;

    public static bool EnsureWalletPanelHierarchy(Node? walletRoot)
    {
        // The scroll view is taken as the content's grandparent, above the viewport. False means
        // that nothing has been changed.
        if (!MayChange || walletRoot?.Find("SheetCard/Inner") is not { } inner
            || inner.Find("Scroll/Viewport/Content") is not { Parent.Parent: { } scroll } content) return false;
        var chrome = inner.EnsureChild(Chrome).Box.HangFromTop().Node;
        RemoveConflictingLayout(chrome);
        Gather(ChromeChildNames, from: content, into: chrome);
        Gather(SubPanelNames, from: chrome, into: content);
        // The loop moves and destroys children, so it walks a copy.
        foreach (var child in content.Children.Reverse().ToArray())
        {
            if (ChromeChildNames.Contains(child.Name)) child.SetParent(chrome);
            else if (LegacyContentNodeNames.Contains(child.Name)) child.DestroyNow();
        }
        scroll.MoveFirst();
        // Moved after the scroll view, so that the background takes the first place, ahead of it.
        inner.MaybeChild("WalletCinematicBg")?.MoveFirst();
        WalletFooter.EnforceWalletInnerSiblingOrder(inner);
        EnsureScrollRectConfigured(scroll.Get<ScrollView>());
        content.Box.HangFromTop().Position = Vector2.Zero;
        content.GetOrAdd<ColumnGroup>().ChildAlignment = Alignment.Top;
        content.WalletStack<ColumnGroup>(ChromeSpacing);
        content.GetOrAdd<FitContent>().FitHeightOnly();
        foreach (var name in SubPanelNames) ResetTopStretchChild(content.MaybeChild(name)?.Box);
        EnsureWalletMivelShopButton(walletRoot);
        return true;

        void Gather(string[] names, Node from, Node into)
        {
            // The index is not raised for a missing name, since ?. skips the arguments too:
            // without the hero, the tab row gets 1 and leaves no gap.
            var index = 0;
            foreach (var name in names) (from.MaybeChild(name) ?? inner.MaybeBelow(name))?.PutUnder(into, index++);
        }
    }

    public static void EnsureWalletMivelShopButton(Node? walletRoot)
    {
        if (!MayChange || walletRoot == null || walletRoot.MaybeBelow(ShopButton) is not null) return;
        var model = walletRoot.FirstBelow("WalletMivelPayButton", "WalletGiftCardButton", "WalletDepositButton");
        if (model is null) return;
        // The clone takes the place right after its model and is made active, even if the model is
        // hidden.
        var button = model.Clone(model.Parent);
        (button.Name, button.Active, button.SiblingIndex) = (ShopButton, true, model.SiblingIndex + 1);
        ApplyWalletActionButtonCopy(button, "MivelShop", "Buy Wyvorn Coins");
    }

    public static void ApplyWalletActionButtonCopy(Node button, string title, string subtitle)
    {
        // Size 16 and above or bold type marks a title; any other matching label gets the
        // subtitle.
        foreach (var text in button.AllBelow<Label>(inactive: true).Where(text => text.Text.HoldsAny(CopyWords)))
            text.Text = text.Size >= 16 || text.FontStyle == FontStyle.Bold ? title : subtitle;
    }

    public static void RemoveConflictingLayout(Node node)
    {
        node.Get<ColumnGroup>()?.Enabled = false;
        node.Get<FitContent>()?.Enabled = false;
    }
}
