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
        MatchedGame.FillGaps(match, mode, LudoMivelAAAEntryFeeAmountResolver.ToLegacyWhole(ticket.Amount),
            ResolvePrizePool(ticket, mode.Seats));
        if (!MatchedGame.TryLoad(reply)) return "Elite gameplay session could not be prepared.";
        MatchedGame.MarkReady(mode, (ticket.Tier.FirstPrizePercent, ticket.Tier.SecondPrizePercent), (65, 35));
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
}
