/*
 * Holds one coin pack and reads lists of them from backend replies whose field names vary. ListIn
 * finds the rows and the country they share, and Read fills each record through two local helpers
 * that try several keys in turn. Missing coin counts, titles, countries and currencies are worked
 * out from what the row or list does say.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>Coins for cash, as the backend lists them.</summary>
public sealed partial record MivelShopCoinPack
{
    public int Id { get; init; }
    public int OfferId { get; init; }
    public string Title { get; init; } = "";
    public string Description { get; init; } = "";
    public string CountryCode { get; init; } = "";
    public string CurrencyCode { get; init; } = "";
    public string PurchaseWalletType { get; init; } = "";
    public string PurchasePrice { get; init; } = "";
    public int CoinAmount { get; init; }
    public int BonusCoinAmount { get; init; }
    public int TotalCoinAmount { get; init; }
    public string WpuValue { get; init; } = "";
    public string ButtonText { get; init; } = "";
    public string StartAt { get; init; } = "";
    public string EndAt { get; init; } = "";
    public int Priority { get; init; }

    /// <summary>
    /// The parts count only when no positive total was given, and the result is never below 0.
    /// </summary>
    public int Total => Math.Max(0, TotalCoinAmount > 0 ? TotalCoinAmount : CoinAmount + BonusCoinAmount);

    /// <summary>
    /// The divisor is at least 1, so a pack without base coins does not divide by zero: 200 on 1000
    /// gives 0.2, and 200 on 0 gives 200.
    /// </summary>
    public float BonusRatio => (float)BonusCoinAmount / Math.Max(1, CoinAmount);

    /// <summary>
    /// The country beside the list goes first, then the one inside "data"; it serves rows that name
    /// none themselves.
    /// </summary>
    public static MivelShopCoinPack[] ListIn(ReplyRow reply)
    {
        var country = reply.Text("country_code", "country").Or(reply.Inner("data").Text("country_code", "country"));
        return [.. reply.Rows("coin_packs", "packs", "items", "coin_pack").Select(row => Read(row, country))];
    }

    /// <summary>Backends have called these fields many things, and left out what follows from the others.</summary>
    static MivelShopCoinPack Read(ReplyRow row, string listCountry)
    {
        var coins = Count("coin_amount", "base_coin_amount", "base_coins", "coins", "coin");
        var bonus = Count("bonus_coin_amount", "bonus_coins", "bonus");
        var total = Count(
            "total_coin_amount", "total_coins", "coin_total", "reward_coins", "display_coins", "display_reward");
        // The total has to be settled first, as the next step reckons from it. Coins 1000 and
        // bonus 200 give a total of 1200; a total of 1200 with bonus 200 but no coins gives coins
        // of 1000.
        if (total < 1 && (coins > 0 || bonus > 0)) total = coins + bonus;
        if (coins < 1 && total > 0) coins = Math.Max(0, total - Math.Max(0, bonus));
        // Worked out before the record, because the currency falls back on this country.
        var country = Text("country_code", "country").Or(listCountry.ToUpperInvariant());
        return new()
        {
            Id = Count("id", "coin_pack_id", "pack_id"),
            OfferId = Count("offer_id"),
            Priority = Count("priority", "sort_order", "display_order"),
            CoinAmount = coins,
            BonusCoinAmount = bonus,
            TotalCoinAmount = total,
            Title = Text("title", "name", "label", "pack_title")
                .Or(total > 0 ? LudoMivelMivelShopFormatUtil.FormatCoins(total) + " MVC" : ""),
            Description = Text("description", "subtitle", "sub", "note"),
            CountryCode = country,
            CurrencyCode = Text("currency_code", "currency")
                .Or(LudoMivelRuntimeFallbackResolver.ResolveCurrencyCode(preferredCountry: country)),
            PurchaseWalletType = Text("purchase_wallet_type", "wallet_type", "payment_source"),
            PurchasePrice = Text("purchase_price", "price", "amount", "cost", "display_price", "wallet_amount"),
            WpuValue = Text("wpu_value", "wpu"),
            ButtonText = Text("button_text"),
            StartAt = Text("start_at"),
            EndAt = Text("end_at"),
        };

        // The order of the keys is their rank: the first one with real text wins, and the word
        // "null" counts as no text.
        string Text(params string[] keys) =>
            keys.Select(key => row.Text(key)).FirstOrDefault(text => text.Word() is not ("" or "null"), "");

        // The first key with text decides, even when that text holds no number and so gives 0.
        int Count(params string[] keys) => FirstNumber(Text(keys));
    }

    /// <summary>
    /// Takes the first number in a text, without its separators, and rounds halves away from zero:
    /// "1,250 coins" gives 1250, "2.5" gives 3, and a text without digits gives 0.
    /// </summary>
    static int FirstNumber(string text) => decimal.TryParse(
        string.Concat(Number().Match(text).Value.Where(letter => letter != ',' && !char.IsWhiteSpace(letter))),
        NumberStyles.Number, CultureInfo.InvariantCulture, out var number)
        ? ReplyObjects.Cut(decimal.Round(number, MidpointRounding.AwayFromZero))
        : 0;

    /// <summary>
    /// Spaces and commas join only groups of three digits, so "12 345" is read whole, but "12 34"
    /// stops at 12.
    /// </summary>
    [GeneratedRegex(@"-?\d+(?:[\s,]*\d{3})*(?:\.\d+)?")]
    private static partial Regex Number();
}
