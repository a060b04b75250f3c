/*
 * Derives the sub-mode, flow, tier id and price text of a search from the chosen tier and amount.
 * Remember claims the mode keys and stores the selection, and ClearPendingEliteIdentity releases
 * both under the same source name, so the two must stay paired.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>The tier that one search is for, and what is stored of it for sheet, board and result.</summary>
sealed record EliteTicket(EliteMode Mode, MatchTemplateEntry Tier, decimal Amount, bool IsOnEntryPage)
{
    const string Source = "elite";

    /// <summary>
    /// The other derived values branch on this, so a mode other than Arena is treated as a duel.
    /// </summary>
    public bool IsArena => Mode == EliteMode.Arena;
    public string Submode => IsArena ? "arena" : "duel";
    public FlowMode Flow => IsArena ? FlowMode.EliteArena : FlowMode.EliteDuel;
    public int TierId => LudoMivelAAAEliteEntryTierLoader.ResolveEliteTierId(Tier);
    public string Price => LudoMivelCurrencyFormatter.FormatLocalCash(Amount);

    public void Remember()
    {
        ModeKeys.Claim(Source);
        LudoMivelClassicEliteMatchContext.SetSelection(
            Source, Submode, Tier.EntryFeeId, Tier.TemplateId, Amount, IsOnEntryPage);
    }

    public static void ClearPendingEliteIdentity()
    {
        ModeKeys.Release(Source);
        LudoMivelClassicEliteMatchContext.Release(Source);
    }
}
