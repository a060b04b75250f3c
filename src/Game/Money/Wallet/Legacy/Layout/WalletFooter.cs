/*
 * Moves the deposit and withdraw buttons from the scrolling forms into the panel footer and shows
 * the one that suits the open tab. Gather finds or makes the footer and fills it; ShowForActiveTab
 * and Sync set what is visible, both through Switch, which is handed the setter to use. State
 * lives only in the node tree, so buttons are looked up by name on each call.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Keeps the open tab's main button, and only one copy of it, in the older wallet's footer.</summary>
public static class WalletFooter
{
    const string Deposit = "WalletDepositContinueButton";
    const string Request = "WalletWithdrawRequestButton", Submit = "WithdrawSubmitButton";
    const string DepositTab = "WalletDepositSubPanel", WithdrawTab = "WalletWithdrawSubPanel";

    public static string ResolveActiveWalletSubPanel(Node walletRoot) =>
        walletRoot.EachNamed(SubPanelNames).FirstOrDefault(page => page.IsActive)?.Name ?? "";

    public static bool IsUnderPanelFooter(Node node) => node.SelfAndAbove().Any(it => it.Name == PanelFooterName);

    /// <summary>
    /// With show false there is no survivor, so each copy goes inactive and the result is false.
    /// With show true, a copy in the footer wins over an earlier one in a form.
    /// </summary>
    public static bool SyncNamedFooterButton(Node walletRoot, string name, bool show)
    {
        var copies = Copies(walletRoot, name);
        var survivor = show ? copies.Find(IsUnderPanelFooter) ?? copies.FirstOrDefault() : null;
        foreach (var copy in copies) copy.Active = copy == survivor;
        return survivor is not null;
    }

    public static void MigrateWalletFooterButton(Node walletRoot, Node footer, string name)
    {
        var copies = Copies(walletRoot, name).ToLookup(copy => copy == footer || copy.IsBelow(footer));
        if (copies[false].LastOrDefault() is not { } outside) return;
        // If the footer already holds a copy, the outside one is switched off and stays where it
        // is; otherwise it moves to the footer's end.
        outside.Active = !copies[true].Any();
        if (!outside.Active) return;
        outside.PutUnder(footer, footer.ChildCount);
        ResetTopStretchChild(outside.Box, FormButtonHeight);
    }

    public static void EnforceWalletInnerSiblingOrder(Node inner)
    {
        // The footer moves after the chrome, so it ends up last, with the chrome just before it.
        inner.MaybeChild(WalletFrame.Chrome)?.MoveLast();
        inner.MaybeChild(PanelFooterName)?.MoveLast();
    }

    public static void HideScrollFooterDuplicate(Node copy) => copy.Loose().FixedHeight(0).Hidden();

    internal static void Gather(Node root)
    {
        if (GetOrCreatePanelFooter(FindPanelInner(root)) is not { } footer) return;
        foreach (var name in (string[])[Deposit, Request, Submit]) MigrateWalletFooterButton(root, footer, name);
        EnforceWalletInnerSiblingOrder(footer.Parent!);
    }

    internal static void ShowForActiveTab(Node root)
    {
        if (FindPanelInner(root)?.MaybeChild(PanelFooterName) is not { } footer) return;
        footer.Active = ResolveActiveWalletSubPanel(root) is DepositTab or WithdrawTab;
        Switch(root, (name, show) => SetWalletFooterButtonActive(root, footer, name, show));
    }

    internal static void Sync(Node root)
    {
        var showsOne = Switch(root, (name, show) => SyncNamedFooterButton(root, name, show));
        FindPanelInner(root)?.MaybeChild(PanelFooterName)?.Active = showsOne;
    }

    /// <summary>
    /// The assignment yields show, so the result is false for a missing button as well as for a
    /// hidden one.
    /// </summary>
    static bool SetWalletFooterButtonActive(Node root, Node footer, string name, bool show) =>
        (footer.MaybeChild(name) ?? root.MaybeBelow(name)) is { } button && (button.Active = show);

    /// <summary>The submit button only stands in for a missing request button.</summary>
    static bool Switch(Node root, Func<string, bool, bool> set)
    {
        var tab = ResolveActiveWalletSubPanel(root);
        var (deposit, request) = (set(Deposit, tab == DepositTab), set(Request, tab == WithdrawTab));
        // Submit is set first in this expression, so the || can't skip it and leave its old state.
        // On the withdraw tab without a request button, request is false and the submit button
        // shows.
        return set(Submit, tab == WithdrawTab && !request) || deposit || request;
    }

    static List<Node> Copies(Node root, string name) =>
        [.. root.AllBelow<Button>(inactive: true).Select(button => button.Node).Where(node => node.Name == name)];
}
