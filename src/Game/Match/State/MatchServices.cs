namespace LudoMivel.Game;

/// <summary>Tells the app's services what happens in the match on its screen.</summary>
static class MatchServices
{
    public static void Serve(LudoMatchState match)
    {
        match.Rolled += MatchTurnEventReporter.ReportRollForSeat;
        match.Moved += MatchTurnEventReporter.ReportMoveForSeat;
        match.Skipped += MatchTurnEventReporter.ReportSkipForSeat;
        match.WaitOver += ModeEntryGameplayHandoff.Consume;
        match.SeatRemoved += TellRemovedPlayer;
        match.EndSignalled += KeepResultPending;
        match.Ended += () =>
        {
            AudioManager.Instance.OrNull()?.PlayGameOver();
            ClassicEliteReconnectSnapshotService.QueueTerminalCheckpoint(match);
        };
    }

    static void TellRemovedPlayer(int seat)
    {
        if (seat != GameplaySessionData.LocalSeatNo) return;
        LeftMatchHomeNotice.MarkPending(LeftMatchHomeNotice.RemovedForSkips);
        GameplayResumeState.Clear();
        PendingMatchResultState.Clear(GameplaySessionData.MatchId);
    }

    static void KeepResultPending()
    {
        if (!GameplaySessionData.MatchId.IsBlank()) PendingMatchResultState.SetPending(GameplaySessionData.MatchId);
    }
}
