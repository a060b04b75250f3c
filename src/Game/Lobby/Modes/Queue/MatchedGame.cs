using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Hands a match from the queue over to the board.</summary>
static class MatchedGame
{
    /// <summary>Stores all that the board's scene reads; false for a match that is not complete.</summary>
    public static bool Store(MatchmakingResponse reply, HeadToHeadBinder binder, EntryView entry)
    {
        if (reply.data is { } match)
            FillGaps(match, binder.Mode, entry.Entry, entry.Pool, binder.MatchTimeSeconds, binder.TurnTimeSeconds);
        if (!TryLoad(reply)) return false;
        var room = GameplaySessionData.NetworkSessionName.Or(GameplaySessionData.RoomName)
            .Or(GameplaySessionData.MatchCode);
        Keep("active_match_id", GameplaySessionData.MatchId);
        Keep("resume_match_id", GameplaySessionData.MatchId);
        Keep("resume_room_code", room);
        Keep("resume_gameplay_scene", binder.GameplayScene);
        MarkReady(binder.Mode, (entry.FirstPercent, entry.SecondPercent),
            (binder.ArenaFirstPercent, binder.ArenaSecondPercent));
        App.Settings.Save();
        return true;
    }

    public static void FillGaps(MatchmakingResponseData match, HeadToHeadMode mode, int fee, int pool,
        int matchSeconds = 0, int turnSeconds = 0)
    {
        match.mode = match.mode.Or(mode.Word);
        match.country_code = match.country_code.Or(LudoMivelSession.CountryCode);
        if (match.max_players < 1) match.max_players = mode.Seats;
        if (match.entry_fee < 1) match.entry_fee = fee;
        if (match.prize_pool < 1) match.prize_pool = pool;
        if (match.winner_count < 1) match.winner_count = mode.Winners;
        if (match.match_time_seconds < 1)
            match.match_time_seconds = matchSeconds > 0 ? matchSeconds : mode.MatchSeconds;
        if (match.turn_time_seconds < 1) match.turn_time_seconds = turnSeconds > 0 ? turnSeconds : MatchClocks.Turn;
    }

    /// <summary>Replaces whatever run or match was stored.</summary>
    public static bool TryLoad(MatchmakingResponse reply)
    {
        LocalCupSessionData.Clear();
        GlobalCombatSessionData.Clear();
        GameplaySessionData.Clear();
        return GameplaySessionData.LoadFromMatchmakingResponse(reply);
    }

    /// <summary>Stores the winners' shares; the usual ones stand in for those that an Arena's entry lacks.</summary>
    public static void MarkReady(HeadToHeadMode mode, (float First, float Second) own,
        (float First, float Second) usual)
    {
        var (first, second) = (own.First > 0 ? own.First : usual.First, own.Second > 0 ? own.Second : usual.Second);
        LudoMivelAAAGameModeEntryConfigLoader.NormalizePrizeSharePair(ref first, ref second, usual.First, usual.Second);
        if (!mode.IsArena) (first, second) = (100, 0);
        MatchmakingSelectionSession
            .SetPrizeRules("0", mode.Winners, Percent(first), Percent(second), "0", "score_then_position");
        ModeEntryGameplayHandoff.MarkReadyForGameplay();
    }

    static string Percent(float share) => share.ToString("0.##", CultureInfo.InvariantCulture);

    static void Keep(string key, string value)
    {
        if (!value.IsBlank()) App.Settings.SetText(key, value);
    }
}
