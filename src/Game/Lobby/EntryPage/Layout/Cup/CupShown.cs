namespace LudoMivel.Game;

/// <summary>What the cup's screen tells its layout.</summary>
/// <param name="Event">None while the open tab has no event.</param>
public sealed record CupShown(CupTab Tab, CupShown.CupEvent? Event = null, string Message = "", bool IsBusy = false)
{
    /// <param name="Status">None when the backend names none.</param>
    public sealed record CupEvent(
        string Title, string? Status, int EntryId, int AttemptsUsed, string EntryNote, string Schedule,
        string CurrencySymbol, string CurrencyCode, string PrizePool, IReadOnlyList<Leader> Leaders);

    public sealed record Leader(string Name, string Score, int Rank);
}
