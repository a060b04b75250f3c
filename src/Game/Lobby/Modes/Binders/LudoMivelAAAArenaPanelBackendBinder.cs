/*
 * Fits the shared binder to the Arena, where the pool is split between two winners. The base class
 * calls CreateEntryView for each template of a loaded configuration, and the start method hands
 * the chosen entry to the shared matchmaking.
 */
namespace LudoMivel.Game;

/// <summary>The Arena's entries and its paid queue.</summary>
[Single]
public sealed class LudoMivelAAAArenaPanelBackendBinder() : HeadToHeadBinder(HeadToHeadMode.Arena)
{
    public sealed record ArenaEntryView : EntryView
    {
        public ArenaEntryView(string buttonName, decimal entryAmount, int pool, int first, int second, int templateId,
            float firstPercent, float secondPercent, int entryFeeId, string subtitle)
            : base(buttonName, entryAmount, pool, templateId, entryFeeId, subtitle) =>
            (First, Second, FirstPercent, SecondPercent) = (first, second, firstPercent, secondPercent);
    }

    public int ArenaMatchTimeSeconds => MatchTimeSeconds;
    public int ArenaTurnTimeSeconds => TurnTimeSeconds;

    public void StartArenaMatchmaking(EntryView entry, Action? onFailedOrStopped) =>
        StartMatchmaking(entry, onFailedOrStopped);

    public override EntryView CreateEntryView(MatchTemplateEntry template)
    {
        var pool = Math.Max(0, template.PrizePool);
        var (one, two) = (Math.Max(0, template.FirstPrizePercent), Math.Max(0, template.SecondPrizePercent));
        // Only the first prize is rounded and the second takes the rest, so both add up to the
        // pool while the first share is at most 100. A half goes to the even number: 65% of 250 is
        // 162.5, giving 162 and 88.
        var first = (int)MathF.Round(one * pool / 100);
        var split = one > 0 && two > 0 ? FormattableString.Invariant($"Top 2: {one:0.##}% / {two:0.##}%") : "";
        return new ArenaEntryView(RowName(template), LudoMivelAAAEntryFeeAmountResolver.Resolve(template), pool, first,
            Math.Max(0, pool - first), template.TemplateId, one, two, template.EntryFeeId, template.Subtitle.Or(split));
    }
}
