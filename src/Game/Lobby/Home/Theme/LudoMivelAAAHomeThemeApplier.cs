namespace LudoMivel.Game;

/// <summary>Dresses a panel in home's theme. It creates nothing, and skips what the panel lacks.</summary>
public static class LudoMivelAAAHomeThemeApplier
{
    /// <summary>Not the deposit and the withdrawal: whoever prepares those dresses them.</summary>
    static readonly string[] MoneyPanelNames =
        ["AirtimeDataPanel", "GiftCardPanel", "MivelShopPanel", "MivelShopHighVisPanel"];

    public static void Join() =>
        (PanelHooks.Current.WalletTheme, PanelHooks.Current.MoneyTheme) = (ApplyWalletPanelTheme, ApplyMoneyPanelTheme);

    public static void ApplyWalletPanelTheme(Node? panel) => ThemeRules.Wallet.Apply(panel);

    public static void ApplyDepositPanelTheme(Node? panel) => ThemeRules.Deposit.Apply(panel);

    public static void ApplyMoneyPanelTheme(Node? panel) => ThemeRules.Money.Apply(panel);

    /// <summary>Offered: home dresses each panel as it opens.</summary>
    public static void ApplyAllMoneyPanels(Node? layer)
    {
        ApplyWalletPanelTheme(layer?.MaybeChild("WalletPanel"));
        foreach (var name in MoneyPanelNames) ApplyMoneyPanelTheme(layer?.MaybeChild(name));
    }
}
