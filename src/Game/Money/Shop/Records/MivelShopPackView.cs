/*
 * Turns a coin pack and the player's balances into the texts and sums of the shop. The wallet may
 * be null, which means that the balances are not known: no top-up is then asked for. Price and
 * Available feed RequiresTopUp, which in turn decides TopUp and the texts made from it. Each value
 * is worked out anew when read.
 */
using System.Globalization;
using static LudoMivel.Game.LudoMivelMivelShopFormatUtil;

namespace LudoMivel.Game;

/// <summary>A pack in the words of the shop, held against what the player has.</summary>
public sealed record MivelShopPackView(MivelShopCoinPack Pack, MivelShopWallets? Wallet)
{
    public const string Instant = "Coins are added instantly after a successful purchase.";

    const string NoBonus = "No bonus";

    static readonly string[] Icons = ["🪙", "🔥", "💎", "🏆", "👑"];

    public string Id => $"{Pack.Id}";
    public int CoinPackId => Pack.Id;
    /// <summary>
    /// Falls back to the pack's own id when no offer is given: OfferId 0 with Id 12 yields 12.
    /// </summary>
    public int OfferId => Pack.OfferId > 0 ? Pack.OfferId : Pack.Id;
    public string Title => Pack.Title.Or("Coin Pack");
    public string Coins => FormatCoins(Pack.Total) + " MVC";
    public string Cost => FormatMoney(Price, CurrencyCode);
    public string Bonus => Pack.BonusCoinAmount < 1 ? NoBonus : $"+{FormatCoins(Pack.BonusCoinAmount)} Bonus";
    public string Note => Pack.Description.Or(Instant);
    public string Source => WalletTypeLabel(Pack.PurchaseWalletType);
    public string CurrencyCode => Pack.CurrencyCode;
    public string WpuValue => FormatWpu(Pack.WpuValue);
    public string EndAt => Pack.EndAt;
    /// <summary>
    /// Shows both balances together whatever wallet the pack draws on; Available, which decides on
    /// a top-up, does follow the wallet type.
    /// </summary>
    public string WalletAvailable => Wallet is null ? "—" : FormatMoney(Wallet.Cash, "");
    /// <summary>
    /// False for an unknown wallet and for a price of zero, so TopUp may use Wallet! once this is
    /// true.
    /// </summary>
    public bool RequiresTopUp => Wallet is not null && Price > 0 && Available < Price;
    public string TopUpNeeded => RequiresTopUp ? FormatMoney(TopUp, CurrencyCode) : "—";

    /// <summary>Offered, as is the next.</summary>
    public string PurchasePriceAmount => Price.ToString(CultureInfo.InvariantCulture);
    /// <summary>
    /// An unknown wallet gives "0" here, where WalletAvailable shows a dash.
    /// </summary>
    public string WalletAvailableAmount => Available.ToString(CultureInfo.InvariantCulture);
    /// <summary>
    /// With a price of 250.50 and 100 available, 150.50 is missing: a LeastDeposit of 50 gives 151,
    /// one of 200 gives 200. Without a need to top up it is 0.
    /// </summary>
    public string TopUpAmount => TopUp.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// A total of 1200 with a bonus of 200 shows 1000; the floor of 0 covers a bonus larger than
    /// the total.
    /// </summary>
    public string BeforeBonus =>
        Bonus == NoBonus ? Coins : FormatCoins(Math.Max(0, Pack.Total - Pack.BonusCoinAmount)) + " MVC before bonus";

    /// <summary>
    /// The total is named only if it isn't the plain sum: 1000 + 200 with a total of 1200 omits it,
    /// with 1500 shows it.
    /// </summary>
    public string Subtitle => ShopWords.Dotted(
        Pack.CoinAmount > 0 ? FormatCoins(Pack.CoinAmount) + " MVC" : "",
        Pack.BonusCoinAmount > 0 ? Bonus : "",
        Pack.TotalCoinAmount > 0 && Pack.TotalCoinAmount != Pack.CoinAmount + Pack.BonusCoinAmount
            ? "Total " + FormatCoins(Pack.TotalCoinAmount)
            : "").Or(Pack.Description.Or("Buy Mivel Coins"));

    /// <summary>Empty for a pack without a bonus.</summary>
    public string BonusPill => Pack.BonusCoinAmount < 1 ? ""
        : Pack.CoinAmount > 0 && MathF.Round(Pack.BonusCoinAmount * 100f / Pack.CoinAmount) is > 0 and var percent
            ? $"{percent:0}% Bonus"
            : "Bonus";

    /// <summary>The more coins, the larger the heap.</summary>
    public string Artwork => "Shop/" + Pack.Total switch
    {
        < 1000 => "coins",
        < 1500 => "stack",
        < 2500 => "gift",
        < 5000 => "stacks",
        < 15000 => "purse",
        _ => "chest",
    };

    decimal Price => ParseDecimal(Pack.PurchasePrice);
    decimal Available => Wallet?.WalletCombinedBalance(Pack.PurchaseWalletType) ?? 0;

    /// <summary>A sum that can be deposited: whole, and no less than the smallest.</summary>
    decimal TopUp => RequiresTopUp ? Math.Ceiling(Math.Max(Price - Available, Wallet!.LeastDeposit)) : 0;

    /// <summary>
    /// Starts over after the fifth icon; row 5 takes the first again.
    /// </summary>
    public static string PickPackIcon(int row) => Icons[row % Icons.Length];

    /// <summary>Whether a yes to the other is a yes to this.</summary>
    public bool IsSameDeal(MivelShopPackView other) =>
        (Id, Cost, Coins, Source) == (other.Id, other.Cost, other.Coins, other.Source);
}
