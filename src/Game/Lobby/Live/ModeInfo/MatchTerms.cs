namespace LudoMivel.Game;

/// <summary>Clocks and money of the Duel or Arena that the player has chosen, or is playing.</summary>
sealed record MatchTerms(int MatchSeconds, int TurnSeconds, string Entry, string Pool, string First, string Second)
{
    const string Loading = "Loading from backend...", Unknown = "—";

    static readonly MatchTerms Waiting = new(0, 0, Loading, Loading, Loading, Loading);

    public static MatchTerms Of(bool arena) => OfStoredMatch() ?? Waiting;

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
