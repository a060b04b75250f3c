namespace LudoMivel.Game;

/// <summary>Settles a Global Combat run that ends early, directly with the backend and in any scene.</summary>
public sealed class LudoMivelGlobalCombatQuitHandler : SoloQuitHandler
{
    public static readonly LudoMivelGlobalCombatQuitHandler Instance = new();

    const string Path = "global-combat/abandon-entry.php";
    const float ShortestPatience = 5;

    LudoMivelGlobalCombatQuitHandler() : base(SoloRun.GlobalCombat, QuitRules.GlobalCombat) { }

    internal override int RunId => GlobalCombatSessionData.RunId;
    internal override bool IsSubmitted => GlobalCombatSessionData.Status.Word() == "submitted";
    internal override SoloResumeMarker Marker => GlobalCombatResumeState.Marker;

    public override QuitContext BuildContext()
    {
        var onBoard = SoloRun.BoardOf(Mode)?.GetMovesMade(LudoMatchState.BOTTOM_SEAT) ?? 0;
        return new(Mode, GlobalCombatSessionData.OwnerId, GlobalCombatSessionData.EventId,
            GlobalCombatSessionData.EntryId, RunId, GlobalCombatSessionData.RunToken,
            Math.Max(onBoard, LudoMivelSoloContestCheckpointState.GetLastLocalMove(Mode, RunId)));
    }

    internal override IEnumerator Send(Quit quit, float timeout, Action<QuitAnswer> answered)
    {
        var token = AuthService.GetAuthToken();
        if (!quit.UsesEntry)
            answered(new(QuitAnswer.Kinds.Accepted, "No confirmed checkpoint; entry remains reusable."));
        else if (token == "") answered(QuitAnswer.Refused("Missing authentication token."));
        else
        {
            var patience = Math.Max(ShortestPatience, MathF.Round(timeout));
            var call = DirectPost.Send(Path, BodyOf(quit), patience, token);
            yield return call;
            answered(Read(call));
        }
    }

    internal override void MarkSettled(Quit quit, int score)
    {
        SoloContest.Of(Mode).MarkSoloSubmitted(score);
        App.Settings.SetInt("GC_LAST_FORFEIT_CHECKPOINT_MOVE", quit.Run.CheckpointMove);
        App.Settings.SetInt("GC_LAST_FORFEIT_CHECKPOINT_SCORE", score);
        App.Settings.SetText("GC_SUBMIT_REASON", quit.Reason);
        App.Settings.Save();
    }

    private protected override void ForgetRun(bool keepRecord)
    {
        GlobalCombatLaunchHandoff.Clear();
        if (!keepRecord) GlobalCombatSessionData.Clear();
    }

    static HttpBody BodyOf(Quit quit)
    {
        var run = quit.Run;
        return HttpBody.Json(Json.Write(new QuitPayload(run.EventId, run.EntryId, run.RunId, run.RunToken, quit.Reason,
            settle_from_checkpoint: true, run.CheckpointMove, run.CheckpointScore, run.MovesMade, run.MovesMade,
            run.LocalMovesMade, entry_consumed: true, attempt_consumed: true)));
    }

    static QuitAnswer Read(HttpCall call)
    {
        if (call.Status == 401) return QuitAnswer.Refused("Authentication failed.");
        if (!call.Success) return QuitAnswer.Refused(call.Error, call.Text);
        if (Json.Read<QuitResponse>(call.Text) is not { } reply)
            return QuitAnswer.Refused("Checkpoint settlement was rejected.");
        if (!reply.success) return QuitAnswer.Refused(reply.message, call.Text);
        return new(QuitAnswer.Kinds.Accepted,
            reply.message.Or("Run settled from the last server-confirmed checkpoint."),
            ((int[])[0, reply.score, reply.final_score, reply.settled_score]).Max());
    }

    sealed record QuitPayload(int event_id, int entry_id, int run_id, string run_token, string reason,
        bool settle_from_checkpoint, int checkpoint_move_number, int checkpoint_score_hint, int moves_made,
        int moves_used, int client_moves_made, bool entry_consumed, bool attempt_consumed);

    sealed record QuitResponse(bool success, string message, int settled_score, int final_score, int score);
}
