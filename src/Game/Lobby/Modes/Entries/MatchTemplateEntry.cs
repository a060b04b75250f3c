namespace LudoMivel.Game;

/// <summary>
/// One paid entry as the backend offers it, in whole amounts; <see cref="LudoMivelAAAEntryFeeAmountResolver"/> knows
/// the exact fee.
/// </summary>
public readonly record struct MatchTemplateEntry(
    int TemplateId, int EntryFeeId, string? Mode, int EntryFee, int PrizePool, float PlatformFeePercent,
    int MaxPlayers, int MatchTimeSeconds, int TurnTimeSeconds, float FirstPrizePercent, float SecondPrizePercent,
    string? Subtitle, int FirstPrizeAmount = 0, int SecondPrizeAmount = 0)
{
    public string Mode { get => field ?? ""; } = Mode ?? "";
    public string Subtitle { get => field ?? ""; } = Subtitle ?? "";
}
