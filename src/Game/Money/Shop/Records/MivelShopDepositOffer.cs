/*
 * Reads the deposit offers of a backend reply into immutable records. ListIn finds the rows and
 * hands each to Read, which copies its fields by key. Amounts, percentages and dates stay text
 * here, and MivelShopOfferView parses and formats them whenever one of its properties is read.
 */
namespace LudoMivel.Game;

/// <summary>A bonus on a deposit, as the backend lists it.</summary>
public sealed record MivelShopDepositOffer
{
    public int Id { get; init; }
    public string OfferType { get; init; } = "";
    public string Title { get; init; } = "";
    public string Description { get; init; } = "";
    public string CountryCode { get; init; } = "";
    public string CurrencyCode { get; init; } = "";
    /// <summary>
    /// Held as received, like the sums and dates below, so a blank value remains distinct from a
    /// zero until the view decides how to show it.
    /// </summary>
    public string WpuValue { get; init; } = "";
    public string MinDeposit { get; init; } = "";
    public string MaxDeposit { get; init; } = "";
    public string BonusCashPercent { get; init; } = "";
    public string BonusCashFixed { get; init; } = "";
    public int BonusWyvornCoins { get; init; }
    public bool FirstDepositOnly { get; init; }
    public string StartAt { get; init; } = "";
    public string EndAt { get; init; } = "";
    public bool IsActive { get; init; }
    public int Priority { get; init; }

    /// <summary>
    /// Builds a new array at once, so Read has run for each row before this returns; no rows give
    /// an empty array.
    /// </summary>
    public static MivelShopDepositOffer[] ListIn(ReplyRow reply) =>
        [.. reply.Rows("offers", "active_offers", "deposit_offers", "items").Select(Read)];

    /// <summary>
    /// The quoted keys are the contract with the backend: a property can be renamed freely, but a
    /// changed key no longer finds its field.
    /// </summary>
    static MivelShopDepositOffer Read(ReplyRow row) => new()
    {
        Id = row.Whole("id"),
        OfferType = row.Text("offer_type"),
        Title = row.Text("title"),
        Description = row.Text("description"),
        CountryCode = row.Text("country_code"),
        CurrencyCode = row.Text("currency_code"),
        WpuValue = row.Text("wpu_value"),
        MinDeposit = row.Text("min_deposit"),
        MaxDeposit = row.Text("max_deposit"),
        BonusCashPercent = row.Text("bonus_cash_percent"),
        BonusCashFixed = row.Text("bonus_cash_fixed"),
        BonusWyvornCoins = row.Whole("bonus_wyvorn_coins"),
        FirstDepositOnly = row.Flag("first_deposit_only"),
        StartAt = row.Text("start_at"),
        EndAt = row.Text("end_at"),
        IsActive = row.Flag("is_active"),
        Priority = row.Whole("priority"),
    };
}
