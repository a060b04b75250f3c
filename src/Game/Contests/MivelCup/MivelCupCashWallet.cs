namespace LudoMivel.Game;

/// <summary>Reads what a player can spend, but only in the currency of the price.</summary>
public static class MivelCupCashWallet
{
    /// <summary>Offered: any one figure of the reply, but none below zero.</summary>
    public static bool TryReadAmount(string? json, string key, out decimal amount)
    {
        var figure = WalletReply.Figure(json, key);
        amount = Math.Max(0, figure ?? 0);
        return figure >= 0;
    }

    public static bool TryReadAvailableBalance(string? json, string? expectedCurrency, out decimal amount)
    {
        var wallet = WalletReply.Read(json);
        var isUsable = wallet is { IsRefused: false } && !expectedCurrency.IsBlank()
            && wallet.Currency.SameAs(expectedCurrency!.Trim());
        var cash = isUsable ? wallet!.Sum ?? wallet.Total : null;
        amount = cash ?? 0;
        return cash >= 0;
    }
}
