using static LudoMivel.Game.LudoMivelCurrencyFormatter;

namespace LudoMivel.Game;

/// <summary>Clocks and money of the Duel or Arena that the player has chosen, or is playing.</summary>
sealed record MatchTerms(int MatchSeconds, int TurnSeconds, string Entry, string Pool, string First, string Second)
{
    const string Loading = "Loading from backend...", Unknown = "—";

    static readonly MatchTerms Waiting = new(0, 0, Loading, Loading, Loading, Loading);
    static readonly MatchTerms Without = new(0, 0, "No backend entry fee", "No backend prize pool", Unknown, Unknown);

    public static MatchTerms Of(bool arena) => OfStoredMatch() ?? Chosen(arena
        ? Find.First<LudoMivelAAAArenaPanelBackendBinder>(inactive: true)
        : Find.First<LudoMivelAAADuelPanelBackendBinder>(inactive: true));

    static MatchTerms Chosen(HeadToHeadBinder? binder)
    {
        if (binder is null) return Waiting;
        if (binder is { Entries.Count: 0, IsLoading: false }) binder.Refresh();
        var money = binder.TryGetSelectedEntry(out var entry)
            ? new(0, 0, FormatCash(entry.EntryAmount), FormatCash(entry.Pool), FormatCash(entry.First),
                FormatCash(entry.Second))
            : binder.IsLoading ? Waiting : Without;
        return money with { MatchSeconds = binder.MatchTimeSeconds, TurnSeconds = binder.TurnTimeSeconds };
    }

    /// <summary>The board has no lobby to ask.</summary>
    static MatchTerms? OfStoredMatch()
    {
        if (!GameplaySessionData.HasData || Find.First<LudoMivelGameplayCleanUIShell>() is null) return null;
        var (pool, split) = (GameplaySessionData.PrizePoolAmount, LudoMivelHomeDataHub.FindOrCreate().Current);
        return new(GameplaySessionData.MatchTimeSeconds, GameplaySessionData.TurnTimeSeconds,
            Money(GameplaySessionData.EntryFeeAmount), Money(pool),
            Money(pool * (decimal)split.ArenaFirstPercent / 100),
            Money(pool * (decimal)split.ArenaSecondPercent / 100));

        static string Money(decimal amount) =>
            LudoMivelExactMoney.FormatLocal(amount, GameplaySessionData.Currency, GameplaySessionData.CountryCode);
    }
}
