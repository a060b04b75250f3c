/*
 * Describes the pages that the connector can open. It asks Of for the page of a word and Below for
 * that page's nodes in the panel, and uses OpenInHome when there are none or when an order is to
 * be made.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A page of the connected wallet: how it is found, and what home does when the wallet has none.</summary>
sealed record WalletSubPage(
    string Word, string Title, string[] Hints, Action<LudoMivelAAAHomeController> OpenInHome, string[] Names)
{
    /// <summary>
    /// History has to stay last, because Of takes the names of the last entry for a word it does
    /// not know.
    /// </summary>
    public static readonly WalletSubPage[] All =
    [
        new("deposit", "Deposit", ["deposit"], home => home.OpenDeposit(), OlderMoneyWords.DepositFormNames),
        new("withdraw", "Withdraw", ["withdraw", "cashout"], home => home.OpenWithdraw(),
        [
            "WalletWithdrawPanel", "WalletWithdrawSubPanel", "WalletWithdrawContent", "WalletSubWithdraw",
            "WithdrawPanel", "WithdrawSubPanel", "WithdrawContent",
        ]),
        new("airtime", "Airtime/Data", ["airtime", "data"], home => home.OpenAirtimeData(),
        [
            "WalletAirtimeDataPanel", "WalletAirtimePanel", "WalletDataPanel", "WalletAirtimeContent",
            "WalletSubAirtime", "AirtimeDataPanel", "AirtimePanel", "DataPanel", "BuyAirtimeDataPanel",
        ]),
        new("giftcard", "Gift Card", ["gift", "reloadly"], home => home.OpenGiftCard(),
        [
            "WalletGiftCardPanel", "WalletGiftcardPanel", "WalletGiftCardContent", "WalletSubGiftCard", "GiftCardPanel",
            "GiftcardPanel", "ReloadlyGiftCardPanel", "BuyGiftCardPanel",
        ]),
        new("history", "Transaction History", ["history", "transaction"], home => home.OpenTransactionHistory(),
        [
            "WalletHistoryPanel", "WalletTransactionHistoryPanel", "WalletHistoryContent", "WalletSubHistory",
            "TransactionHistoryPanel", "HistoryPanel",
        ]),
    ];

    /// <summary>
    /// Gives a page for an unknown word as well: the word is its title, it is looked for under the
    /// history names, and its home action does nothing.
    /// </summary>
    public static WalletSubPage Of(string word) =>
        Array.Find(All, page => page.Word == word) ?? new(word, word, [], _ => { }, All[^1].Names);

    /// <summary>
    /// Exact names come before look-alikes, and Union drops a node that was found both ways.
    /// </summary>
    public List<Node> Below(Node? panel) =>
        panel is null ? [] : [.. panel.EachNamed(Names).Union(panel.SelfAndBelow().Where(LooksLikeIt))];

    /// <summary>
    /// Needs a word for a container as well as a hint: for deposits "WalletDepositScreen" passes
    /// and "DepositTitle" does not. A node that is itself a button is left out, whatever its name.
    /// </summary>
    bool LooksLikeIt(Node node) => node.Get<Button>() is null && OlderMoneyWords.Squeezed(node.Name) is var name
        && name.HoldsAny("panel", "content", "screen", "sub", "page") && name.HoldsAny(Hints);
}
