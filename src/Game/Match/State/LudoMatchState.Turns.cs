using LudoMivel.Rooms;

namespace LudoMivel.Game;

// Whose turn it is, and turns that run out of time.
public sealed partial class LudoMatchState
{
    public const int TURN_SECONDS = MatchClocks.Turn;
    public const int DISCONNECT_ON_SKIP_COUNT = 3;

    void EndCurrentTurn(bool rolledSix = false, bool killed = false, bool finished = false)
    {
        int seat = data.CurrentTurnSeat;
        if (!IsSeat(seat)) return;
        data.SeatTurnsTaken[seat]++;
        var extra = rolledSix || killed || finished;
        if (IsGlobalCombatRuleSetActive)
        {
            HandleGlobalCombatTurnEnd(seat, rolledSix, extra);
            return;
        }
        if (!rolledSix) data.SeatConsecutiveSixes[seat] = 0;
        if (data.MatchEndPendingAfterCurrentTurn == EndQueued) EndSurvivorsTurn();
        else if (GetRemainingPlayableSeatCount() < 2) QueueMatchEndAfterCurrentTurn("remaining_playable_after_turn");
        else if (extra && !IsSeatDisconnected(seat) && !IsHome(seat)) StartTurn(seat);
        else PassTurn(seat);
    }

    void PassTurn(int seat)
    {
        if (IsSeat(seat)) data.SeatConsecutiveSixes[seat] = 0;
        var next = data.MatchExpiredPendingEnd == 1 ? EndFinalTurn(seat) : GetNextPlayableSeatAfter(seat);
        if (next == 0) EndMatchInternal();
        else StartTurn(next);
    }

    void StartTurn(int seat)
    {
        data.CurrentTurnSeat.Value = seat;
        data.DiceValue.Value = 0;
        data.TurnTimer.Start(data.TurnDurationSeconds);
        data.MatchTimer.GoOn();
    }

    /// <summary>Turns and clocks stand until the holder brings a saved board back.</summary>
    public bool IsStanding =>
        CanReadNetworkedState && IsRunning && !data.TurnTimer.IsRunning && !IsGlobalCombatRuleSetActive;

    /// <summary>For a holder that leaves and cannot be followed at once.</summary>
    public void Stand()
    {
        if (!IsRunning) return;
        data.TurnTimer.Stop();
        data.MatchTimer.Stand();
    }

    /// <summary>More would let who is ahead win by waiting. A solo run has nobody to wait for.</summary>
    bool HasTurnTakenItsTime => !IsGlobalCombatRuleSetActive
        && data.TurnDurationSeconds - data.TurnTimer.SecondsLeft >= MatchClocks.TurnTakes;

    /// <summary>A turn is over for who taps too late, not for who is heard too late.</summary>
    bool IsInTime(Sender sender) =>
        sender.IsLocal || !data.TurnTimer.IsRunning || sender.Tick <= data.TurnTimer.Target;

    /// <summary>The turn's clock has run out, but its player's line may still hold back what was tapped.</summary>
    bool MayTapBeOnItsWay()
    {
        int seat = data.CurrentTurnSeat;
        return IsValidActiveSeat(seat)
            && Now - data.TurnTimer.Target / (double)RoomClock.TicksPerSecond
                < Shared.Room!.CallSecondsOf(data.SeatNetworkPlayerId[seat]);
    }

    void HandleTurnTimeout()
    {
        int seat = data.CurrentTurnSeat;
        if (!IsSeatEligibleForTurnRotation(seat))
        {
            PassTurn(seat);
            return;
        }
        int die = data.DiceValue;
        var action = die < 1 ? 1 : 2;
        var turn = TurnNumber(seat);

        // Who is left alone has won, and cannot lose by missing the last turns.
        if (!IsEndQueued) data.SeatSkips[seat]++;
        int skips = data.SeatSkips[seat];
        data.SeatConsecutiveSixes[seat] = 0;
        if (IsGlobalCombatRuleSetActive || IsClassicEliteBackendMatchActive)
            reportSkip.Send(new(seat, turn, action, die, skips, GetSeatTotalScore(seat),
                Version(turn, action - 1), Version(turn, action)));
        data.DiceValue.Value = 0;
        if (IsSeatSkippedOut(seat))
        {
            Log.Info($"LudoMatchState: Seat {seat} left after 3 skips.");
            MarkSeatLeftInternal(seat);
            return;
        }
        Log.Info($"LudoMatchState: Seat {seat} timed out. Skip count = {skips} recordedAction={action} turn={turn}");
        EndCurrentTurn();
    }

    /// <summary>
    /// The next seat that gets a turn, the given one last; 0 when there is none. One with all its tokens home gets no
    /// more, or it could lose by sleeping through them; the others may still draw level.
    /// </summary>
    int GetNextPlayableSeatAfter(int seat) =>
        FirstAfter(seat, next => IsSeatEligibleForTurnRotation(next) && !IsHome(next));

    /// <summary>The last seat before another in turn order; 0 when nobody is there.</summary>
    int GetPreviousPlayableSeatBefore(int seat)
    {
        var seats = GetSeatsForCurrentMode();
        var at = PositionOf(seat, seats);
        for (var back = 1; back <= seats.Length; back++)
            if (seats[(at + seats.Length - back) % seats.Length] is var other && IsValidActiveSeat(other)) return other;
        return 0;
    }

    /// <summary>The first seat after another in turn order, that one last; 0 when none fits.</summary>
    int FirstAfter(int seat, Func<int, bool> fits)
    {
        var seats = GetSeatsForCurrentMode();
        var at = PositionOf(seat, seats);
        for (var ahead = 1; ahead <= seats.Length; ahead++)
            if (seats[(at + ahead) % seats.Length] is var next && fits(next)) return next;
        return 0;
    }

    static int PositionOf(int seat, ReadOnlySpan<int> seats) => Math.Max(0, seats.IndexOf(seat));
}
