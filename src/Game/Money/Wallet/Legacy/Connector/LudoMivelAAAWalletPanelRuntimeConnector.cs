/*
 * Finds an older wallet panel in the active scene and gives the buttons in and around it their
 * actions, judged by words in their keys. OnStart keeps Repair running unless the component stands
 * down, so panels and buttons that appear later are wired too. Buttons that open a page go to
 * OpenWalletSub, which shows the panel's own page or else turns to home; the submit buttons only
 * open the matching page in home. RefreshWalletData copies stored balances into the labels, after
 * these actions and now and then from Repair.
 */
using static LudoMivel.Game.Legacy.OlderMoneyWords;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Wires a wallet panel by the words on its buttons. The home system replaced it; shown in "Legacy.Wallet.Connector".
/// </summary>
public sealed class LudoMivelAAAWalletPanelRuntimeConnector : Component
{
    public const string ServiceName = "LudoMivel_WalletPanelRuntimeConnector_Service";

    const string Tag = "WalletRuntime";

    static readonly string[] AirtimeButtons =
        ["WalletAirtimeDataButton", "AirtimeDataButton", "BuyAirtimeDataButton", "WalletBuyAirtimeDataButton"];

    /// <summary>
    /// Each row holds the settings key, the words looked for in a label's name, and the signs that
    /// mark its text as a figure. The first matching row wins, so a name with both "walletcash" and
    /// "coin" takes the play balance.
    /// </summary>
    static readonly (string Key, string[] Names, string[] Signs)[] StoredLabels =
    [
        ("play_balance_label", ["cashbalance", "playbalance", "walletcash", "totalcash"], ["D", "₦", "₵", "$"]),
        ("withdrawable_balance_label", ["withdrawable"], ["D", "₦", "₵", "$"]),
        ("wyvorn_coins_label", ["coin", "wyvorn"], ["WC", "Coins", "coins"]),
    ];

    double nextRefreshTime;

    public sealed class WalletRuntimeMarker : WalletBindingMarker;

    /// <summary>
    /// Read through OrNull, so a panel destroyed since the last Repair counts as missing and is
    /// looked for again.
    /// </summary>
    Node? WalletPanel { get => field.OrNull(); set; }

    public void Repair()
    {
        WalletPanel =
            InActiveScene("WalletPanel", "WalletHighVisPanel", "WalletFullPanel", "WalletPage", "CashWalletPanel");
        if (WalletPanel is not { } panel)
        {
            Log.Warning($"[{Tag}] WalletPanel not found.");
            return;
        }
        panel.GetOrAdd<FadeGroup>();
        // Takes hidden buttons too, but only those in the panel's own scene. Buttons below the
        // panel are judged by Inside and the others by Outside, and null from either leaves the
        // button alone. Since this loop runs again and again, BindOnce and its marker stand in for
        // a plain listener, which would pile up.
        foreach (var button in Find.All<Button>(inactive: true).Where(button => button.Node.Scene == panel.Scene))
            if ((button.Node.IsBelow(panel) ? Inside(button) : Outside(button.MatchKey())) is var (key, action))
                button.BindOnce<WalletRuntimeMarker>(key, action, Tag);
        // Binding is done by now, even for a hidden panel; only the refresh waits. After a refresh
        // at second 12, passes before second 17 stop here.
        if (!panel.IsActive || App.Clock.UnscaledTime < nextRefreshTime) return;
        nextRefreshTime = App.Clock.UnscaledTime + 5;
        RefreshWalletData();
    }

    public void OpenWallet()
    {
        // Searches only when no panel is known; if there is still none afterwards, the scene has
        // none to open.
        if (WalletPanel is null) Repair();
        if (WalletPanel is null)
        {
            ShowToast("Wallet panel missing.");
            return;
        }
        WalletPanel.BringForward();
        Home?.OpenWallet();
        RefreshWalletData();
    }

    public void CloseWallet()
    {
        // Home handles the way back itself; the panel is hidden directly only where there is no
        // home.
        if (Home is { } home) home.HandlePanelBack();
        else WalletPanel?.Hidden().Get<FadeGroup>()?.SetShown(false);
    }

    public void OpenWalletSub(string word)
    {
        OpenWallet();
        var page = WalletSubPage.Of(word);
        // Below lists exact names before look-alikes, so the first node is the best match.
        var shown = page.Below(WalletPanel).FirstOrDefault();
        // Gathered for all pages, the wanted one included, before anything is hidden. If
        // "WalletHistoryPanel" holds "WalletHistoryContent", only the panel is switched off, and
        // its content is still there when BringForward is called on it.
        Node[] pages = [.. WalletSubPage.All.SelectMany(each => each.Below(WalletPanel))];
        // A part of a page only hides with it, or the page would come back empty.
        foreach (var other in pages)
            if (!pages.Any(outer => outer != other && other.IsBelow(outer))) other.Active = false;
        if (shown is not null)
        {
            shown.BringForward();
            return;
        }
        OpenInHome(page);
        ShowToast($"Opening {page.Title}.");
        Log.Warning($"[{Tag}] No local subpanel found for {word}. Used HomeController fallback.");
    }

