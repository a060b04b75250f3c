using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;
using Sheet = LudoMivel.Game.LudoMivelAAAMatchFlowPresenter;

namespace LudoMivel.Game;

// The ways out that do not lead to the board. A refund is spoken of only when the backend has confirmed it.
sealed partial class PaidSearch
{
    const int LookUps = 4;
    const float LookUpBackoff = 0.75f, LastReadPatience = 5, RefundShown = 0.55f;
    const string Refunded = "Your entry fee has been refunded.";

    /// <summary>The player's cancel may only have been lost: a match that is found is cancelled once more.</summary>
    bool cancelsMatch;
    Action? cancelled;

    public bool IsCancelling => phase == Phase.Cancelling;

    float Window => binder.EffectiveOpponentSearchTimeoutSeconds;

    /// <summary>Too late once the seats are locked.</summary>
    public void Cancel(Action? onStopped)
    {
        if (phase != Phase.Searching) return;
        routine?.Stop();
        (cancelled, cancelsMatch) = (onStopped, true);
        routine = Host.Run(CancelForPlayer());
    }

    public void Leave()
    {
        isLeft = true;
        Cancel(null);
    }

    IEnumerator CancelForPlayer()
    {
        phase = Phase.Cancelling;
        changed();
        Show(StageId.Refund, "Cancelling queue and confirming entry release...");
        // A cancel that overtook its join would leave the entry paid.
        yield return join?.Arrival;
        if (join is null || join.IsRefused)
        {
            EndCancelled(null);
            yield break;
        }
        if (join.IsConfirmed) ticket.Learn(join.Reply);
        var answer = ticket.Cancel(client, byPlayer: true, Window);
        yield return answer.Arrival;

        // It may have failed because the match is made, or only its answer may be lost.
        MatchmakingResponse? last = null;
        if (!answer.IsConfirmed) yield return ReadMatch(LastReadPatience, read => last = read);
        cancelsMatch &= !answer.IsRefused;
        if (answer.IsConfirmed || last is { IsCancelledBeforeStart: true })
            EndCancelled(join.IsConfirmed ? Refunded : PendingRefunds.Notice);
        else if (last is { terminal: false } && Onward(last) is { } next)
            yield return next;
        else
        {
            Log.Warning($"[{mode.Name}Queue] The cancel is not confirmed. {answer.Failure}");
            if (isLeft)
            {
                // Nobody is there to ask for it again.
                yield return Wait.RealSeconds(binder.matchmakingPollSeconds);
                routine = Host.Run(CancelForPlayer());
                yield break;
            }
            phase = Phase.Searching;
            changed();
            Show(StageId.Refund,
                $"{answer.ServerMessage.Or("Queue cancellation could not be confirmed.")} Tap Cancel to retry.");
            yield return AskOn();
        }
    }

    /// <summary>The entry may be back, or the match be made: only the backend knows, so it is asked on.</summary>
    IEnumerator AskOn()
    {
        for (IEnumerator? next = null; !IsOver && next is null;)
        {
            yield return Wait.RealSeconds(binder.matchmakingPollSeconds);
            MatchmakingResponse? last = null;
            yield return ReadMatch(LongestAnswer, read => last = read);
            if (EndsWith(last, "matchmaking")) continue;
            next = Onward(last);
            yield return next;
        }
    }

    /// <summary>What lost the first cancel gets a moment to pass.</summary>
    IEnumerator CancelAgain()
    {
        cancelsMatch = false;
        yield return Wait.RealSeconds(binder.matchmakingPollSeconds);
        yield return CancelForPlayer();
    }

    IEnumerator TimeOut()
    {
        yield return LastRead();
        if (IsOver) yield break;
        Show(StageId.Refund, mode.Returning);
        for (var attempt = 1; attempt <= LookUps && ticket.MatchId == "" && !mode.IsArena; attempt++)
        {
            if (attempt > 1) yield return Wait.RealSeconds((attempt - 1) * LookUpBackoff);
            var found = ticket.LookUpMatch(client);
            yield return found.Arrival;
            ticket.Learn(found.Reply);
        }
        var answer = ticket.Cancel(client, byPlayer: false, Window);
        yield return answer.Arrival;
        if (answer.IsRefused) yield return LastRead();
        if (IsOver) yield break;

        var isQueueRelease = ticket.MatchId == "" && !mode.IsArena;
        if (!isQueueRelease) yield return Wait.RealSeconds(RefundShown);
        if (!answer.IsConfirmed) PendingRefunds.Add(ticket, answer.Failure);
        var refund = (answer.IsConfirmed, isQueueRelease) switch
        {
            (true, false) when !mode.IsArena => "Duel entry refund confirmed.",
            (true, _) => Refunded,
            (false, true) => "Duel queue release could not be confirmed. It has been flagged for reconciliation.",
            _ => $"{mode.Name} refund could not be confirmed yet. It has been flagged for reconciliation.",
        };
        if (answer.IsConfirmed) KeepUntilRead(Refunded);
        End(() => ReturnToLobby($"{mode.NobodyFound} Returning to lobby.\n{refund}"));
    }

    /// <summary>A match made at the last moment is played, not refunded.</summary>
    IEnumerator LastRead()
    {
        MatchmakingResponse? last = null;
        yield return ReadMatch(LastReadPatience, read => last = read);
        if (!EndsWith(last, "matchmaking") && Onward(last) is { } next) yield return next;
    }

    void ReturnToLobby(string message)
    {
        if (LudoMivelAAAHomeController.Instance is not { } home)
        {
            Sheet.ShowError(message);
            return;
        }
        Sheet.Hide(mode.OnSheet);
        home.Navigator.CloseClassic();
        if (mode.IsArena)
        {
            home.CloseMatchFlowPanel(cancelMatchmaking: false);
            home.ShowHome();
        }
        else home.ForceHomeAfterMatchFlowTimeout();
        home.ShowToast(message);
    }

    void EndCancelled(string? notice)
    {
        if (notice is not null) KeepUntilRead(notice);
        End(() =>
        {
            if (!isLeft) Sheet.Hide(mode.OnSheet);
            if (notice is not null) HomeLobby.Tell(notice);
        });
        cancelled?.Invoke();
    }

    /// <summary>Fails without knowing where the fee is.</summary>
    void Abandon(string message)
    {
        PendingRefunds.Add(ticket, message);
        Fail(message);
    }

    void Fail(string message, string? refusal = null) => End(() =>
    {
        Log.Warning($"[{mode.Name}Queue] The search has failed. {message}");
        if (isLeft)
        {
            HomeLobby.Tell(message);
            return;
        }
        // The sheet goes first: the panel that comes back puts every notice away.
        Sheet.Hide(mode.OnSheet);
        if (!LudoMivelResponsiblePlayErrorHelper.TryPresentFromResponse(refusal, message)) Sheet.ShowError(message);
    });

    static void KeepUntilRead(string refund) =>
        LeftMatchHomeNotice.KeepUntilRead(refund, LudoMivelAAAHomeController.Instance);

    void End(Action tell)
    {
        phase = Phase.Over;
        if (join is not null) OpenEntry.Close(binder);
        LudoMivelAAAHomeController.Instance?.LiveData?.Refresh("search ended");
        changed();
        tell();
        stopped?.Invoke();
    }
}
