namespace LudoMivel.Game;

/// <summary>The texts that show a wallet's balances, in any of its three generations of hero card.</summary>
sealed class BalanceTexts
{
    const string Wide = "WalletWideBalanceCard", SignIn = "Sign in";

    readonly Node panel;
    readonly Hero hero;
    readonly Label? cash, cashSub, quickValue, quickSub, status, homeCash, homeCoins;
    readonly (Label Label, string Text)[] headings;
    readonly string quiet;
    Label? total, play, withdrawable, coins;

    public BalanceTexts(Node panel)
    {
        this.panel = panel;
        total = cash = Card(Wide, "BalanceValue") ?? Card("WalletBalanceHero", "BalanceValue")
            ?? Card("CashBalanceCard", "Amount") ?? Card("CashWalletSummary", "Value");
        play = WideOrDeep("WalletPlayBalanceValue");
        withdrawable = WideOrDeep("WalletWithdrawableBalanceValue");
        cashSub = WideOrDeep("WalletBalanceNote") ?? Card("WalletBalanceHero", "BalanceSub")
            ?? Card("CashBalanceCard", "Sub") ?? Card("CashWalletSummary", "Sub");
        quickValue = Card("WalletQuickWithdrawable", "Value") ?? Card("WithdrawableCard", "Amount")
            ?? Card("CoinWalletSummary", "Value");
        quickSub = Card("WithdrawableCard", "Sub") ?? Card("CoinWalletSummary", "Sub");
        coins = WideOrDeep("WalletMivelCoinBalanceValue") ?? Card("WalletQuickCoins", "Value")
            ?? Card("WalletHeroCoinsMini", "WalletMivelCoinBalanceValue");
        headings =
        [
            .. new[] { Wide, "WalletDepositHero", "WalletWithdrawHero" }.Select(card => Card(card, "Eyebrow"))
                .OfType<Label>().Select(label => (label, label.Text)),
        ];
        status = panel.Maybe<Label>("WalletStatusText");
        quiet = status?.Text ?? "";
        (homeCash, homeCoins) = (Chip("CashWalletButton"), Chip("CoinWalletButton"));
        hero = Has("WalletV3Root") && Has("WalletPlayBalanceValue") && Has("WalletWithdrawableBalanceValue") ? Hero.V3
            : Has("WalletHeroMiniRow") ? Hero.Compact
            : Hero.Classic;

        bool Has(string name) => panel.MaybeBelow(name) is not null;
    }

    enum Hero { V3, Compact, Classic }

    /// <summary>While there is none, its line says what the scene wrote there.</summary>
    public string Status { set => status?.Text = value.Or(quiet); }

    /// <summary>The figures are from before, and the backend has not confirmed them. New ones are not old.</summary>
    public bool AreOld
    {
        set
        {
            if (field == value) return;
            field = value;
            var hasFigure = total != null && total.Text.Any(char.IsAsciiDigit);
            foreach (var (label, text) in headings) label.Text = value && hasFigure ? "LAST KNOWN BALANCE" : text;
        }
    }

    /// <summary>What a card holds: below the panel, else in any scene.</summary>
    public static Node? Inside(Node panel, string card) =>
        (panel.MaybeBelow(card) ?? Anywhere(card)) is { } found ? found.MaybeChild("Inner") ?? found : null;

    public void Adopt(Label? totalText, Label? playText, Label? withdrawableText, Label? coinsText) =>
        (total, play, withdrawable, coins) =
        (totalText ?? total, playText ?? play, withdrawableText ?? withdrawable, coinsText ?? coins);

    public void Show(WalletBalances balances)
    {
        Write(balances, $"Play balance: {balances.Play} · Withdrawable: {balances.Withdrawable}", "");
        if (hero == Hero.Classic) coins?.Text = balances.Coins;
        homeCash.OrNull()?.Text = balances.Total.Or(balances.Play);
        homeCoins.OrNull()?.Text = balances.Coins;
    }

    public void ShowSignedOut() =>
        Write(new(SignIn, SignIn, SignIn, SignIn), "Sign in required", "Sign in to view your balance.");

    public void ShowCached(string balance)
    {
        ShowTotal(balance);
        homeCash.OrNull()?.Text = balance;
    }

    /// <summary>For a report that a balance cannot be seen.</summary>
    public override string ToString() => total == null
        ? "totalPath=<null>"
        : $"totalPath={total.Node.FullPath} text={total.Text} activeInHierarchy={total.Node.IsActive} "
        + $"alpha={total.Alpha:0.###} rect={total.Box.Width:0.##}x{total.Box.Height:0.##} "
        + $"playPath={play?.Node.FullPath} withdrawablePath={withdrawable?.Node.FullPath}";

    static Node? Anywhere(string name)
    {
        foreach (var node in Find.Named(name, inactive: true)) return node;
        return null;
    }

    static Label? Chip(string name) => Anywhere(name)?.MaybeChild("Inner")?.MaybeChild("Value")?.Get<Label>();

    static void Reveal(Label? label, string text)
    {
        if (label == null) return;
        (label.Node.Active, label.Enabled, label.Color, label.Text) = (true, true, label.Color.WithAlpha(1), text);
    }

    Label? Card(string card, string child) => Inside(panel, card)?.MaybeChild(child)?.Get<Label>();

    Label? WideOrDeep(string name) => Card(Wide, name) ?? panel.Maybe<Label>(name);

    void ShowTotal(string text)
    {
        Reveal(total, text);
        Reveal(cash, text);
    }

    void Write(WalletBalances balances, string classicSub, string quickNote)
    {
        var isClassic = hero == Hero.Classic;
        AreOld = false;
        ShowTotal(balances.Total);
        if (hero == Hero.Compact) play?.Node.Active = false;
        else Reveal(play, isClassic ? $"Play Balance: {balances.Play}" : balances.Play);
        Reveal(withdrawable, isClassic ? $"Withdrawable Balance: {balances.Withdrawable}" : balances.Withdrawable);
        if (!isClassic) Reveal(coins, balances.Coins);
        cashSub?.Text = isClassic ? classicSub : "";
        quickValue?.Text = balances.Withdrawable;
        quickSub?.Text = quickNote;
    }
}
