namespace LudoMivel.Game;

/// <summary>The display fields of a wallet or entry reply; the rate comes as a text.</summary>
sealed class DisplayDto
{
    public bool display_currency_available;
    public string market_code = "", country_code = "", real_country_code = "", display_country_code = "",
        display_currency_code = "", display_currency_symbol = "", display_fx_rate = "";

    /// <summary>The same fields once more; they win when it says anything about the display.</summary>
    public DisplayDto? wallet;
}