    public void SubmitDeposit() => Submit("deposit", "Deposit backend not connected yet.");

    public void SubmitWithdraw() => Submit("withdraw", "Withdrawal backend not connected yet.");

    public void SubmitAirtimeData() => Submit("airtime", "Airtime/Data backend not connected yet.");

    public void SubmitGiftCard() => Submit("giftcard", "Gift card backend not connected yet.");

    public void OpenMivelShopPacks()
    {
        Home?.OpenMivelShop();
        Find.First<LudoMivelAAAMivelShopHighVisRuntimeFix>(inactive: true)?.ShowShopTab(ShopTab.Packs);
        ShowToast("Opening Mivel Shop.");
    }

    /// <summary>A label that nobody stored must not overwrite a real balance.</summary>
    public void RefreshWalletData()
    {
        foreach (var text in WalletPanel?.AllBelow<Label>(inactive: true) ?? [])
        {
            var name = Squeezed(text.Node.Name);
            // Find gives a default tuple when no row matches; its key is null, so the pattern
            // fails and the label is skipped.
            if (Array.Find(StoredLabels, row => name.HoldsAny(row.Names)) is not ({ } key, _, var signs)) continue;
            // Tells a figure from a caption: "D 250" or a blank text may be replaced, while
            // "Withdrawable" has neither digit nor sign and stays.
            var isFigure = text.Text.IsBlank() || text.Text.Any(char.IsDigit) || signs.Any(text.Text.Contains);
            if (isFigure && App.Settings.GetText(key, "") is { Length: > 0 } stored) text.Text = stored;
        }
    }

    public void ShowToast(string message) => HomeLobby.Tell(message);

    protected override void OnStart()
    {
        if (!this.StandsDown()) Run(KeepRepairing(Repair, 0.5f));
    }

    /// <summary>
    /// False only when there is no home, which lets Submit choose between its two messages.
    /// </summary>
    static bool OpenInHome(WalletSubPage page)
    {
        if (Home is not { } home) return false;
        page.OpenInHome(home);
        return true;
    }

    /// <summary>Home only opens the page on which the order is made, so nothing is said to be sent.</summary>
    void Submit(string word, string notConnected)
    {
        var page = WalletSubPage.Of(word);
        ShowToast(OpenInHome(page) ? $"Opening {page.Title}." : notConnected);
        RefreshWalletData();
    }

    (string, Action)? Outside(string key) =>
        key == "wallet" || key.HoldsAny("navwallet", "cashwallet", "walletcard", "openwallet")
            ? ("open-wallet", OpenWallet)
            : null;

    (string, Action)? Inside(Button button)
    {
        var key = button.MatchKey();
        // The first match wins, so the tests go from narrow to wide: a deposit button with
        // "continue" submits, and one without it gets as far as the test that opens the page.
        // Moving a wide test up would swallow the submit buttons.
        var (isDeposit, isGift) = (Has("deposit"), Has("gift"));
        var (isWithdraw, isAirtime) = (Has("withdraw", "cashout"), Has("airtime", "data"));
        if (Has("close", "back")) return ("wallet-close", CloseWallet);
        if (Has("menu")) return ("wallet-menu", () => Home?.ToggleHomeMenu());
        if (isDeposit && Has("continue", "submit", "start")) return ("wallet-submit-deposit", SubmitDeposit);
        if (isWithdraw && Has("submit", "request")) return ("wallet-submit-withdraw", SubmitWithdraw);
        if (isAirtime && Has("buy", "submit", "now")) return ("wallet-submit-airtime", SubmitAirtimeData);
        if (isGift && Has("buy", "submit")) return ("wallet-submit-giftcard", SubmitGiftCard);
        // A deposit button with "request" is passed on to the later tests.
        if (isDeposit && !Has("request")) return Opening("deposit");
        // Goes by the object's exact name instead of the key, for buttons that no test above has
        // taken.
        if (AirtimeButtons.Any(name => name.SameAs(button.Node.Name))) return Opening("airtime", "-exact");
        // Here and in the next two tests, "started" keeps a button from opening a page by its
        // topic; it can still match a later test.
        if (isWithdraw && !Has("started")) return Opening("withdraw");
        if (isAirtime && !Has("started")) return Opening("airtime");
        if (isGift && !Has("started")) return Opening("giftcard");
        if (Has("history", "transaction", "viewall", "latest")) return Opening("history");
        if (Has("mivelshop", "coins")) return ("wallet-open-coins", OpenMivelShopPacks);
        // Null leaves the button unbound.
        return Has("refresh") ? ("wallet-refresh", RefreshWalletData) : null;

        bool Has(params ReadOnlySpan<string> words) => key.HoldsAny(words);

        (string, Action) Opening(string word, string kind = "") =>
            ($"wallet-open-{word}{kind}", () => OpenWalletSub(word));
    }
}
