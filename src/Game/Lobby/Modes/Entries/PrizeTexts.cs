namespace LudoMivel.Game;

/// <summary>An entry's prizes as money: the backend's exact figures where it gave them, else our own.</summary>
public sealed record PrizeTexts(string Pool, string First, string Second)
{
    public static PrizeTexts Of(int entryFeeId, int templateId, int pool, int first, int second)
    {
        LudoMivelAAAClassicExactPrizeCache.TryGet(entryFeeId, templateId,
            out var exactPool, out var exactFirst, out var exactSecond, out var currency);
        return new(Format(exactPool, pool), Format(exactFirst, first), Format(exactSecond, second));

        // Empty where nothing is known: a whole number says too little in the international market.
        string Format(decimal exact, int workedOut) =>
            exact > 0 ? LudoMivelExactMoney.FormatLocal(exact, currency, LudoMivelSession.CountryCode)
            : workedOut < 1 || LudoMivelSession.CountryCode == "INTL" ? ""
            : LudoMivelCurrencyFormatter.FormatCash(workedOut);
    }
}
