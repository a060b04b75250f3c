using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Hands a finished run in: its last turns, its last board, then its score.</summary>
sealed class RunSubmission(FinishedRun run)
{
    const float TurnPatience = 10;

    static readonly float[] SnapshotSubmitRetryDelaysSeconds = [0.75f, 1.5f, 3, 5];

    readonly SoloContest contest = SoloContest.Of(run.Mode);

    /// <summary>The last one decides.</summary>
    public SubmitAttemptResult Attempt { get; private set; } = new(0, "");

    /// <summary>Once it is accepted, the record says so and all else of the run is forgotten.</summary>
    public IEnumerator Send()
    {
        yield return PostJson();
        foreach (var delay in SnapshotSubmitRetryDelaysSeconds)
        {
            if (!Attempt.IsSnapshotPending) break;
            yield return Wait.RealSeconds(delay);
            yield return PostJson();
        }
        if (Attempt.ShouldTryFormSubmitFallback)
            yield return Post(HttpBody.Form(contest.SubmitForm(run).Select(field =>
                KeyValuePair.Create(field.Name, Convert.ToString(field.Value, CultureInfo.InvariantCulture)!))));
        if (Attempt.IsFinal) RunTraces.Clear(run.Run);
        if (Attempt.Accepted && contest.Read().Run == run.Run) contest.MarkSoloSubmitted(run.Score);
    }

    IEnumerator PostJson()
    {
        var until = App.Clock.RealTime + TurnPatience;
        var turns = MatchTurnEventReporter.SendEventsOfFinishedRun();
        while (turns is { Done: false } && App.Clock.RealTime < until) yield return null;
        if (run.LastBoard is { } board && board.move_number
            > LudoMivelSoloContestCheckpointState.GetLastConfirmedMove(run.Mode, run.EventId, run.EntryId, run.RunId))
        {
            var upload = CheckpointUpload.Send(board, run.Token);
            yield return upload;
            CheckpointUpload.Take(board, upload);
        }
        yield return Post(HttpBody.Json(contest.SubmitJson(run)));
    }

    IEnumerator Post(HttpBody body)
    {
        // To anybody else the backend would deny the run, and that for good.
        if (run.User != AuthService.GetUserId() || AuthService.GetAuthToken() == "")
        {
            Attempt = new(401, "");
            yield break;
        }
        var call = RunPost.Send(run.Address, body, contest.SubmitPatience);
        yield return call;
        Attempt = new(call.Status, call.Text);
        Log.Info($"[SoloSubmit] {run.Mode} run={run.RunId} score={run.Score} {Attempt} error={call.Error}");
    }
}
