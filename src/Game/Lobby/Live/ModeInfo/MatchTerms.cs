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
        if (!GameplaySessionData.HasData || !ModeInfoData.IsOnBoard) return null;
        var (pool, (first, second)) = (GameplaySessionData.PrizePoolAmount, StoredShares());
        return new(GameplaySessionData.MatchTimeSeconds, GameplaySessionData.TurnTimeSeconds,
            Money(GameplaySessionData.EntryFeeAmount), Money(pool),
            Money(pool * first / 100), Money(pool * second / 100));

        static string Money(decimal amount) =>
            LudoMivelExactMoney.FormatLocal(amount, GameplaySessionData.Currency, GameplaySessionData.CountryCode);
    }

    /// <summary>An entry may have shares of its own. A match that no queue here has launched gets the usual.</summary>
    static (decimal First, decimal Second) StoredShares()
    {
        if (MatchmakingSelectionSession.GetWinnerCount() == 2)
            return (LudoMivelExactMoney.Parse(MatchmakingSelectionSession.GetFirstPrizePercent()),
                LudoMivelExactMoney.Parse(MatchmakingSelectionSession.GetSecondPrizePercent()));
        var usual = LudoMivelHomeDataHub.FindOrCreate().Current;
        return ((decimal)usual.ArenaFirstPercent, (decimal)usual.ArenaSecondPercent);
    }
}
