namespace LudoMivel.Game;

/// <summary>
/// One paid entry as the backend offers it, in whole amounts; <see cref="LudoMivelAAAEntryFeeAmountResolver"/> knows
/// the exact fee.
/// </summary>
public sealed record MatchTemplateEntry(
    int TemplateId = 0, int EntryFeeId = 0, string? Mode = "", int EntryFee = 0, int PrizePool = 0,
    float PlatformFeePercent = 0, int MaxPlayers = 0, int MatchTimeSeconds = 0, int TurnTimeSeconds = 0,
    float FirstPrizePercent = 0, float SecondPrizePercent = 0, string? Subtitle = "",
    int FirstPrizeAmount = 0, int SecondPrizeAmount = 0)
{
    /// <summary>Stands where there is no entry.</summary>
    public static readonly MatchTemplateEntry None = new();

    public string Mode { get; } = Mode ?? "";
    public string Subtitle { get; } = Subtitle ?? "";

    /// <summary>A tier of Elite, whose ids are its own.</summary>
    public bool IsElite { get; init; }
}
