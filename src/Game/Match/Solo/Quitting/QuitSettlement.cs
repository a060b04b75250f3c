namespace LudoMivel.Game;

/// <summary>
/// Settles a run from its last confirmed move. The quit stays stored until the backend has it, and by then the player
/// may be in another run or a match, of which nothing is touched.
/// </summary>
sealed class QuitSettlement(SoloQuitHandler contest, QuitRules rules, QuitStore store)
{
    const float ShortestRead = 3, LongestRead = 8;
    const string AlreadySettled = "Run already settled.";

    readonly PerRun<HashSet<int>> settlementInFlight = new(() => []);

    /// <summary>Reports once, unless it is stopped.</summary>
    public IEnumerator SubmitSettlementRoutine(Quit quit, Action<bool, string>? done, float timeout)
    {
        done ??= (_, _) => { };
        var inFlight = settlementInFlight.Value;
        if (!inFlight.Add(quit.Run.RunId))
        {
            done(false, "A solo-contest settlement is already in progress.");
            yield break;
        }
        var outcome = (Ok: false, Message: "");
        try
        {
            yield return Settle(quit, timeout, result => outcome = result);
        }
        finally
        {
            inFlight.Remove(quit.Run.RunId);
        }
        done(outcome.Ok, outcome.Message);
    }

    IEnumerator Settle(Quit quit, float timeout, Action<(bool, string)> done)
    {
        // What the player gave up stays given up, and no move is forgotten with its board.
        if (store.Pending.Of(quit.Run) is { } known)
            quit = new(quit.Run with { LocalMovesMade = Math.Max(quit.Run.LocalMovesMade, known.Run.LocalMovesMade) },
                known.IsExplicit ? known.Origin : quit.Origin);
        if (WithoutAsking(quit) is { } outcome)
        {
            done(outcome);
            yield break;
        }
        store.Pending.Save(quit);
        QuitAnswer? answer = null;
        if (MustReadCheckpoint(quit)) yield return ReadCheckpoint(quit, timeout, failure => answer = failure);
        if (!quit.Run.IsOwn) done(Postpone(quit));
        else if (answer is not null) done(Take(quit, answer));
        else
        {
            yield return contest.Send(quit, timeout, reply => answer = reply);
            done(quit.Run.IsOwn ? Take(quit, answer!) : Postpone(quit));
        }
    }

    (bool, string)? WithoutAsking(Quit quit)
    {
        if (!quit.Run.HasIdentity)
        {
            store.Pending.Clear(quit.Run);
            return (false, rules.NoRun);
        }
        if (!quit.Run.IsOwn) return Postpone(quit);

        // A record that is kept also says "submitted" while its quit waits.
        if (rules.KeepsSettledRecord || !IsInRecord(quit) || !contest.IsSubmitted) return null;
        return Take(quit, new(QuitAnswer.Kinds.RunOver));
    }

    bool MustReadCheckpoint(Quit quit) => !quit.IsExplicit
        || !quit.Run.HasConfirmedCheckpoint && (quit.Run.LocalMovesMade > 0 || rules.AsksBeforeFirstMove);

    /// <summary>The service keeps what the backend confirms; only a failure is reported.</summary>
    IEnumerator ReadCheckpoint(Quit quit, float timeout, Action<QuitAnswer> failed)
    {
        var run = quit.Run;
        (bool Ok, bool IsUnauthorized, string Detail)? read = null;
        LudoMivelSoloContestCheckpointService.FetchLatestCheckpoint(run.Mode, run.EventId, run.EntryId, run.RunId,
            run.RunToken, (ok, unauthorized, _, detail) => read = (ok, unauthorized, detail));
        var deadline = App.Clock.RealTime + Math.Clamp(timeout, ShortestRead, LongestRead);
        while (read is null && App.Clock.RealTime < deadline) yield return null;
        if (read is { Ok: true }) yield break;
        // No second try could succeed. The quit waits for the next sign-in.
        if (read is { IsUnauthorized: true } && quit.IsExplicit && quit.Run.IsOwn && GameplayScene.IsActive)
            GameplayResumeBootstrap.ForceLogout(refusal: read?.Detail);
        var failure = QuitAnswer.Refused(quit.IsExplicit ? rules.QuitUnverified : rules.ForfeitUnverified,
            read?.Detail ?? "");
        var stays = failure.Kind == QuitAnswer.Kinds.Failed && !rules.LeavesUnverified;
        failed(stays ? failure with { Kind = QuitAnswer.Kinds.Unsent } : failure);
    }

    (bool, string) Take(Quit quit, QuitAnswer answer)
    {
        var isDecided = answer.Kind is QuitAnswer.Kinds.Accepted or QuitAnswer.Kinds.RunOver;
        var mayLeave = isDecided || answer.Kind == QuitAnswer.Kinds.Failed && quit.IsExplicit && quit.UsesEntry;
        if (!mayLeave) return (false, answer.Message.Or(rules.ForfeitUnsent));

        if (isDecided) store.Pending.Clear(quit.Run);
        if (IsInRecord(quit))
        {
            if (answer.Kind == QuitAnswer.Kinds.Accepted && quit.UsesEntry) contest.MarkSettled(quit, answer.Score);
            else if (quit.UsesEntry && !contest.IsSubmitted) contest.MarkSettled(quit, quit.Run.CheckpointScore);
            contest.ClearLocalGameplayState(rules.KeepsSettledRecord && contest.IsSubmitted);
        }
        if (isDecided && quit.UsesEntry && !quit.IsExplicit && !GameplayScene.IsActive)
            HomeLobby.Tell(answer.Kind == QuitAnswer.Kinds.RunOver ? answer.Message
                : $"Your {SoloContest.Of(contest.Mode).NameOf(quit.Run.EventId)} run has ended. "
                + $"It counts with its confirmed score of {quit.Run.CheckpointScore}.");
        store.ExplicitQuit.Clear(quit.Run.RunId);
        store.Paused.Clear(quit.Run.RunId);
        if (isDecided) RunTraces.Clear(new(contest.Mode, quit.Run.EventId, quit.Run.EntryId, quit.Run.RunId));
        return (true, answer.Kind switch
        {
            QuitAnswer.Kinds.Accepted => answer.Message,
            QuitAnswer.Kinds.RunOver => AlreadySettled,
            _ => rules.QuitSaved(answer.Message),
        });
    }

    /// <summary>The run's player is not signed in. Its quit waits, and the next player sees nothing of it.</summary>
    (bool, string) Postpone(Quit quit)
    {
        store.Pending.Save(quit);
        if (IsInRecord(quit)) contest.ClearLocalGameplayState();
        return (false, "Missing authentication token.");
    }

    bool IsInRecord(Quit quit) => quit.Run.RunId == contest.RunId;
}
