/*
 * Fits the shared binder to the Duel, whose rows carry one pool and no split. The base class calls
 * CreateEntryView while it applies a loaded configuration.
 */
namespace LudoMivel.Game;

/// <summary>The Duel's entries and its paid queue.</summary>
[Single]
public sealed class LudoMivelAAADuelPanelBackendBinder() : HeadToHeadBinder(HeadToHeadMode.Duel)
{
    public sealed record DuelEntryView(
        string ButtonName, decimal EntryAmount, int Pool, int TemplateId, int EntryFeeId, string Subtitle)
        : EntryView(ButtonName, EntryAmount, Pool, TemplateId, EntryFeeId, Subtitle);

    public int DuelMatchTimeSeconds => MatchTimeSeconds;
    public int DuelTurnTimeSeconds => TurnTimeSeconds;

    public void StartDuelMatchmaking(EntryView entry, Action? onFailedOrStopped) =>
        StartMatchmaking(entry, onFailedOrStopped);

    /// <summary>
    /// The resolver supplies the amount because EntryFee is whole: a captured exact fee wins, and
    /// EntryFee is the fallback.
    /// </summary>
    public override EntryView CreateEntryView(MatchTemplateEntry template) =>
        new DuelEntryView(RowName(template), LudoMivelAAAEntryFeeAmountResolver.Resolve(template), template.PrizePool,
            template.TemplateId, template.EntryFeeId, template.Subtitle);
}
