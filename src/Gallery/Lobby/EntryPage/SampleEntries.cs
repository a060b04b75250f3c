/*
 * Keeps the index of the chosen fee and works out the shown amounts from that fee each time they
 * are read. Selecting another fee raises ReferenceChanged, so that listeners read them again.
 */
namespace LudoMivel.Gallery;

/// <summary>Stands in for the panel under an entry page: it can be chosen from, and pays nothing.</summary>
public sealed class SampleEntries(bool arena, params int[] fees) : IEntryReferenceSource
{
    int chosen;

    public event Action? ReferenceChanged;

    public bool ReferenceIsArena => arena;

    public IReadOnlyList<MatchTemplateEntry> ReferenceFees { get; } =
        [.. fees.Select(fee => new MatchTemplateEntry { EntryFee = fee, PlatformFeePercent = 10 })];

    /// <summary>
    /// An index outside the list, or an empty list, gives None instead of throwing.
    /// </summary>
    public MatchTemplateEntry ReferenceSelected => ReferenceFees.ElementAtOrDefault(chosen) ?? MatchTemplateEntry.None;
    public bool ReferenceBusy => false;
    public bool ReferenceFixed => false;
    public bool ReferenceCanPlay => fees.Length > 0;
    public string ReferenceEntry => Times(1);
    /// <summary>
    /// A fee of 50 shows 117 in the arena and 90 otherwise. The 1.8 equals two fees less the 10
    /// percent set above.
    /// </summary>
    public string ReferenceFirst => Times(arena ? 2.34m : 1.8m);
    public string ReferenceSecond => Times(1.26m);
    public string ReferenceAction => "";
    public string ReferenceStatus => "";

    public void ReferenceSelect(int index)
    {
        // Stored before the event is raised, so handlers already see the new choice.
        chosen = index;
        ReferenceChanged?.Invoke();
    }

    public void SetDuelMode() { }

    public void SetArenaMode() { }

    public void ReferencePlay() => OnlyALook.Say();

    public void ReferenceBack() => App.Back.Press();

    string Times(decimal factor) => LudoMivelCurrencyFormatter.FormatLocalCash(ReferenceSelected.EntryFee * factor);
}
