namespace LudoMivel.Game;

/// <summary>
/// The ways out of a paid match, and what each does to the stored records. A wrong cell here costs a player a match,
/// so every exit goes through this table.
/// </summary>
public sealed record MatchExit(MatchExit.Result PendingResult, bool DropsSettlement, bool KeepsTicket = false)
{
    public enum Result { Untouched, Cleared, Set }

    /// <summary>Stands for the time left of a match that this device cannot read.</summary>
    public const int UnknownSecondsLeft = 300;

    public static readonly MatchExit
        StartFailed = new(Result.Cleared, DropsSettlement: true),
        StartUnconfirmed = new(Result.Untouched, DropsSettlement: false, KeepsTicket: true),
        NeverBegun = new(Result.Untouched, DropsSettlement: false),
        CancelledMeanwhile = new(Result.Cleared, DropsSettlement: false),
        SeatRemoved = new(Result.Cleared, DropsSettlement: false),
        ResultUnseen = new(Result.Set, DropsSettlement: false),
        StillPlayed = new(Result.Cleared, DropsSettlement: true),
        ResultSeen = new(Result.Cleared, DropsSettlement: true),
        SignedOut = new(Result.Untouched, DropsSettlement: false, KeepsTicket: true);

    /// <summary>Forgets the match, but for what the exit keeps. What is stored of other matches stays.</summary>
    /// <param name="notice">Shown once at home; blank for none.</param>
    public void Take(string matchId, string? notice = null)
    {
        if (KeepsTicket) MatchTraces.ClearAllButTicket();
        else MatchTraces.Clear(matchId);
        if (PendingResult == Result.Set && !matchId.IsBlank()) PendingMatchResultState.SetPending(matchId);
        if (PendingResult == Result.Cleared) PendingMatchResultState.Clear(matchId);
        if (DropsSettlement) PendingSettlementState.Clear(matchId);
        if (!notice.IsBlank()) LeftMatchHomeNotice.MarkPending(notice!);
    }

    /// <summary>The backend says that the player is done with the last match, whichever it was.</summary>
    public static void MakeRoomForNewMatch()
    {
        MatchTraces.Clear();
        OpenEntry.Close();
        // An Arena may go on without the player, who has still to see how it ended.
        PendingMatchResultState.SetAside();
        PendingSettlementState.Clear();
    }

    /// <summary>
    /// For a game that the backend admits beside an older match: home would else ask for that one's result first, and
    /// never bring the player back into this one.
    /// </summary>
    public static void SetOldResultAside()
    {
        PendingMatchResultState.SetAside();
        PendingSettlementState.SetAside();
    }

    /// <summary>The one exit that keeps the stored match: home finds the ticket and brings the player back.</summary>
    public static void ResumeThroughHome(string scene, string matchId, int seat, int secondsLeft = UnknownSecondsLeft)
    {
        GameplayResumeState.MarkPending(scene, matchId, seat, secondsLeft);
        GameplayResumeState.RequestFastReconnectOnce();
    }
}
