using LudoMivel.Rooms;

namespace LudoMivel.Game;

// The last round after the clock, the last seat's final turn, and the end.
public sealed partial class LudoMatchState
{
    const int EndQueued = 1, EndDelayed = 2;
    const float EndDelay = 1, SignalDelay = 0.5f, SlowSignalDelay = 2.5f;

    bool popupEndSignalReceived;

    /// <summary>The signal that the result may be shown has come, or it was missed and is due.</summary>
    public bool HasPopupEndSignal =>
        CanReadNetworkedState && data.MatchEnded == 1
        && (popupEndSignalReceived || data.PopupSignalVersion > 0 || data.PopupNotifyPending != 1);

    /// <summary>Whoever has not yet played in this round, counted from the starter, plays one last turn.</summary>
    void BeginFinalPhaseAtMatchTimeExpired()
    {
        int current = data.CurrentTurnSeat, starter = data.StarterSeat, eligible = 0, played = 0;
        var seats = GetSeatsForCurrentMode();
        data.MatchExpiredPendingEnd.Value = data.FinalPhaseStarted.Value = 1;
        data.FinalPhaseCurrentSeat.Value = current;
        data.FinalPhaseCurrentTurnCompleted.Value = 0;
        foreach (var seat in seats)
            if (IsValidActiveSeat(seat) && !IsHome(seat)) eligible |= Bit(seat);
        var from = PositionOf(starter, seats);
        for (var at = 0; at < seats.Length && seats[(from + at) % seats.Length] is var seat && seat != current; at++)
            played |= Bit(seat);
        data.FinalPhaseEligibleSeatMask.Value = eligible;
        data.FinalPhaseUsedEqualizingSeatMask.Value = played;
        Log.Info($"LudoMatchState: Match timer reached 0:00. Final round started. currentSeat={current} "
            + $"starterSeat={starter} eligibleMask={eligible} alreadyPlayedMask={played}");
    }

    /// <summary>Closes a seat's last turn and names the next seat that has one left, or 0.</summary>
    int EndFinalTurn(int seat)
    {
        data.FinalPhaseUsedEqualizingSeatMask.Value |= Bit(seat);
        if (seat == data.FinalPhaseCurrentSeat) data.FinalPhaseCurrentTurnCompleted.Value = 1;
        var open = data.FinalPhaseEligibleSeatMask & ~data.FinalPhaseUsedEqualizingSeatMask;
        var next = FirstAfter(seat, other => (open & Bit(other)) != 0 && IsValidActiveSeat(other));
        Log.Info(next == 0
            ? "LudoMatchState: Final round complete - all seats have had their last turn. Ending match."
            : $"LudoMatchState: Final round advancing to seat={next}");
        return next;
    }

    /// <summary>
    /// Only one seat is left. On turn, it finishes that turn; otherwise it gets the turn and one more.
    /// </summary>
    void QueueMatchEndAfterCurrentTurn(string reason)
    {
        var survivor = GetOnlyRemainingPlayableSeat();
        if (survivor == 0)
        {
            EndMatchInternal();
            return;
        }
        var onTurn = survivor == data.CurrentTurnSeat;
        data.MatchEndPendingAfterCurrentTurn.Value = EndQueued;
        data.MatchEndFinalSeat.Value = survivor;
        data.MatchEndFinalTurnStarted.Value = onTurn ? 1 : 0;
        Log.Info($"LudoMatchState: Match end queued after current turn. Reason = {reason} remainingSeat = {survivor}");
        if (!onTurn || !data.TurnTimer.IsRunning) StartTurn(survivor);
    }

    void EndSurvivorsTurn()
    {
        int survivor = data.MatchEndFinalSeat;
        if (data.MatchEndFinalTurnStarted == 1)
            BeginDelayedMatchEnd("completed_final_turn_no_extra_after_match_end_pending");
        else if (IsSeatDisconnected(survivor))
            BeginDelayedMatchEnd("no_valid_survivor_final_turn");
        else
        {
            data.MatchEndFinalTurnStarted.Value = 1;
            StartTurn(survivor);
            Log.Info($"LudoMatchState: Survivor granted final full turn before match end. seat={survivor}");
        }
    }

    void BeginDelayedMatchEnd(string reason)
    {
        data.MatchEndPendingAfterCurrentTurn.Value = EndDelayed;
        data.MatchEndFinalSeat.Value = data.MatchEndFinalTurnStarted.Value = data.DiceValue.Value = 0;
        data.TurnTimer.Stop();
        data.MatchEndDelayTimer.Start(EndDelay);
        Log.Info($"LudoMatchState: Final turn completed. Ending match after short delay. Reason = {reason}");
    }

    void EndMatchInternal()
    {
        if (data.MatchEnded == 1) return;
        data.MatchEnded.Value = 1;
        data.DiceValue.Value = 0;
        data.TurnTimer.Stop();
        data.MatchTimer.Stop();
        data.PopupNotifyPending.Value = 1;
        data.PopupNotifyDelayTimer.Start(Facts.IsBackendAuthoritative ? SignalDelay : SlowSignalDelay);
        Log.Info("LudoMatchState: Match ended.");
        ended.Send();
    }

    void SendEndSignal()
    {
        data.PopupNotifyPending.Value = 0;
        data.PopupSignalVersion.Value++;
        notifyMatchEnded.Send();
    }

    void ResetEnd()
    {
        popupEndSignalReceived = false;
        data.MatchExpiredPendingEnd.Value = data.FinalPhaseStarted.Value = 0;
        data.FinalPhaseCurrentSeat.Value = data.FinalPhaseCurrentTurnCompleted.Value = 0;
        data.FinalPhaseEligibleSeatMask.Value = data.FinalPhaseUsedEqualizingSeatMask.Value = 0;
        data.MatchEndPendingAfterCurrentTurn.Value = 0;
        data.MatchEndFinalSeat.Value = data.MatchEndFinalTurnStarted.Value = 0;
        data.MatchEndDelayTimer.Stop();
        data.PopupNotifyPending.Value = data.PopupSignalVersion.Value = 0;
        data.PopupNotifyDelayTimer.Stop();
    }

    /// <summary>The one seat that is still played; 0 when there is none, or several.</summary>
    int GetOnlyRemainingPlayableSeat()
    {
        var only = 0;
        foreach (var seat in GetSeatsForCurrentMode())
        {
            if (!IsValidActiveSeat(seat)) continue;
            if (only > 0) return 0;
            only = seat;
        }
        return IsHome(only) ? 0 : only;
    }

    void RecalculateFinalFinisherSeat() =>
        data.FinalFinisherSeat.Value = data.StarterSeat == 0 ? 0 : GetPreviousPlayableSeatBefore(data.StarterSeat);

    static int Bit(int seat) => 1 << seat;
}
