/*
 * Writes the prize texts of a Duel or Arena sheet from the amounts that Lookup finds for the free
 * match or the current selection. All three labels are written each time: with the prize, with a
 * dash when the mode has one that is not known, or empty when the label belongs to another mode.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>The exact prize of the chosen entry, on the sheet.</summary>
static class SheetPrize
{
    const string Unknown = "—";

    /// <summary>The sheet is used again and again, so what the mode has no use for is emptied.</summary>
    public static void ApplyExactMatchFlowPrize(Node panel, FlowMode mode)
    {
        // With no prize the currency is null, so Cash may only be called once pool is known to be
        // above 0.
        var (pool, first, second, currency) = mode.IsSolo ? default : Lookup(mode);
        string Cash(decimal amount) => LudoMivelExactMoney.FormatLocal(amount, currency, LudoMivelSession.CountryCode);
        var prize = pool > 0 ? Cash(pool) : Unknown;
        var split = pool > 0 && first > 0 && second > 0 ? $"1st {Cash(first)} • 2nd {Cash(second)}" : Unknown;
        panel.Put("DuelMatchFlowPrizeText", mode.Seats == 2 ? prize : "");
        panel.Put("ArenaMatchFlowPrizeText", mode.IsArena ? prize : "");
        panel.Put("ArenaMatchFlowSplitText", mode.IsArena ? split : "");
    }

    static (decimal Pool, decimal First, decimal Second, string Currency) Lookup(FlowMode mode)
    {
        if (DisplaysFreeMatch && LudoMivelPracticeModeService.Instance?.State is { } academy)
            return ((decimal)academy.WinnerRewardAmount, 0, 0, academy.RewardCurrencyCode);
        var chosen = LudoMivelClassicEliteMatchContext.ReadSelection();
        // The selection may be of the other kind than this mode, and its prize must not show here.
        if (!chosen.IsValid || chosen.IsElite != mode.IsElite) return default;
        var (feeId, templateId) = (chosen.EntryFeeId, chosen.TemplateId);
        // Elite prizes are looked up by a single id, the fee's or else the template's; classic
        // ones by both.
        var isKnown = mode.IsElite
            ? LudoMivelAAAEliteExactPrizeCache.TryGet(feeId > 0 ? feeId : templateId, out var pool, out var first,
                out var second, out var currency)
            : LudoMivelAAAClassicExactPrizeCache.TryGet(feeId, templateId, out pool, out first, out second,
                out currency);
        if (isKnown && pool > 0) return (pool, first, second, currency);
        Log.Warning($"[MatchFlowExactPrize] No exact prize. source={chosen.Source} submode={chosen.Submode} "
            + $"entryFeeId={feeId} templateId={templateId}");
        return default;
    }
}
