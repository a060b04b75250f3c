namespace LudoMivel.Game.Tests.CoreArea;

public sealed class MoneyTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("1000", "1,000")]
    [InlineData("1000.5", "1,000.50")]
    [InlineData(" 1,234.567 ", "1,234.57")]
    [InlineData("0.005", "0.01")]
    [InlineData("2.345", "2.35")]
    [InlineData("-12", "0")]
    [InlineData("12-", "0")]
    [InlineData("1e3", "0")]
    [InlineData("abc", "0")]
    [InlineData("", "0")]
    [InlineData(null, "0")]
    public void Backend_amounts_are_read_exactly(string? raw, string number) =>
        Assert.Equal(number, LudoMivelExactMoney.Number(LudoMivelExactMoney.Parse(raw)));

    [Theory]
    [InlineData("GMD", "", "D 250")]
    [InlineData("USD", "", "$250")]
    [InlineData("cfa", "", "CFA 250")]
    [InlineData("EUR", "KE", "EUR 250")]
    [InlineData("", "KE", "250")]
    [InlineData("", "NG", "₦250")]
    public void An_amount_stands_beside_its_sign(string currency, string country, string text) =>
        Assert.Equal(text, LudoMivelExactMoney.FormatLocal(250, currency, country));

    [Theory]
    [InlineData("Win D1500 today", "Win D1,500 today")]
    [InlineData(" 3 winners share ₦2500.5", "3 winners share ₦2,500.50")]
    [InlineData(" free ", "free")]
    [InlineData(" ", " ")]
    public void The_last_number_of_a_label_is_money(string label, string text) =>
        Assert.Equal(text, LudoMivelExactMoney.NormalizeCashLabel(label));

    [Theory]
    [InlineData("$", "USD", "$")]
    [InlineData("D", "GMD", "D ")]
    [InlineData("GH¢", "", "₵")]
    [InlineData("x", "ghs", "₵")]
    [InlineData("৳", "BDT", "BDT ")]
    [InlineData(" ", "KES", "KES ")]
    [InlineData("KSh", "KES", "KSh ")]
    [InlineData(null, null, "")]
    public void A_sign_keeps_its_distance_when_it_is_a_word(string? symbol, string? currency, string prefix) =>
        Assert.Equal(prefix, LudoMivelCurrencyFormatter.Prefix(symbol, currency));

    [Fact]
    public void Home_markets_read_their_own_currency()
    {
        Assert.Equal("D 1,250.50", LudoMivelCurrencyFormatter.FormatCash(1250.5m));
        App.Settings.SetText("COUNTRY_CODE", "NG");
        Assert.Equal("₦-3", LudoMivelCurrencyFormatter.FormatLocalCash(-3));
    }

    const string Rate = """
        "display_currency_available": true, "real_country_code": "sn", "display_country_code": "SN",
        "display_currency_code": "usd", "display_currency_symbol": "$", "display_fx_rate": "1.5"
        """;

    [Fact]
    public void International_players_read_their_own_currency_or_none()
    {
        LudoMivelRealCountryPrefs.Save("SN", "", "INTL");
        LudoMivelOnboardingPrefs.SetCountry("INTL");
        Assert.Equal("--", LudoMivelCurrencyFormatter.FormatCash(10));

        LudoMivelCurrencyFormatter.CaptureBackendDisplayContext($$"""{"market_code": "intl", {{Rate}}}""");
        Assert.Equal(("$15", "$15.02", "$10"), (LudoMivelCurrencyFormatter.FormatCash(10),
            LudoMivelCurrencyFormatter.FormatCash(10.01m), LudoMivelCurrencyFormatter.FormatLocalCash(10)));

        foreach (var silent in (string[])["", "<html>", "{}", """{"market_code": "GM", "display_fx_rate": "9"}"""])
            LudoMivelCurrencyFormatter.CaptureBackendDisplayContext(silent);
        Assert.Equal("$15", LudoMivelCurrencyFormatter.FormatCash(10));

        LudoMivelRealCountryPrefs.Save("KE", "", "INTL");
        Assert.Equal("--", LudoMivelCurrencyFormatter.FormatCash(10));
    }

    [Theory]
    [InlineData("""{"market_code": "INTL", "wallet": {"real_country_code": "SN"}, RATE}""", "--")]
    [InlineData("""{"market_code": "GM", "wallet": {"country_code": "INTL", RATE}}""", "$15")]
    [InlineData("""{"market_code": "INTL", RATE, "real_country_code": "KE"}""", "--")]
    [InlineData("""{"market_code": "INTL", RATE, "display_fx_rate": "0"}""", "--")]
    [InlineData("""{"market_code": "INTL", RATE, "display_fx_rate": 2}""", "$20")]
    [InlineData("""{"market_code": "INTL", RATE, "display_fx_rate": "0.0125"}""", "$0.13")]
    public void A_rate_holds_for_the_country_it_was_made_for(string reply, string shown)
    {
        LudoMivelRealCountryPrefs.Save("SN", "", "INTL");
        LudoMivelOnboardingPrefs.SetCountry("INTL");
        LudoMivelCurrencyFormatter.CaptureBackendDisplayContext(reply.Replace("RATE", Rate));
        Assert.Equal(shown, LudoMivelCurrencyFormatter.FormatCash(10));
    }
}
