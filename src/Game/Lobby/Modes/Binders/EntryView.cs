namespace LudoMivel.Game;

/// <summary>A Duel or Arena entry as its panel lists it and its queue pays it.</summary>
public abstract record EntryView(
    string ButtonName, decimal EntryAmount, int Pool, int TemplateId, int EntryFeeId, string Subtitle)
{
    public decimal EntryAmount { get; } = LudoMivelAAAEntryFeeAmountResolver.Normalize(EntryAmount);

    /// <summary>The fee as a whole number; 0 for one with a fraction.</summary>
    public int Entry => LudoMivelAAAEntryFeeAmountResolver.ToLegacyWhole(EntryAmount);

    public int EffectiveFeeId => EntryFeeId > 0 ? EntryFeeId : Math.Max(0, TemplateId);

    public int First { get; protected init; } = Pool;
    public int Second { get; protected init; }
    public float FirstPercent { get; protected init; } = 100;
    public float SecondPercent { get; protected init; }

    /// <summary>The prizes as they are paid, to the cent.</summary>
    public PrizeTexts Prizes => PrizeTexts.Of(EntryFeeId, TemplateId, Pool, First, Second);
}
