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
        var wallet = WalletReply.Read(reply) ?? new();
        // Abroad the wallet is the market's, in dollars, whatever money the player's own country has.
        var country = wallet.Market.Or(LudoMivelSession.CountryCode);
        return new(country, ResolveCurrencyCode(null, country), wallet.TotalLabel.Or(Money(wallet.Cash, country)),
            wallet.Coins is { } count ? Amount(count) : CoinWord().Replace(wallet.CoinsLabel, "").Or(Unknown),
            NameIn(reply));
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

    [GeneratedRegex(@"(\s+Coins?|\s*WC|\s*MVC)\s*\z", RegexOptions.IgnoreCase)]
    private static partial Regex CoinWord();

    sealed record Named(string? name, string? display_name, Named? player, Named? user);
}
