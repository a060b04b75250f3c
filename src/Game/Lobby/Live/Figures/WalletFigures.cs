using System.Globalization;
using System.Text.RegularExpressions;
using static LudoMivel.Game.LudoMivelRuntimeFallbackResolver;

namespace LudoMivel.Game;

/// <summary>What home shows of a wallet reply. The name is empty when the reply has none.</summary>
public sealed partial record WalletFigures(string Country, string Currency, string Cash, string Coins, string Name)
{
    public const string Unknown = "—";

    public static WalletFigures Read(string reply)
    {
        // Abroad the wallet is the market's, in dollars, whatever money the player's own country has.
        var country = JsonScan.Quoted(reply, "market_code", "country_code").Or(LudoMivelSession.CountryCode);
        var cash = JsonScan.Number(reply, "total_cash_balance", "total_cash", "cash_balance", "wallet_balance",
            "withdrawable_balance", "play_balance");
        var cashLabel = JsonScan.Quoted(reply, "total_cash_balance_label", "cash_balance_label", "wallet_balance_label",
            "withdrawable_balance_label", "play_balance_label");
        var coins = JsonScan.Number(reply, "wyvorn_coins", "wyvorn_coin_balance", "coins", "wc_balance", "coin_balance");
        var coinLabel = JsonScan.Quoted(reply, "wyvorn_coins_label", "wyvorn_coin_balance_label", "wc_balance_label",
            "coin_balance_label");
        return new(country, ResolveCurrencyCode(null, country), cashLabel.Or(Money(cash, country)),
            coins is { } count ? Amount(count) : CoinWord().Replace(coinLabel, "").Or(Unknown), NameIn(reply));
    }

    public static string Money(decimal? amount, string country) =>
        amount is { } known ? ResolveCurrencySymbol(null, country) + Amount(known) : Unknown;

    public LudoMivelHomeSnapshot Into(LudoMivelHomeSnapshot snapshot)
    {
        (snapshot.CurrencyCode, snapshot.WalletBalance, snapshot.WyvornCoins) = (Currency, Cash, Coins);
        if (Name != "") (snapshot.PlayerName, snapshot.AvatarInitial) = (Name, LudoMivelHomeSnapshot.MakeInitial(Name));
        return snapshot;
    }

    static string Amount(decimal amount) => amount.ToString("#,0.##", CultureInfo.InvariantCulture);

    // A plain "name" deeper down may be a bank's or an offer's.
    static string NameIn(string reply)
    {
        var top = Json.Read<Named>(reply);
        return Words.FirstNonEmpty(JsonScan.Quoted(reply, "player_name"), top?.name, top?.player?.name, top?.user?.name,
            top?.display_name, top?.player?.display_name, top?.user?.display_name);
    }

    [GeneratedRegex(@"(\s+Coins?|\s*WC)\s*\z", RegexOptions.IgnoreCase)]
    private static partial Regex CoinWord();

    sealed record Named(string? name, string? display_name, Named? player, Named? user);
}
