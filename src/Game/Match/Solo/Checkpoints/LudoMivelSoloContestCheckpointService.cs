using Board = LudoMivel.Game.LudoMivelSoloContestCheckpointSnapshot;

namespace LudoMivel.Game;

/// <summary>
/// Has the backend confirm the board of a solo run after each move. One upload is on its way at a time, and only the
/// newest board waits for it.
/// </summary>
public sealed partial class LudoMivelSoloContestCheckpointService : Component
{
    static readonly float[] RetryDelays = [0.75f, 1.5f, 3, 3];

    Board? pendingLatest;
    bool requestInFlight;
    Routine? retry;
    int retryCount;

    public static LudoMivelSoloContestCheckpointService? Instance =>
        Find.First<LudoMivelSoloContestCheckpointService>(inactive: true);

    public static void AutoCreate() => EnsureInstance();

    public static LudoMivelSoloContestCheckpointService EnsureInstance() =>
        Resident.Ensure<LudoMivelSoloContestCheckpointService>(nameof(LudoMivelSoloContestCheckpointService));

    public static void QueueCheckpointFromMatchState(LudoMatchState? match, int seat, int stateVersion)
    {
        if (seat != LudoMatchState.BOTTOM_SEAT || match == null || match.GetMovesMade(seat) < 1
            || SoloRun.Current is not { EventId: > 0, EntryId: > 0 } run) return;
        var board = Board.Capture(match, run, stateVersion);
        LudoMivelSoloContestCheckpointState.SaveLocalSnapshot(board);
        EnsureInstance().QueueLatest(board);
    }

    /// <summary>What waits of this run is not sent any more.</summary>
    public static void Forget(int runId)
    {
        if (Instance is { } service && service.pendingLatest?.run_id == runId) service.Replace(null);
    }

    /// <summary>The reply to the report of a move may confirm it already.</summary>
    public static void TakeReplyToReport(int runId, string reply)
    {
        if (Instance is { } service && service.pendingLatest is { } board && board.run_id == runId
            && LudoMivelSoloContestCheckpointResponse.ParseResponse(reply)?.Record(board.Run()) is { } confirmed
            && confirmed.move_number >= board.move_number) service.Replace(null);
    }

    /// <summary>An older board never displaces a newer one.</summary>
    public void QueueLatest(Board? board)
    {
        if (board is null) return;
        if (pendingLatest?.run_id != board.run_id || pendingLatest.move_number < board.move_number)
            Replace(board.Clone());
        else if (pendingLatest.move_number == board.move_number) pendingLatest = board.Clone();
        TrySendPending();
    }

    void Replace(Board? board)
    {
        retry?.Stop();
        (pendingLatest, retryCount) = (board, 0);
    }

    void TrySendPending()
    {
        if (requestInFlight || pendingLatest is not { } board || !LudoMivelSession.EnsureAuthReady()) return;
        if (SoloContest.Of(board.contest_mode).Read() is var record && record.Run.RunId == board.run_id
            && !record.Token.IsBlank()) Run(Upload(board, record.Token));
    }

    IEnumerator Upload(Board sent, string runToken)
    {
        requestInFlight = true;
        var call = CheckpointUpload.Send(sent, runToken);
        yield return call;
        requestInFlight = false;

        // A run that has been counted meanwhile leaves nothing on the device.
        if (pendingLatest is null) yield break;
        var outcome = CheckpointUpload.Take(sent, call);
        if ((pendingLatest.run_id, pendingLatest.move_number) != (sent.run_id, sent.move_number)) TrySendPending();
        else if (outcome == CheckpointUpload.Outcome.Accepted) Replace(null);
        else if (outcome == CheckpointUpload.Outcome.Refused || retryCount == RetryDelays.Length) GoBackFrom(sent);
        else if (retry is not { Done: false }) retry = Run(SendAfter(RetryDelays[retryCount++]));
    }

    IEnumerator SendAfter(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        MatchTurnEventReporter.SendWaitingEvents();
        TrySendPending();
    }

    /// <summary>Without this move's confirmation there are no dice, so play goes on from the last one that has it.</summary>
    static void GoBackFrom(Board sent)
    {
        if (GameplayScene.IsActive && SoloRun.Current == sent.Run())
            LudoMivelSoloContestConnectivityGuard.NotifyAuthoritativeTurnConflict("move_not_confirmed");
    }
}
