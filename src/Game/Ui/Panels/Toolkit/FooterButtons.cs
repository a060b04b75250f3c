/*
 * Decides which button a panel's footer should hold. The panel's kind, resolved once at
 * construction, picks the rule: Choose returns the wanted button, or null for none.
 * RestoreUnwanted deals with the rest: wallet buttons stay docked and are switched on or off, the
 * play free footer is hidden, and on other panels unwanted buttons go back to the page.
 * FooterButtonHome tells where a docked button came from, both for going back and for comparing
 * places.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

/// <summary>Which of a panel's buttons belongs in its footer now, and where the others go back to.</summary>
sealed class FooterButtons(Node panel, Node inner, Node? content)
{
    const string PayKind = "MivelPayPanel", WalletKind = "WalletPanel", PlayFreeKind = "PlayFreePanel";
    const string DepositTab = "WalletDepositSubPanel", WithdrawTab = "WalletWithdrawSubPanel";
    const string Deposit = "WalletDepositContinueButton";
    const string Withdraw = "WalletWithdrawRequestButton", OlderWithdraw = "WithdrawSubmitButton";

    static readonly string[] WalletTabs = ["WalletOverviewSubPanel", DepositTab, WithdrawTab, "WalletAccountsSubPanel"];

    readonly string kind = ResolvePanelKindName(panel);

    Node? Footer => inner.MaybeChild(PanelFooterName);

    Node? WalletTab => WalletTabs.Select(panel.MaybeBelow).FirstOrDefault(tab => tab is { IsActive: true });

    /// <summary>
    /// Exact names come before endings: "WalletDepositButton" is refused although it ends in
    /// "DepositButton", while "WalletDepositContinueButton" passes by its ending.
    /// </summary>
    public static bool IsFixedPanelFooterButton(string name) => name switch
    {
        "WalletDepositButton" or "WalletListDepositButton" or "ContinueButton" or "EditProfileSaveButton" => false,
        Withdraw or "CupPlayButton" or "CupMainButton" or "CombatPlayButton" or "CombatMainButton" => true,
        _ => name.EndsInAny(
            "SubmitButton", "ContinueButton", "FindMatchButton", "StartButton", "SaveButton", "DepositButton",
            "DeleteAccountButton"),
    };

    public static Node? EditProfileCard(Node panel) =>
        panel.MaybeBelow("EditProfileDetailsCard") is { } card ? card.MaybeChild("Inner") ?? card : null;

    public Node? Choose() => kind switch
    {
        PayKind => ChooseForPay(),
        WalletKind => ChooseForWallet(),
        PlayFreeKind => null,
        _ => ChooseForMode() ?? ChooseLast(),
    };

    public void RestoreUnwanted()
    {
        if (Footer is not { } footer) return;
        // ToList copies, because SendBack changes the footer's children. The order is reversed so
        // that the last to arrive leaves first: if A left index 3 and then B left index 3, putting
        // back B and then A restores A before B.
        var docked = footer.Children.Where(IsButton).Reverse().ToList();
        if (kind == WalletKind)
        {
            var wanted = ChooseByWalletTab();
            // The wanted button depends on the tab, so a change of tab only flips switches and
            // moves no button.
            footer.Active = WalletTab?.Name is DepositTab or WithdrawTab;
            foreach (var button in docked) button.Active = button == wanted;
        }
        else if (kind == PlayFreeKind)
        {
            footer.Active = false;
            Named("PlayFreeStartButton")?.Active = true;
        }
        else
        {
            var wanted = Choose();
            foreach (var button in docked)
                if (button != wanted) SendBack(button, footer);
        }
    }

    /// <summary>
    /// A known name on the panel or above it decides first, and only then what lies below it. Other
    /// panels keep their own name and fall under the default rules.
    /// </summary>
    static string ResolvePanelKindName(Node panel)
    {
        foreach (var above in panel.SelfAndAbove())
            if (above.Name is PayKind or WalletKind or PlayFreeKind) return above.Name;
        if (panel.FirstBelow("MivelPayChooseServiceCard", "MivelPayDashboardRoot", "MivelPayFunctionalRoot") != null)
            return PayKind;
        if (panel.MaybeBelow("WalletTabRow") is not null) return WalletKind;
        return panel.MaybeBelow("PlayFreeFunctionalRoot") is null ? panel.Name : PlayFreeKind;
    }

    Node? ChooseForPay()
    {
        if (PanelHooks.Current.PayPageDocksNothing(panel)) return null;
        var giftCards = panel.MaybeBelow("giftCardService") is { IsActive: true };
        return Named(giftCards ? "GiftCardSubmitButton" : "AirtimeSubmitButton") is { IsActive: true } submit
            ? submit
            : null;
    }

    Node? ChooseForWallet() => ChooseByWalletTab()
        ?? WalletTab?.SelfAndBelow().LastOrDefault(node => node.IsActive && IsCandidate(node));

    Node? ChooseByWalletTab() => WalletTab?.Name switch
    {
        DepositTab => DockedOrNamed(Deposit),
        WithdrawTab => DockedOrNamed(Withdraw) ?? DockedOrNamed(OlderWithdraw),
        _ => null,
    };

    /// <summary>
    /// A find match or main button wins; otherwise the last one found, in the order of the name
    /// list.
    /// </summary>
    Node? ChooseForMode()
    {
        var found = ModePanelFooterButtonNames.Select(Named).OfType<Node>().ToList();
        return found.Find(button => button.Name.EndsInAny("FindMatchButton", "MainButton")) ?? found.LastOrDefault();
    }

    Node? ChooseLast()
    {
        // The footer's own switch says nothing about its button.
        IEnumerable<Node> docked = inner.IsActive && Footer is { } footer ? footer.Children.SelectMany(Candidates) : [];
        // Takes the candidate that comes last on the page, by comparing the index paths from
        // PlaceOnPage; without candidates the result is null.
        return docked.Concat(content is { IsActive: true } ? Candidates(content) : [])
            .MaxBy(PlaceOnPage, Comparer<int[]>.Create((a, b) => a.AsSpan().SequenceCompareTo(b)));
    }

    static IEnumerable<Node> Candidates(Node node)
    {
        if (!node.Active || node.Name.EndsInAny("PanelChrome", "PanelHeader")) return [];
        var below = node.Children.SelectMany(Candidates);
        return IsCandidate(node) ? below.Prepend(node) : below;
    }

    /// <summary>A docked button counts where it came from, or two buttons would take turns with every pass.</summary>
    int[] PlaceOnPage(Node node)
    {
        // The path holds one number per level below content. A node at index 3 gives 7, and a
        // docked button that left index 3 gives 6, just before the node that moved up into its
        // place. A path that never meets content starts with int.MaxValue and so outranks those
        // that do.
        if (node == content) return [];
        if (node.Parent is null || node == Footer) return [int.MaxValue];
        return node.Parent == Footer && node.Get<FooterButtonHome>() is { Parent: { } parent } home
            ? [.. PlaceOnPage(parent), 2 * home.Index]
            : [.. PlaceOnPage(node.Parent), 2 * node.SiblingIndex + 1];
    }

    void SendBack(Node button, Node footer)
    {
        var home = button.Get<FooterButtonHome>();
        var named = NamedOrigin(button.Name, footer);
        // A fixed origin comes before the recorded parent, and content is the last resort. With
        // none of them the button stays docked.
        if ((named ?? home?.Parent ?? content) is not { } origin) return;
        button.SetParent(origin);
        // The recorded index only means something under the recorded parent, so it is not used for
        // a named origin or for content.
        if (named is null && home?.Parent is not null) button.SiblingIndex = home.Index;
        home?.ReopenWhatItEmptied();
        ResetTopStretchChild(button.Box, DefaultFooterButtonHeight);
    }

    Node? NamedOrigin(string button, Node footer) => button switch
    {
        Withdraw or OlderWithdraw => panel.FirstBelow("WalletWithdrawCard", WithdrawTab),
        Deposit => panel.FirstBelow("WalletDepositCard", DepositTab),
        "PlayFreeStartButton" => footer,
        "EditProfileSaveButton" or "EditProfileCancelButton" => EditProfileCard(panel),
        "AirtimeSubmitButton" => panel.MaybeBelow("AirtimeFormCard"),
        "GiftCardSubmitButton" => panel.MaybeBelow("GiftCardFormCard"),
        _ => null,
    };

    /// <summary>
    /// A button already in the footer is preferred to one of the same name elsewhere in the panel.
    /// </summary>
    Node? DockedOrNamed(string name) => Footer?.MaybeChild(name) is { } node && IsButton(node) ? node : Named(name);

    Node? Named(string name) => panel.MaybeBelow(name) is { } node && IsButton(node) ? node : null;

    static bool IsCandidate(Node node) => IsButton(node) && IsFixedPanelFooterButton(node.Name);

    static bool IsButton(Node node) => node.Get<Button>() is not null;
}
