using Sheet = LudoMivel.Game.LudoMivelAAAMatchFlowPresenter;

namespace LudoMivel.Game;

// Every end without a match. A search that may have paid ends only when the backend has given the entry back.
sealed partial class EliteSearch
{
    /// <summary>The player's cancel may only have been lost: a match that is found is cancelled once more.</summary>
    bool cancelsMatch;
    bool isCancelling;

    void IMatchQueue.CancelActiveMatchmaking() => CancelEliteMatchmaking();

    void IMatchQueue.Leave()
    {
        IsLeft = true;
        CancelEliteMatchmaking();
        panel.OrNull()?.RefreshVisuals();
    }

    public void CancelEliteMatchmaking()
    {
        if (IsOver || isCancelling || IsTooLateToCancel) return;
        StopAllRoutines();
        cancelsMatch = true;
        Run(CancelEliteMatchmakingRoutine(Leaving.Cancelled));
    }

    IEnumerator CancelEliteMatchmakingRoutine(Leaving why)
    {
        isCancelling = true;
        Say(why.Status, why.OnSheet);
        var answer = requests.Cancel();
        if (mayHavePaid) yield return answer.Arrival;
        isCancelling = false;

        // A page that is no JSON confirms nothing, whatever its status.
        if (mayHavePaid && (!answer.IsConfirmed || answer.Reply is null))
        {
            Log.Warning($"[ElitePanel] Cancel Elite queue failed. {answer.Failure}");
            cancelsMatch &= !answer.IsRefused;
            if (IsLeft)
            {
                // Nobody is there to ask for it again; and the match may be made.
                yield return Wait.RealSeconds(PollEvery);
                var status = requests.Status();
                yield return status.Arrival;
                if (status.Reply is { } reply) Capture(status, reply);
                if (status.Reply is null || !TryLaunchEliteIfReady(status.Reply))
                    Run(CancelEliteMatchmakingRoutine(why));
                yield break;
            }
            var reason = Message(answer).Or("Queue cancellation could not be confirmed.");
            Say($"{reason} Tap Cancel to retry.", "Queue status uncertain. Tap Cancel to retry.");
            Run(PollEliteStatus(isUncertain: true));
            yield break;
        }
        var refund = hasPaid ? "Your entry fee has been refunded."
            : mayHavePaid ? "Any entry fee you paid has been refunded."
            : null;
        if (refund is not null) LeftMatchHomeNotice.KeepUntilRead(refund, LudoMivelAAAHomeController.Instance);
        CloseEntry();
        End(why.Final);
        if (why == Leaving.TimedOut) ReturnToLobbyAfterEliteTimeout(why.Final);
        else if (why != Leaving.Cancelled) Sheet.ShowError($"{why.Final}\n{refund}");
        else if (refund is not null) HomeLobby.Tell(refund);
    }

    void FinishJoinFailure(string message, QueueAnswer? refusal = null)
    {
        Log.Warning($"[ElitePanel] Elite search failed. http={refusal?.Result?.StatusCode} {message}");
        if (mayHavePaid)
        {
            Run(CancelEliteMatchmakingRoutine(Leaving.Cancelled with { Final = message }));
            return;
        }
        End(message);
        if (!LudoMivelResponsiblePlayErrorHelper.TryPresentFromResponse(refusal?.Body, message))
            Sheet.ShowError(message);
    }

    /// <summary>A join that succeeds after its cancel is cancelled again, unless a new search runs by then.</summary>
    void ReleaseLateJoin(LudoMivelBackendResult join)
    {
        if (IsOver && join.Success && Find.First<EliteSearch>() is not { IsOver: false }) requests.Cancel();
    }

    void CloseEntry()
    {
        if (mayHavePaid) OpenEntry.Close(this);
        mayHavePaid = false;
    }

    void End(string status)
    {
        IsOver = true;
        EliteTicket.ClearPendingEliteIdentity();
        if (!IsLeft)
        {
            Sheet.SetCancelHandler(Sheet.ToMode(ticket.Flow), null);
            Sheet.Hide(Sheet.ToMode(ticket.Flow));
        }
        panel.OrNull()?.SetStatus(status);
        panel.OrNull()?.RefreshVisuals();
        LudoMivelAAAHomeController.Instance?.RefreshHomeLiveData();
        Destroy();
    }

    static void ReturnToLobbyAfterEliteTimeout(string message)
    {
        if (LudoMivelAAAHomeController.Instance is { } home)
        {
            home.Navigator.CloseElite();
            home.ShowHome();
        }
        Sheet.ShowError(message);
    }

    /// <summary>What panel and sheet say while the entry is given back, and what is said once it is.</summary>
    sealed record Leaving(string Status, string OnSheet, string Final)
    {
        public static readonly Leaving
            Cancelled = new("Cancelling Elite queue...", "Cancelling Elite queue...", "Elite matchmaking cancelled."),
            TimedOut = new("Elite search timed out. Cancelling queue...", "Search timed out. Releasing Elite entry...",
                "Elite search timed out. Entry released. Please try again.");
    }
}
