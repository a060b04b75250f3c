using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Hands an Elite match from the queue over to the board.</summary>
static class EliteLaunch
{
    /// <summary>Stores all that the board's scene reads. Answers what is wrong, or nothing.</summary>
    public static string? Store(MatchmakingResponse reply, EliteTicket ticket)
    {
        if (reply.data is not { } match) return "Elite match data is incomplete.";
        var mode = ticket.IsArena ? HeadToHeadMode.Arena : HeadToHeadMode.Duel;
        (match.mode, match.max_players) = (mode.Word, mode.Seats);
        if (match.entry_fee < 1) match.entry_fee = LudoMivelAAAEntryFeeAmountResolver.ToLegacyWhole(ticket.Amount);
        if (match.prize_pool < 1) match.prize_pool = ResolvePrizePool(ticket, mode.Seats);
        if (match.winner_count < 1) match.winner_count = mode.Winners;
        if (match.match_time_seconds < 1) match.match_time_seconds = mode.MatchSeconds;
        if (match.turn_time_seconds < 1) match.turn_time_seconds = 12;
        match.country_code = match.country_code.Or(LudoMivelSession.CountryCode);

        LocalCupSessionData.Clear();
        GlobalCombatSessionData.Clear();
        GameplaySessionData.Clear();
        if (!GameplaySessionData.LoadFromMatchmakingResponse(reply))
            return "Elite gameplay session could not be prepared.";

        var (first, second) =
            ticket.IsArena ? (ticket.Tier.FirstPrizePercent, ticket.Tier.SecondPrizePercent) : (100, 0);
        LudoMivelAAAGameModeEntryConfigLoader.NormalizePrizeSharePair(ref first, ref second, 65, 35);
        MatchmakingSelectionSession
            .SetPrizeRules("0", mode.Winners, Percent(first), Percent(second), "0", "score_then_position");
        ModeEntryGameplayHandoff.MarkReadyForGameplay();
        ticket.Remember();
        return null;
    }

    static int ResolvePrizePool(EliteTicket ticket, int seats)
    {
        var tier = ticket.Tier;
        if (tier.PrizePool > 0) return tier.PrizePool;
        var kept = tier.PlatformFeePercent > 0 ? Math.Min((decimal)tier.PlatformFeePercent, 100) : 10;
        var pool = ticket.Amount * (tier.MaxPlayers > 0 ? tier.MaxPlayers : seats) * (1 - kept / 100);
        return ReplyObjects.Cut(Math.Round(pool, MidpointRounding.AwayFromZero));
    }

    static string Percent(float share) => share.ToString("0.##", CultureInfo.InvariantCulture);
}
