namespace LudoMivel.Game;

// What screens and services read. Seats that do not exist answer 0.
public sealed partial class LudoMatchState
{
    public int MatchMode => data.MatchMode;
    public int MatchStarted => data.MatchStarted;
    public int MatchEnded => data.MatchEnded;

    public int CurrentTurnSeat => data.CurrentTurnSeat;

    /// <summary>The die that waits for a move; 0 while nothing is rolled.</summary>
    public int DiceValue => data.DiceValue;

    public int TurnDurationSeconds => data.TurnDurationSeconds;
    public int MatchDurationSeconds => data.MatchDurationSeconds;
    public int CountdownActive => data.CountdownActive;
    public int CountdownDurationSeconds => data.CountdownDurationSeconds;
    public int ReconnectStateVersion => data.ReconnectStateVersion;
    public int ReconnectRecoveryGeneration => data.ReconnectRecoveryGeneration;
    public int ReconnectHydrationReady => data.ReconnectHydrationReady;
    public int StarterSeat => data.StarterSeat;

    public int GetTurnTimeLeftSeconds() => CanReadNetworkedState ? data.TurnTimer.WholeSecondsLeft : 0;

    /// <summary>The same to a tick, for clocks that drain evenly.</summary>
    public double TurnSecondsLeft => CanReadNetworkedState ? data.TurnTimer.SecondsLeft : 0;

    public int GetMatchTimeLeftSeconds() =>
        CanReadNetworkedState && data.MatchExpiredPendingEnd != 1 ? data.MatchTimer.WholeSecondsLeft : 0;

    /// <summary>The same, were every turn to take its whole time: the match clock stands in the rest of each.</summary>
    public int GetLongestTimeLeftSeconds() =>
        GetMatchTimeLeftSeconds() * Math.Max(1, data.TurnDurationSeconds / MatchClocks.TurnTakes);

    /// <summary>The turn has taken its share of the match clock, which goes on with the next one.</summary>
    public bool IsMatchClockStanding =>
        CanReadNetworkedState && data.MatchTimer.Stands && data.MatchExpiredPendingEnd != 1;

    /// <summary>The match clock has run out, and the last round is played.</summary>
    public bool IsMatchExpiredPendingEnd => data.MatchExpiredPendingEnd == 1;

    public int GetTurnsTaken(int seat) => IsSeat(seat) ? data.SeatTurnsTaken[seat] : 0;
    public int GetMovesMade(int seat) => IsSeat(seat) ? data.SeatMovesMade[seat] : 0;
    public int GetSkipCount(int seat) => IsSeat(seat) ? data.SeatSkips[seat] : 0;
    public int GetSeatConsecutiveSixCount(int seat) => IsSeat(seat) ? data.SeatConsecutiveSixes[seat] : 0;
    public int GetSeatConsecutiveSixCountForCheckpoint(int seat) => GetSeatConsecutiveSixCount(seat);
    public int GetSeatTokenScoreForCheckpoint(int seat, int token) => GetSeatTokenScore(seat, token);
    public string GetSeatDisplayName(int seat) => IsSeat(seat) ? data.SeatName[seat] : "";
    public int GetSeatNetworkPlayerId(int seat) => IsSeat(seat) ? data.SeatNetworkPlayerId[seat] : 0;
    public bool IsSeatReady(int seat) => IsSeat(seat) && data.SeatReady[seat] == 1;

    /// <summary>Away for a while or for good.</summary>
    public bool IsSeatDisconnected(int seat) => !IsSeat(seat) || data.SeatDisconnected[seat] == 1;

    public bool IsSeatSkippedOut(int seat) =>
        GetSkipCount(seat) >= DISCONNECT_ON_SKIP_COUNT && !IsGlobalCombatRuleSetActive;

    /// <summary>A player, or at least the name of the one who will come.</summary>
    public bool HasSeatRegisteredPlayer(int seat) =>
        GetSeatNetworkPlayerId(seat) != 0 || !GetSeatDisplayName(seat).IsBlank();

    public int GetSeatForNetworkPlayerId(int player)
    {
        for (var seat = 1; seat <= 4 && player > 0; seat++)
            if (data.SeatNetworkPlayerId[seat] == player) return seat;
        return 0;
    }

    public bool IsSeatPartOfCurrentMode(int seat) =>
        IsSeat(seat) && (data.MatchMode == MATCH_MODE_ARENA || data.MatchMode == MATCH_MODE_DUEL && seat <= TOP_SEAT);

    /// <summary>A seat whose player is here and may roll and move.</summary>
    public bool IsValidActiveSeat(int seat) =>
        IsInPlay(seat) && !IsSeatDisconnected(seat) && data.SeatNetworkPlayerId[seat] != 0;

    /// <summary>A seat that is still in the match. One whose player is away keeps its turns: they time out.</summary>
    public bool IsSeatEligibleForTurnRotation(int seat) =>
        IsInPlay(seat) && (data.SeatNetworkPlayerId[seat] != 0 || IsSeatDisconnected(seat));

    public int GetRemainingPlayableSeatCount()
    {
        var count = 0;
        foreach (var seat in GetSeatsForCurrentMode())
            if (IsSeatEligibleForTurnRotation(seat)) count++;
        return count;
    }

    public int GetRemainingPlayableSeatCountForSettlement() => GetRemainingPlayableSeatCount();

    /// <summary>One seat is left, and the match ends after its last turn.</summary>
    public bool IsEndQueued => data.MatchEndPendingAfterCurrentTurn != 0;

    /// <summary>Everybody else has left, and enough have moved for a result.</summary>
    public bool IsWon => IsEndQueued && MovedSeats > 1;

    /// <summary>How many have made a move.</summary>
    public int MovedSeats
    {
        get
        {
            var count = 0;
            for (var seat = 1; seat <= 4; seat++)
                if (GetMovesMade(seat) > 0) count++;
            return count;
        }
    }

    /// <summary>A paid match, whose backend follows every turn.</summary>
    public bool IsClassicEliteBackendMatchActive =>
        !IsGlobalCombatRuleSetActive && Facts.Mode.Word() is "duel" or "arena";

    bool IsInPlay(int seat) =>
        IsSeatPartOfCurrentMode(seat) && !IsSeatSkippedOut(seat)
            && (seat == BOTTOM_SEAT || !IsGlobalCombatRuleSetActive);
}
