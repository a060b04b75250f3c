/*
 * Reduces a wallet reply to a cash amount with its market, or to a null amount with a message for
 * the player.
 */
namespace LudoMivel.Game;

/// <summary>The cash in a wallet reply, or why there is none to be read.</summary>
public sealed record CashReply(decimal? Cash, string Message = "", string Country = "")
{
    const string Unreadable = "Unable to refresh wallet balance.";

    public static CashReply Read(LudoMivelBackendResult result)
    {
        if (!result.Success || WalletReply.Read(result.Body) is not { } wallet) return new(null, Unreadable);
        if (wallet.IsRefused) return new(null, wallet.Message.Or(Unreadable));
        if (wallet.Cash is not { } cash) return new(null, "Wallet balance was not returned by the server.");
        var market = wallet.Market.ToUpperInvariant();
        // A negative balance reads as 0, and a market that is neither INTL nor a known country
        // becomes empty.
        return new(Math.Max(cash, 0), Country: market == "INTL" || Countries.Find(market) is not null ? market : "");
    }
}
