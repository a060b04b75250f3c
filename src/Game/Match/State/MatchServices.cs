/*
 * Hooks the app's sound, web view, reporting and resume services onto the events of a match. Serve
 * attaches the handlers when the match wakes, and from then on the match drives them by raising
 * its events. Handlers that touch the player's own screen or stored state first compare the seat
 * with the local one.
 */
namespace LudoMivel.Game;

/// <summary>Tells the app's services what happens in the match on its screen.</summary>
static class MatchServices
{
    /// <summary>
    /// Call it once for a match, as a second call would add each handler again and report each roll
    /// twice.
    /// </summary>
    public static void Serve(LudoMatchState match)
    {
        match.Rolled += MatchTurnEventReporter.ReportRollForSeat;
        match.Moved += MatchTurnEventReporter.ReportMoveForSeat;
        match.Skipped += MatchTurnEventReporter.ReportSkipForSeat;
        match.Skipped += skip => TellMissedTurn(match, skip);
        match.WaitOver += ModeEntryGameplayHandoff.Consume;
        match.SeatRemoved += TellRemovedPlayer;
        match.EndSignalled += KeepResultPending;
        match.Ended += () =>
        {
            AudioManager.Instance.OrNull()?.PlayGameOver();
            ClassicEliteReconnectSnapshotService.QueueTerminalCheckpoint(match);
        };
    }

    /// <summary>What the dots at the seat count. In a solo run a missed turn costs no more than itself.</summary>
    static void TellMissedTurn(LudoMatchState match, SkipEvent skip)
    {
        // With a limit of 3, the first skip leaves 2 and the second 1; the third leaves 0 and
        // shows no toast.
        var left = LudoMatchState.DISCONNECT_ON_SKIP_COUNT - skip.SkipCount;
        if (left > 0 && skip.Seat == GameplaySessionData.LocalSeatNo && !match.IsGlobalCombatRuleSetActive)
            LudoMivelInAppWebView.ShowOpeningToast($"Turn missed. {left} left.");
    }

    static void TellRemovedPlayer(int seat)
    {
        // Another's removal is only heard. The local player's own also clears the resume state and
        // the pending result of this match.
        if (seat != GameplaySessionData.LocalSeatNo)
        {
            AudioManager.Instance?.PlayPlayerLeft();
            return;
        }
        LeftMatchHomeNotice.MarkPending(LeftMatchHomeNotice.RemovedForSkips);
        GameplayResumeState.Clear();
        PendingMatchResultState.Clear(GameplaySessionData.MatchId);
    }

    static void KeepResultPending()
    {
        if (!GameplaySessionData.MatchId.IsBlank()) PendingMatchResultState.SetPending(GameplaySessionData.MatchId);
    }
}
