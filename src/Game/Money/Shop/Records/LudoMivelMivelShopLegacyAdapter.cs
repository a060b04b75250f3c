/*
 * Turns the older backend's reply into the records that the shop uses for packs and deposit
 * offers. TryParseLegacyOffers numbers the rows, drops those without a positive id, and sorts the
 * rest with IsCoinPackOffer before Pack and Offer build the records. ShouldFallback judges from a
 * backend result whether this older way is to be taken.
 */
namespace LudoMivel.Game;

/// <summary>Reads the older backend's one list, in which packs and deposit offers are mixed.</summary>
public static class LudoMivelMivelShopLegacyAdapter
{
    public const string LegacyOffersEndpoint = "offers/get-offers.php";
    public const string LegacyBuyCoinPackEndpoint = "offers/buy-coin-pack.php";
    public const string LegacyHomeOffersEndpoint = "offers/get-home-offers.php";

    public sealed record LegacyOffersPayload(
        MivelShopWallets? Wallets, MivelShopCoinPack[] CoinPacks, MivelShopDepositOffer[] DepositOffers);

    /// <summary>
    /// Any unsuccessful result is enough, and so is a 404 or 501 whatever its success flag says.
    /// </summary>
    public static bool ShouldFallback(LudoMivelBackendResult result) =>
        result.StatusCode is 404 or 501 || !result.Success;

    /// <summary>
    /// The payload is never null: on false it has no wallets and two empty lists.
    /// </summary>
    public static bool TryParseLegacyOffers(string? body, out LegacyOffersPayload payload)
    {
        payload = new(null, [], []);
        var reply = ReplyRow.Of(body);
        if (!reply.Flag("success")) return false;
        // Priorities are given before rows are dropped: of three rows with 3, 2 and 1, losing the
        // middle one leaves 3 and 1, still in order.
        var rows = reply.Rows("offers");
        // Falling priorities keep the list's own order.
        var entries = rows.Select((row, index) => (Row: row, Priority: rows.Length - index))
            .Where(entry => entry.Row.Whole("id") > 0).ToLookup(entry => IsCoinPackOffer(entry.Row));
        // A lookup gives an empty sequence for a missing key, so a list without packs needs no
        // check. Rows that are neither pack nor deposit are left out.
        payload = new(MivelShopWallets.Read(reply.Inner("wallet")),
            [.. entries[true].Select(entry => Pack(entry.Row, entry.Priority))],
            [.. entries[false].Where(entry => IsDeposit(entry.Row)).Select(entry => Offer(entry.Row, entry.Priority))]);
        return true;
    }

    /// <summary>
    /// Asked before IsDeposit, so a row with a positive coin_amount is a pack even if its type says
    /// deposit. A bonus_coin_amount alone does not make it one.
    /// </summary>
    static bool IsCoinPackOffer(ReplyRow row) =>
        row.Text("offer_type").Word() is "coin_pack" or "coinpack" or "wyvorn_coins"
        || (Says(row, "action", "coin") && Says(row, "action", "pack"))
        || row.Whole("coin_amount") > 0 || row.Whole("total_coin_amount") > 0;

    static bool IsDeposit(ReplyRow row) => Says(row, "offer_type", "deposit") || Says(row, "action", "deposit");

    static bool Says(ReplyRow row, string key, string word) => row.Text(key).Word().Contains(word);

    /// <summary>
    /// The older row has a single id, which serves as both Id and OfferId. A total that is not
    /// positive is made up from the parts: 1000 coins and 200 bonus give 1200.
    /// </summary>
    static MivelShopCoinPack Pack(ReplyRow row, int priority) => new()
    {
        Id = row.Whole("id"),
        OfferId = row.Whole("id"),
        Title = row.Text("title"),
        Description = row.Text("description"),
        CountryCode = row.Text("country_code"),
        CurrencyCode = row.Text("currency_code"),
        PurchaseWalletType = row.Text("purchase_wallet_type"),
        PurchasePrice = row.Text("purchase_price", "display_price"),
        CoinAmount = row.Whole("coin_amount"),
        BonusCoinAmount = row.Whole("bonus_coin_amount"),
        TotalCoinAmount = row.Whole("total_coin_amount") is > 0 and var total
            ? total
            : row.Whole("coin_amount") + row.Whole("bonus_coin_amount"),
        WpuValue = row.Text("wpu_value"),
        ButtonText = row.Text("button_text"),
        Priority = priority,
    };

    /// <summary>
    /// The price fields serve as the least deposit here. Whether an offer is for first deposits
    /// only is told from the wording of its type or title.
    /// </summary>
    static MivelShopDepositOffer Offer(ReplyRow row, int priority) => new()
    {
        Id = row.Whole("id"),
        OfferType = row.Text("offer_type"),
        Title = row.Text("title"),
        CountryCode = row.Text("country_code"),
        CurrencyCode = row.Text("currency_code"),
        WpuValue = row.Text("wpu_value"),
        MinDeposit = row.Text("purchase_price", "display_price"),
        BonusWyvornCoins = row.Whole("bonus_coin_amount"),
        FirstDepositOnly = Says(row, "offer_type", "first") || Says(row, "title", "first deposit"),
        IsActive = true,
        Priority = priority,
    };
}
