using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;
using Sheet = LudoMivel.Game.LudoMivelAAAMatchFlowPresenter;

namespace LudoMivel.Game;

// Every end without a match. Nothing was paid, so nothing is asked back or kept for later.
public sealed partial class LudoMivelPracticeModeLauncher
{
    /// <summary>A backend has dropped a search that nobody has asked about for so long.</summary>
    const float Forgotten = 15;

    double? givenUpAt;

    /// <summary>Too late once the match is being locked.</summary>
    public void CancelActiveMatchmaking(Action? onStopped = null)
    {
        if (phase == Phase.Searching) Begin(Phase.Cancelling, CancelForPlayer(onStopped));
        else if (phase == Phase.Idle)
        {
            Sheet.Hide(Sheet.Mode.Duel);
            onStopped?.Invoke();
        }
    }

    /// <summary>Home asks every queue, and the sheet may be a paid Duel's.</summary>
    void IMatchQueue.CancelActiveMatchmaking()
    {
        if (IsMatchmaking) CancelActiveMatchmaking(failed);
    }

    void IMatchQueue.Leave()
    {
        isLeft = IsMatchmaking;
        if (IsMatchmaking) CancelActiveMatchmaking(failed);
    }

    IEnumerator CancelForPlayer(Action? onStopped)
    {
        givenUpAt ??= Now + Forgotten;
        Show(StageId.Search, "Leaving Practice queue...");
        if (join is null)
        {
            End();
            onStopped?.Invoke();
            yield break;
        }
        // A cancel that overtook its join would leave the player in the queue.
        yield return join.Arrival;
        requests.Learn(join.Reply);
        var answer = requests.Cancel("user_cancelled", "home_practice_manual_cancel");
        yield return answer.Arrival;
        if (!IsGone(answer))
        {
            phase = Phase.Searching;
            var reason = (answer.Reply?.message).Or("Queue cancellation could not be confirmed.");
            Show(StageId.Search, $"{reason} Tap Cancel to retry.");
            // Without a line no cancel is ever confirmed, and the sheet would hold the player for good.
            yield return Wait.Until(() => Now >= givenUpAt);
        }
        End();
        onStopped?.Invoke();
    }

    static bool IsGone(QueueAnswer cancel) => cancel.IsConfirmed || cancel.Result?.StatusCode is 404 or 409
        || cancel.Result is { Success: true } && cancel.Body.HoldsAny("not_found", "no_active", "already_cancelled");

    IEnumerator TimeOut(PracticeTimeOut why, float waited)
    {
        phase = Phase.Cancelling;
        Show(StageId.Search, why.OnSheet);
        var answer = requests.Cancel(why.Reason, why.Source, waited);
        yield return answer.Arrival;
        if (IsGone(answer)) Log.Info($"[PracticeMode] Auto cancel requested. reason={why.Reason}");
        else Log.Warning($"[PracticeMode] Auto cancel request failed. reason={why.Reason} {answer.Failure}");
        yield return Wait.RealSeconds(0.35f);
        Fail(why.Final);
    }

    /// <summary>Ends the search when the backend says that it has.</summary>
    bool EndsWith(MatchmakingResponse? reply, string failure)
    {
        if (reply is { IsCancelledBeforeStart: true }) Fail(reply.GetCancelledBeforeStartMessage());
        else if (reply is { success: false, IsFailed: true }) Fail(reply.message.Or(failure));
        return !IsMatchmaking;
    }

    void Fail(string message)
    {
        End();
        if (isLeft) HomeLobby.Tell(message);
        else Sheet.ShowError(message);
        failed?.Invoke();
    }

    void End()
    {
        phase = Phase.Idle;
        if (!isLeft)
        {
            Sheet.SetCancelHandler(Sheet.Mode.Duel, null);
            Sheet.Hide(Sheet.Mode.Duel);
        }
        Changed?.Invoke();
    }
}
