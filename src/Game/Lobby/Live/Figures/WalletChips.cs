/*
 * Writes the cash, coin and online texts into labels found by name below a root, and keeps what it
 * found so that later writes need no search. Forget drops those finds, and the next Show or
 * ShowOnline looks again. ShowRow stands apart: it is static, works without the kept labels and
 * only makes the row and its chips visible.
 */
namespace LudoMivel.Game;

/// <summary>The card lobby's cash chip, coin chip and "online now" lines.</summary>
sealed class WalletChips(Node root)
{
    const string Cash = "CashWalletButton", Coins = "CoinWalletButton";

    static readonly Color CashInk = Color.Hex("#FFF8EA"), CoinInk = Color.Hex("#08E7C9");

    Label? cash, coins;
    List<Node>? online;

    public static void ShowRow(Node root)
    {
        if (root.MaybeBelow("WalletRow") is not { } row) return;
        (row.Active, row.Box.Scale) = (true, Vector2.One);
        row.Get<FadeGroup>()?.SetShown(true);
        row.MaybeBelow(Cash)?.Active = true;
        row.MaybeBelow(Coins)?.Active = true;
        ValueOf(row, Cash)?.Color = CashInk;
        ValueOf(row, Coins)?.Color = CoinInk;
    }

    public void Show(string cashText, string coinText)
    {
        if ((cash = cash.OrNull() ?? ValueOf(root, Cash)) is not null) (cash.Text, cash.Color) = (cashText, CashInk);
        if ((coins = coins.OrNull() ?? ValueOf(root, Coins)) is not null)
            (coins.Text, coins.Color) = (coinText, CoinInk);
    }

    public void ShowOnline(string text)
    {
        // The list is kept even if it came back empty, while a missing chip is looked for at each
        // Show.
        foreach (var line in online ??= root.AllNamed("OnlineNowText")) line.OrNull()?.Get<Label>()?.Text = text;
    }

    /// <summary>The objects are looked for again.</summary>
    public void Forget() => (cash, coins, online) = (null, null, null);

    static Label? ValueOf(Node root, string name) => root.MaybeBelow(name) is { } chip
        ? (chip.MaybeChild("Inner")?.MaybeChild("Value") ?? chip.Nearest("Value"))?.Get<Label>()
        : null;
}
