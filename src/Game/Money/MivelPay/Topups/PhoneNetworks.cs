using static LudoMivel.Game.LudoMivelAAAMivelPayUiUtility;

namespace LudoMivel.Game;

/// <summary>Tells a number's network by its first digits, for when the backend cannot be asked.</summary>
public static class PhoneNetworks
{
    static readonly (string Country, string Brand, string Prefixes)[] Table =
    [
        ("NG", "MTN", "803 806 703 706 810 813 814 816 903 906 913 916 7025 7026"),
        ("NG", "Airtel", "802 808 701 708 812 901 902 904 907 912"),
        ("NG", "Glo", "805 807 705 811 815 905 915"),
        ("NG", "9mobile", "809 817 818 908 909"),
        ("GM", "Africell", "2 7"), ("GM", "QCell", "3 50 51 52 53 58 59"), ("GM", "Baobab", "6"), ("GM", "Gamcel", "9"),
        ("GH", "MTN", "24 25 53 54 55 59"), ("GH", "Vodafone", "20 50"), ("GH", "AirtelTigo", "26 27 56 57"),
        ("SN", "Orange", "77 78"), ("SN", "Free", "76"), ("SN", "Expresso", "70"),
        ("LR", "Lonestar", "77 88"), ("LR", "Orange", "55"),

        // What the local operator's catalogue sells.
        ("GM", "Kora Mobile", "2 7"), ("GM", "RiverTel", "3 50 51 52 53 58 59"), ("GM", "Baobab", "9"),
        ("NG", "Zuma", "70 80"), ("NG", "Eko Wireless", "81 90 91"),
        ("SN", "Teranga Mobile", "77 78"), ("SN", "Ndar Telecom", "70 75 76"),
        ("GH", "Volta Wireless", "24 25 53 54 55 59"), ("GH", "Sankofa Mobile", "20 26 27 50 56 57"),
    ];

    /// <summary>The digits after the country's code, or after the 0 that is dialled at home.</summary>
    public static string LocalDigits(string countryIso, string phone)
    {
        var (digits, dial) = (DigitsOnly(phone), DigitsOnly(LudoMivelCountryCallingCodeDirectory.Resolve(countryIso)));
        // A Gambian number of seven digits may itself begin with 220.
        if (dial != "" && digits.Length > 7 && digits.StartsWith(dial, StringComparison.Ordinal))
            digits = digits[dial.Length..];
        return LudoMivelCountryCallingCodeDirectory.AfterCode(countryIso, digits);
    }

    public static string FormatPhoneForDisplay(string countryIso, string phone) =>
        LudoMivelCountryCallingCodeDirectory.Resolve(countryIso) is { Length: > 0 } dial
            ? $"{dial} {LocalDigits(countryIso, phone)}".Trim() : phone.Trim();

    public static bool Begins(string localDigits, string prefixes) => prefixes.Split(' ',
        StringSplitOptions.RemoveEmptyEntries)
        .Any(prefix => localDigits.StartsWith(prefix, StringComparison.Ordinal));

    /// <summary>Of several brands with its prefix, the one on sale.</summary>
    public static string DetectBrand(string countryIso, string phone, params IEnumerable<string> onSale)
    {
        var digits = LocalDigits(countryIso, phone);
        var brands = Array.FindAll(Table, row => row.Country == countryIso && Begins(digits, row.Prefixes));
        return (Array.Find(brands, row => onSale.Any(name => IsBrandOf(row.Brand, name))).Brand
            ?? brands.FirstOrDefault().Brand) ?? "";
    }

    public static bool IsBrandOf(string brand, string operatorName)
    {
        var (wanted, name) = (Plain(brand), Plain(operatorName));
        return wanted != "" && name != "" && (name.Contains(wanted) || wanted.Contains(name)
            || (wanted == "9mobile" && name.HoldsAny("etisalat", "t2"))
            || (wanted == "airteltigo" && name.Contains("airtel") && name.Contains("tigo")));
    }

    static string Plain(string text) => string.Concat(text.ToLowerInvariant().Where(char.IsAsciiLetterOrDigit));
}
