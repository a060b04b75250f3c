namespace LudoMivel.Game;

/// <summary>The answer to a request for a price. Its token is never stored, logged or shown.</summary>
sealed record EliteQuoteResponse(bool success, string? quote_token,
    EliteQuoteResponse.EliteQuoteData? data, EliteQuoteResponse.EliteQuoteData? quote)
{
    public sealed record EliteQuoteData(string? quote_token, string? local_entry_amount);

    public string Token => Words.FirstNonEmpty(quote_token, data?.quote_token, quote?.quote_token);

    public string Amount => (data?.local_entry_amount).Or(quote?.local_entry_amount ?? "");
}
