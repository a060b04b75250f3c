namespace LudoMivel.Game;

/// <summary>A ticket back into a paid match that still runs; good for some minutes, also over a restart.</summary>
public static class GameplayResumeState
{
    const string Pending = "LW_GAMEPLAY_RESUME_PENDING";
    const string Scene = "LW_GAMEPLAY_RESUME_SCENE";
    const string Match = "LW_GAMEPLAY_RESUME_MATCH_ID";
    const string Seat = "resume_seat_no";
    const string SeatLeft = "resume_seat_left";
    const string FastOnce = "LW_GAMEPLAY_RESUME_FAST_RECONNECT_ONCE";

    static readonly StoredDeadline Until = new("LW_GAMEPLAY_RESUME_UNTIL_TICKS");
    static readonly StoredOwner Owner = new("LW_GAMEPLAY_RESUME_USER_ID");

    /// <summary>Another player's ticket waits until that player is back.</summary>
    public static bool HasPendingResume => App.Settings.GetInt(Pending) == 1 && !Owner.IsAnother;

    public static string ResumeSceneName => App.Settings.GetText(Scene);
    public static string ResumeMatchId => App.Settings.GetText(Match);
    public static bool IsSeatLeft => App.Settings.GetInt(SeatLeft) == 1;

    /// <summary>Writes a ticket that outlasts the match by two minutes, within 1 to 15 minutes from now.</summary>
    public static void MarkPending(string? sceneName, string? matchId, int seatNo, int secondsLeft)
    {
        App.Settings.SetInt(Pending, 1);
        App.Settings.SetText(Scene, sceneName);
        App.Settings.SetText(Match, matchId);
        Until.SetIn(Math.Clamp(secondsLeft + 120L, 60, 900));
        Owner.Claim();
        App.Settings.SetInt(Seat, seatNo);
        App.Settings.Save();
        OpenEntry.Close();
    }

    public static void RequestFastReconnectOnce()
    {
        App.Settings.SetInt(FastOnce, 1);
        App.Settings.Save();
    }

    /// <summary>
    /// Whether the ticket holds, for any scene or the named one. A late one, or one for another match than the stored
    /// one, is torn up; the late one leaves its match's result pending.
    /// </summary>
    public static bool CanResumeNow(string? expectedScene = null)
    {
        if (!HasPendingResume) return false;
        if (Until.IsAhead)
        {
            if (!expectedScene.IsBlank() && expectedScene != ResumeSceneName) return false;
            var (ticket, current) = (ResumeMatchId, GameplaySessionData.MatchId);
            if (!GameplaySessionData.HasData || ticket.IsBlank() || current.IsBlank() || ticket == current) return true;
        }
        else if (!Until.IsPast) return false;
        else if (!ResumeMatchId.IsBlank()) PendingMatchResultState.SetPending(ResumeMatchId);
        Clear();
        return false;
    }

    public static void Clear()
    {
        foreach (var key in (string[])[Pending, Scene, Match, Seat, "resume_skip_count", SeatLeft, FastOnce])
            App.Settings.Delete(key);
        Until.Forget();
        Owner.Forget();
        App.Settings.Save();
    }
}
