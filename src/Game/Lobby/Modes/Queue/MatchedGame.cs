using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Hands a match from the queue over to the board.</summary>
static class MatchedGame
{
    const int TurnSeconds = 12;

    /// <summary>Stores all that the board's scene reads; false for a match that is not complete.</summary>
    public static bool Store(MatchmakingResponse reply, HeadToHeadBinder binder, EntryView entry)
    {
        if (reply.data is { } match) FillGaps(match, binder, entry);
        LocalCupSessionData.Clear();
        GlobalCombatSessionData.Clear();
        GameplaySessionData.Clear();
        if (!GameplaySessionData.LoadFromMatchmakingResponse(reply)) return false;
        var room = GameplaySessionData.NetworkSessionName.Or(GameplaySessionData.RoomName)
            .Or(GameplaySessionData.MatchCode);
        Keep("active_match_id", GameplaySessionData.MatchId);
        Keep("resume_match_id", GameplaySessionData.MatchId);
        Keep("resume_room_code", room);
        Keep("resume_gameplay_scene", binder.GameplayScene);
        var (first, second) = binder.Mode.IsArena ? ArenaShares(binder, entry) : (100, 0);
        MatchmakingSelectionSession
            .SetPrizeRules("0", binder.Mode.Winners, Percent(first), Percent(second), "0", "score_then_position");
        ModeEntryGameplayHandoff.MarkReadyForGameplay();
        App.Settings.Save();
        return true;
    }

    static void FillGaps(MatchmakingResponseData match, HeadToHeadBinder binder, EntryView entry)
    {
        var mode = binder.Mode;
        match.mode = match.mode.Or(mode.Word);
        match.country_code = match.country_code.Or(LudoMivelSession.CountryCode);
        if (match.max_players < 1) match.max_players = mode.Seats;
        if (match.entry_fee < 1) match.entry_fee = entry.Entry;
        if (match.prize_pool < 1) match.prize_pool = entry.Pool;
        if (match.winner_count < 1) match.winner_count = mode.Winners;
        if (match.match_time_seconds < 1)
            match.match_time_seconds = binder.MatchTimeSeconds > 0 ? binder.MatchTimeSeconds : mode.MatchSeconds;
        if (match.turn_time_seconds < 1)
            match.turn_time_seconds = binder.TurnTimeSeconds > 0 ? binder.TurnTimeSeconds : TurnSeconds;
    }

    static (float, float) ArenaShares(HeadToHeadBinder binder, EntryView entry)
    {
        var (usualFirst, usualSecond) = (binder.ArenaFirstPercent, binder.ArenaSecondPercent);
        var first = entry.FirstPercent > 0 ? entry.FirstPercent : usualFirst;
        var second = entry.SecondPercent > 0 ? entry.SecondPercent : usualSecond;
        LudoMivelAAAGameModeEntryConfigLoader.NormalizePrizeSharePair(ref first, ref second, usualFirst, usualSecond);
        return (first, second);
    }

    static string Percent(float share) => share.ToString("0.##", CultureInfo.InvariantCulture);

    static void Keep(string key, string value)
    {
        if (!value.IsBlank()) App.Settings.SetText(key, value);
    }
}
