/*
 * Turns a deposit offer into the texts that the shop's rows and slots show. Nothing is stored
 * besides the offer: each property works its text out anew when read. The private properties at
 * the end give a formatted amount or an empty string, Term wraps one in its words only if it has a
 * value, and ShopWords joins what is left. Receives and CardSubtitle build on these, while Detail
 * builds on humanized backend labels.
 */
using static LudoMivel.Game.LudoMivelMivelShopFormatUtil;

namespace LudoMivel.Game;

/// <summary>A deposit offer in the words of the shop.</summary>
public sealed record MivelShopOfferView(MivelShopDepositOffer Offer)
{
    const string Limited = "Limited deposit offer", Bar = "  |  ";

    static readonly string[] Icons = ["🎁", "🌍", "🛍", "⭐", "🎯"];

    public string Id => $"{Offer.Id}";
    public int OfferId => Offer.Id;
    public string Title => Offer.Title.Or("Deposit Offer");
    public string Price => FormatMoney(MinDeposit, CurrencyCode);
    /// <summary>
    /// Detail already holds any WpuValue other than NoWpu, so the fallback shows the NoWpu text
    /// when there is nothing else to say.
    /// </summary>
    public string Note => Detail.Or(WpuValue);
    public string ConfirmToast => Offer.Title.Or("Deposit offer") + " selected.";
    public string CountryCode => Offer.CountryCode;
    public string CurrencyCode => Offer.CurrencyCode;
    public string MinDeposit => Offer.MinDeposit;
    public string BonusCashPercent => Offer.BonusCashPercent;
    public int BonusWyvornCoins => Offer.BonusWyvornCoins;
    public string WpuValue => FormatWpu(Offer.WpuValue);
    public bool FirstDepositOnly => Offer.FirstDepositOnly;

    /// <summary>
    /// The first-deposit mark wins over the region, and the region needs both codes: "DE" and "EUR"
    /// give "DE / EUR", but "DE" alone gives "Offer".
    /// </summary>
    public string Bonus => FirstDepositOnly ? "First Deposit"
        : CountryCode.IsBlank() || CurrencyCode.IsBlank() ? "Offer" : $"{CountryCode} / {CurrencyCode}";

    /// <summary>Its terms, one a line.</summary>
    public string Receives => ShopWords.Joined("\n", Term("Min deposit: ", Least), Term("+", Percent, "% Bonus"),
        Term("+", Fixed, " Bonus"), Term("+", Coins, " Mivel Coins"), Term("Max deposit: ", Most)).Or(Limited);

    /// <summary>
    /// Receives on a single line, with a dot in place of each line break.
    /// </summary>
    public string CompactSubtitle => Receives.Replace("\n", ShopWords.Dot);

    /// <summary>Its limits over its rewards.</summary>
    public string CardSubtitle => ShopWords.Joined("\n", ShopWords.Joined(Bar, Term("Min ", Least), Term("Max ", Most)),
            ShopWords.Joined(Bar, Term("+", Percent, "% bonus"), Term("+", Fixed), Term("+", Coins, " MVC")))
        .Or(HumanizeBackendLabel(Offer.Description).Or(HumanizeBackendLabel(Offer.OfferType).Or(Limited)));

    public string Detail
    {
        get
        {
            var (description, kind) = (HumanizeBackendLabel(Offer.Description), HumanizeBackendLabel(Offer.OfferType));
            // A description that only repeats the title is dropped before the parts are joined, as
            // the title stands next to this text.
            if (description.SameAs(Offer.Title)) description = "";
            return ShopWords.Dotted(description,
                kind == description || kind.Word().Contains("deposit bonus") ? "" : kind,
                FormatOfferWindow(Offer.StartAt, Offer.EndAt), WpuValue == NoWpu ? "" : WpuValue,
                FirstDepositOnly ? "First deposit only" : "");
        }
    }

    /// <summary>Two or three letters that stand for its title.</summary>
    public string Glyph => (Offer.Title.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
    {
        [] => "OFF",
        [var word] => word[..Math.Min(3, word.Length)],
        [var first, var second, ..] => $"{first[0]}{second[0]}",
    }).ToUpperInvariant();

    /// <summary>
    /// Tests for blank only, so a minimum of "0" still makes a term; Most and Fixed need a sum
    /// above zero.
    /// </summary>
    string Least => MinDeposit.IsBlank() ? "" : Price;
    string Most => MoneyIfAny(Offer.MaxDeposit);
    string Fixed => MoneyIfAny(Offer.BonusCashFixed);
    string Percent => ParseDecimal(BonusCashPercent) is > 0 and var percent ? percent.Short() : "";
    string Coins => BonusWyvornCoins > 0 ? FormatCoins(BonusWyvornCoins) : "";

    /// <summary>
    /// Icons repeat after the fifth, so row 7 takes index 2. The row must not be negative.
    /// </summary>
    public static string PickOfferIcon(int row) => Icons[row % Icons.Length];

    /// <summary>Turns "welcome_pack" into "Welcome Pack"; what a person wrote stays.</summary>
    public static string HumanizeBackendLabel(string? raw)
    {
        // Null ends here as well, which the raw! below relies on.
        if (raw.Word() is "" or "null") return "";
        var text = raw!.Trim();
        // Text with capitals and no separators is kept as written, while a lone lowercase word
        // such as "cashback" goes on and becomes "Cashback".
        if (!text.ContainsAny('_', '-') && text != text.Word()) return text;
        // Dropping empty entries means word[0] exists even for doubled separators:
        // "first__deposit" gives "First Deposit".
        return string.Join(' ', text.Split([' ', '_', '-'], StringSplitOptions.RemoveEmptyEntries)
            .Select(word => char.ToUpperInvariant(word[0]) + word[1..].ToLowerInvariant()));
    }

    /// <summary>
    /// An empty value drops its label too, so Joined leaves the whole term out and no bare "Max
    /// deposit: " appears.
    /// </summary>
    static string Term(string before, string value, string after = "") => value == "" ? "" : before + value + after;

    string MoneyIfAny(string amount) => ParseDecimal(amount) > 0 ? FormatMoney(amount, CurrencyCode) : "";
}
