/*
 * Turns amounts into text with the right sign in front. In the local market Format needs only
 * ResolvePrefix; in the INTL market it converts by a rate kept in App.Settings.
 * CaptureBackendDisplayContext stores that rate with its country and currency, or deletes the
 * whole set, and must have stored one before INTL amounts can show. TryGetIntlDisplayContext
 * checks the set again at each read, because the player's market or country may have changed in
 * the meantime.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>
/// Wallet amounts as the player reads them. International players see their own currency at the backend's rate, and
/// "--" until there is a rate for the country they live in: a wrong currency would be worse than none.
/// </summary>
public static class LudoMivelCurrencyFormatter
{
    /// <summary>
    /// These six settings belong together: they are written in one go and deleted in one go, so a
    /// key added here needs a place in both methods.
    /// </summary>
    public const string DisplayMarketKey = "LM_DISPLAY_MARKET_V1";
    public const string DisplayRealCountryKey = "LM_DISPLAY_REAL_COUNTRY_V1";
    public const string DisplayCountryKey = "LM_DISPLAY_COUNTRY_V1";
    public const string DisplayCurrencyKey = "LM_DISPLAY_CURRENCY_V1";
    public const string DisplaySymbolKey = "LM_DISPLAY_SYMBOL_V1";
    public const string DisplayRateKey = "LM_DISPLAY_FX_RATE_V1";

    const string Unknown = "--";

    // Signs that the app's fonts cannot draw.
    const string UndrawableSigns = "֏؋৲৳৻૱௹៛₶₷₻﷼";

    public static bool IsIntlMarket => Market() == "INTL";

    /// <summary>Takes the rate out of a wallet or entry reply, or drops a rate that no longer holds.</summary>
    public static void CaptureBackendDisplayContext(string? json)
    {
        if (Json.Read<DisplayDto>(json) is not { } reply) return;
        var shown = Merge(reply);
        // A reply for another market, or one silent about the display, leaves the stored rate
        // alone. Where the reply names no market, the player's own is used.
        if (FirstCode(shown.market_code, Market()) != "INTL" || SaysNothing(shown)) return;

        var real = Code(shown.real_country_code);
        var currency = Code(shown.display_currency_code);
        // The reply does speak about the display here but cannot be used, so the old rate goes
        // too; amounts then show as "--" instead of in a currency that may be wrong.
        if (!shown.display_currency_available || currency == "" || !IsPlayersCountry(real)
            || !TryReadRate(shown.display_fx_rate, out var rate))
        {
            ClearIntlDisplayContext();
            return;
        }
        // Written in the invariant culture because TryReadRate reads it that way; a decimal comma
        // would not come back as the same rate. At most ten decimals are kept.
        var written = rate.ToString("0.##########", CultureInfo.InvariantCulture);
        App.Settings.SetText(DisplayMarketKey, "INTL");
        App.Settings.SetText(DisplayRealCountryKey, real);
        App.Settings.SetText(DisplayCountryKey, Code(shown.display_country_code));
        App.Settings.SetText(DisplayCurrencyKey, currency);
        App.Settings.SetText(DisplaySymbolKey, shown.display_currency_symbol.Trim());
        App.Settings.SetText(DisplayRateKey, written);
        App.Settings.Save();
        Log.Info($"[DisplayCurrency] INTL display context applied. real={real} currency={currency} rate={written}");
    }

    public static void ClearIntlDisplayContext()
    {
        foreach (var key in (string[])
            [
                DisplayMarketKey, DisplayRealCountryKey, DisplayCountryKey, DisplayCurrencyKey, DisplaySymbolKey,
                DisplayRateKey,
            ])
            App.Settings.Delete(key);
        App.Settings.Save();
    }

    /// <summary>What this player's amounts are shown in; false while it is not known.</summary>
    public static bool TryGetIntlDisplayContext(out string currency, out string symbol, out decimal rate)
    {
        (currency, symbol, rate) = (Code(App.Settings.GetText(DisplayCurrencyKey)),
            App.Settings.GetText(DisplaySymbolKey).Trim(), 0);
        // The stored country must still be the player's real one, so a rate kept for a former
        // country fails here without having been deleted. On failure the out values are emptied,
        // and no half-checked currency or symbol gets out.
        if (IsIntlMarket && Code(App.Settings.GetText(DisplayMarketKey)) == "INTL"
            && IsPlayersCountry(Code(App.Settings.GetText(DisplayRealCountryKey))) && currency.Length == 3
            && TryReadRate(App.Settings.GetText(DisplayRateKey), out rate))
            return true;
        (currency, symbol, rate) = ("", "", 0);
        return false;
    }

    /// <summary>An amount held in the base currency.</summary>
    public static string FormatCash(decimal amount) => Format(amount, converted: false);

    /// <summary>An amount that is in the display currency already.</summary>
    public static string FormatLocalCash(decimal amount) => Format(amount, converted: true);

    /// <summary>
    /// Converts nothing: the amount must already be in the currency given.
    /// </summary>
    public static string FormatWithPrefix(decimal amount, string? symbol, string? currency) =>
        Prefix(symbol, currency) + FormatNumber(amount);

    /// <summary>The symbol of the local market.</summary>
    public static string ResolvePrefix()
    {
        var symbol = LudoMivelRuntimeFallbackResolver.ResolveCurrencySymbol();
        // The space keeps the letter off the digits, as in "D 500".
        return symbol == "D" ? "D " : symbol;
    }

    public static string FormatNumber(decimal amount) => LudoMivelExactMoney.Grouped(amount);

    /// <summary>The symbol as it stands before a number; letters keep their distance.</summary>
    public static string Prefix(string? symbol, string? currencyCode)
    {
        var code = Code(currencyCode);
        var sign = symbol?.Trim() ?? "";
        // A sign the fonts lack gives way to the currency code, but only to one of three
        // characters: "৳" with "BDT" becomes "BDT ".
        if (code.Length == 3 && sign.AsSpan().ContainsAny(UndrawableSigns)) sign = code;
        if (code == "GHS" || sign.ToUpperInvariant() is "GH₵" or "GH¢") sign = "₵";
        // Comes after the replacements, so the code stands in only where no sign is left; with
        // neither, the prefix is empty.
        if (sign == "") sign = code;
        // "KES" gives "KES 500", while "$" gives "$500". A mixed sign such as "R$" is not all
        // letters and gets no space.
        return sign != "" && sign.All(char.IsLetter) ? $"{sign} " : sign;
    }

    static string Format(decimal amount, bool converted)
    {
        if (!IsIntlMarket) return ResolvePrefix() + FormatNumber(amount);
        if (!TryGetIntlDisplayContext(out var currency, out var symbol, out var rate)) return Unknown;
        // Halves go away from zero: 10 at a rate of 0.1265 is 1.265 and shows as 1.27, where
        // rounding to even would give 1.26. An amount already converted skips this, or the rate
        // would be applied twice.
        if (!converted) amount = Math.Round(amount * rate, 2, MidpointRounding.AwayFromZero);
        return FormatWithPrefix(amount, symbol, currency);
    }

    /// <summary>
    /// A wallet with neither a currency nor a real country is passed over whole. Otherwise its
    /// fields win one by one and the outer reply fills the blanks, except for the availability
    /// flag, which comes from the wallet alone.
    /// </summary>
    static DisplayDto Merge(DisplayDto reply)
    {
        if (reply.wallet is not { } wallet
            || wallet.display_currency_code.IsBlank() && wallet.real_country_code.IsBlank()) return reply;
        return new()
        {
            display_currency_available = wallet.display_currency_available,
            market_code = First(wallet.market_code, First(wallet.country_code, reply.market_code)),
            real_country_code = First(wallet.real_country_code, reply.real_country_code),
            display_country_code = First(wallet.display_country_code, reply.display_country_code),
            display_currency_code = First(wallet.display_currency_code, reply.display_currency_code),
            display_currency_symbol = First(wallet.display_currency_symbol, reply.display_currency_symbol),
            display_fx_rate = First(wallet.display_fx_rate, reply.display_fx_rate),
        };
    }

    /// <summary>
    /// The market is left out of this test: a reply that names only its market must not wipe a good
    /// rate.
    /// </summary>
    static bool SaysNothing(DisplayDto reply) => !reply.display_currency_available && reply.real_country_code.IsBlank()
        && reply.display_country_code.IsBlank() && reply.display_currency_code.IsBlank()
        && reply.display_currency_symbol.IsBlank() && reply.display_fx_rate.IsBlank();

    /// <summary>
    /// The code must be valid as well as equal, so two empty codes do not pass as a match.
    /// </summary>
    static bool IsPlayersCountry(string code) =>
        LudoMivelRealCountryPrefs.IsValidRealCountry(code) && code == LudoMivelRealCountryPrefs.GetRealCountryCode();

    /// <summary>
    /// A rate of 0 or less is refused along with unreadable text, since 0 would show every balance
    /// as nothing.
    /// </summary>
    static bool TryReadRate(string text, out decimal rate) =>
        decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out rate) && rate > 0;

    /// <summary>
    /// The selected country goes before the general one, and the result is empty when neither is
    /// set.
    /// </summary>
    static string Market() =>
        FirstCode(App.Settings.GetText("SELECTED_COUNTRY_CODE"), App.Settings.GetText("COUNTRY_CODE"));

    static string FirstCode(string? first, string? second) => Code(First(first, second));

    /// <summary>
    /// Blank text counts as missing, so a field of mere spaces does not hide the second value.
    /// </summary>
    static string First(string? first, string? second) => (first.IsBlank() ? second : first) ?? "";

    static string Code(string? text) => text?.Trim().ToUpperInvariant() ?? "";
}
