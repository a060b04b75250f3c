/*
 * Checks how country, market, language, currency and phone prefix are normalised, stored and read
 * back. The helpers under test are static and share App.Settings, so a test first writes keys or
 * calls a setter and then compares what the other readers make of them. Most expectations stand in
 * data rows, and a row's refusals matter as much as its results. xUnit builds the class anew for
 * each row, so each one runs with its own TestApp and disposes it afterwards.
 */
namespace LudoMivel.Game.Tests.AppArea;

public sealed class CountryTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    // Four rules on purpose: the market, the country a player lives in, the country in force, and the session's.
    [Theory]
    [InlineData(" gm ", "GM", "GM", "GM", "GM")]
    [InlineData("IN", "INTL", "IN", "IN", "IN")]
    [InlineData("Others", "INTL", "", "INTL", "OTHERS")]
    [InlineData("global", "GL", "", "INTL", "GLOBAL")]
    [InlineData("NGA", "NG", "", "NG", "NGA")]
    [InlineData("Gambia", "GA", "", "GM", "GM")]
    [InlineData("The Gambia", "TH", "", "", "GM")]
    [InlineData("G1", "G1", "", "G1", "G1")]
    [InlineData(null, "", "", "", "GM")]
    public void Every_reader_has_its_own_rule_for_countries(string? value, string market, string real, string inForce,
        string session)
    {
        // The three readers part ways on the same text: "Gambia" gives the market GA, no real
        // country at all, and GM in force. Merging two of them would change at least one row.
        Assert.Equal((market, real, inForce), (LudoMivelOnboardingPrefs.NormalizeCountryCode(value),
            LudoMivelRealCountryPrefs.NormalizeRealCountryCode(value),
            LudoMivelRuntimeFallbackResolver.NormalizeCountryCode(value)));
        // The null row is passed on purpose, hence the "!". The session turns it into GM, where
        // the other three readers return an empty text.
        LudoMivelSession.CountryCode = value!;
        Assert.Equal(session, LudoMivelSession.CountryCode);
    }

    /// <summary>
    /// The chosen code may be one that the app doesn't speak: "fr-SN" is kept as "fr-sn" but spoken
    /// as "fr", and SetLanguage still refuses it.
    /// </summary>
    [Theory]
    [InlineData("Français", "fr", "fr", true)]
    [InlineData("ENG", "en", "en", true)]
    [InlineData("wolof", "wo", "en", false)]
    [InlineData("fr-SN", "fr-sn", "fr", false)]
    [InlineData("sw", "sw", "en", false)]
    public void The_app_speaks_two_languages(string value, string chosen, string spoken, bool accepted)
    {
        Assert.Equal(chosen, LudoMivelOnboardingPrefs.NormalizeLanguageCode(value));
        Assert.Equal(spoken, LudoWyvornLocalizationManager.NormalizeLanguageCode(value));
        Assert.Equal(accepted, LudoMivelOnboardingPrefs.SetLanguage(value));
        // The test never calls EnsureExists itself, so an Instance has to be there once a language
        // was accepted.
        if (accepted) Assert.Equal(spoken, LudoWyvornLocalizationManager.Instance!.CurrentLanguage);
    }

    /// <summary>
    /// In "stored", an empty part leaves only its space, so two spaces mean that all three are
    /// empty. A refusal can still write something: INTL without a real country stores the code and
    /// "Others", but no currency.
    /// </summary>
    [Theory]
    [InlineData("", "GMB", "Foo", true, "GM The Gambia GMD")]
    [InlineData("SN", "NG", "", true, "NG Nigeria NGN")]
    [InlineData("IN", "International", "", true, "INTL India USD")]
    [InlineData("", "INTL", "", false, "INTL Others ")]
    [InlineData("GM", "INTL", "", false, " The Gambia GMD")]
    [InlineData("", "Gambia", "", false, "  ")]
    public void Market_country_and_currency_change_together(
        string real, string market, string name, bool complete, string stored)
    {
        // The real country has to be saved first, because SetCountry's answer depends on it: INTL
        // is complete with IN behind it, and incomplete with none or with GM.
        if (real != "") LudoMivelRealCountryPrefs.Save(real, "", LudoMivelRealCountryPrefs.MarketFromRealCountry(real));
        Assert.Equal(complete, LudoMivelOnboardingPrefs.SetCountry(market, name));
        Assert.Equal(stored, $"{LudoMivelOnboardingPrefs.GetCountryCode()} {App.Settings.GetText("PLAYER_COUNTRY")} "
            + App.Settings.GetText("WALLET_CURRENCY"));
        Assert.Equal(complete, LudoMivelOnboardingPrefs.HasValidCountry);
    }

    /// <summary>
    /// A refused pair stores none of the four keys, which the three joining spaces show. GM is
    /// refused under INTL and SN under a market of its own, while the unknown ZZ passes and serves
    /// as its own name.
    /// </summary>
    [Theory]
    [InlineData("SN", "", "INTL ", "SN Senegal INTL USD")]
    [InlineData("RE", "", "INTL", "RE Réunion INTL USD")]
    [InlineData("ZZ", "", "INTL", "ZZ ZZ INTL USD")]
    [InlineData("SN", "Sénégal", "SN", "   ")]
    [InlineData("GM", "", "INTL", "   ")]
    [InlineData("GMB", "", "GM", "   ")]
    public void A_country_outside_its_market_is_refused(string real, string name, string market, string stored)
    {
        LudoMivelRealCountryPrefs.Save(real, name, market);
        Assert.Equal(stored, string.Join(' ',
            new[] { "REAL_COUNTRY_CODE", "REAL_COUNTRY_NAME", "MARKET_CODE", "PLAYER_CURRENCY" }
            .Select(key => App.Settings.GetText(key))));
    }

    [Fact]
    public void Older_keys_still_tell_the_market_and_language()
    {
        // The blank value has to count as missing, or the older lower-case key would never be
        // asked.
        App.Settings.SetText("COUNTRY_CODE", " ");
        App.Settings.SetText("country_code", "NG");
        App.Settings.SetText("PLAYER_LANGUAGE", "French");
        Assert.Equal(("NG", "fr"),
            (LudoMivelOnboardingPrefs.GetCountryCode(), LudoMivelOnboardingPrefs.GetLanguageCode()));
    }

    [Fact]
    public void The_onboarding_ends_with_both_choices()
    {
        Assert.False(LudoMivelOnboardingPrefs.SetCountryAndLanguage("GM", "de"));
        // The refused language doesn't undo the country, which is stored already; only the flag
        // waits for both.
        Assert.Equal(("GM", 0), (LudoMivelOnboardingPrefs.GetCountryCode(), App.Settings.GetInt("ONBOARDING_DONE")));
        Assert.True(LudoMivelOnboardingPrefs.SetCountryAndLanguage("NG", "fr"));
        Assert.Equal(1, App.Settings.GetInt("ONBOARDING_DONE"));
    }

    /// <summary>
    /// A played currency outranks the country: SN alone gives XOF, with USD played it gives USD. KE
    /// yields no code and no sign, while GMD comes only when nothing at all is given.
    /// </summary>
    [Theory]
    [InlineData("₦", "", "", "NGN", "₦2.5")]
    [InlineData("cfa", "", "", "XOF", "CFA2.5")]
    [InlineData("", "SN", "", "XOF", "CFA2.5")]
    [InlineData("", "SN", "USD", "USD", "$2.5")]
    [InlineData("", "KE", "", "", "2.5")]
    [InlineData("", "", "", "GMD", "D2.5")]
    public void A_stored_match_outranks_the_preferred_country(
        string currency, string country, string played, string code, string text)
    {
        App.Settings.SetText("GAMEPLAY_SESSION_CURRENCY", played);
        Assert.Equal(code, LudoMivelRuntimeFallbackResolver.ResolveCurrencyCode(currency, country));
        // A decimal keeps its last zero, so 2.50 also proves that the compact form drops it.
        Assert.Equal(text, LudoMivelRuntimeFallbackResolver.FormatCompactMoney(2.50m, currency, country));
        // Asking for a sign makes nobody a Gambian.
        Assert.Equal("", LudoMivelOnboardingPrefs.GetCountryCode());
    }

    /// <summary>
    /// Case and outer spaces don't matter, but a three-letter code isn't shortened: GMB finds
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(" gm", "+220")]
    [InlineData("JM", "+1")]
    [InlineData("VA", "+39")]
    [InlineData("XK", "")]
    [InlineData("GMB", "")]
    [InlineData(null, "")]
    public void Phone_numbers_begin_with_their_country(string? code, string prefix) =>
        Assert.Equal(prefix, LudoMivelCountryCallingCodeDirectory.Resolve(code));

    [Fact]
    public void The_list_of_other_countries_is_in_order()
    {
        var list = LudoMivelRealCountryPrefs.BuildOtherCountries();
        Assert.Equal((194, new("AF", "Afghanistan"), new("ZW", "Zimbabwe")), (list.Count, list[0], list[^1]));
        // The order is ordinal, not by a culture, so a name beginning with Å would sort behind
        // Zimbabwe and break the check above as well.
        Assert.Equal(list.OrderBy(country => country.Name, StringComparer.OrdinalIgnoreCase), list);
        Assert.All(list, country => Assert.True(LudoMivelCountryCallingCodeDirectory.Has(country.Code)));
    }
}
