using LudoMivel.Rooms;

namespace LudoMivel.Game;

/// <summary>
/// The whole state of a match. Flags are 0 or 1, seats count from 1, tokens from 0. Its holder may be a changed
/// program, so what no match can come to counts as 0.
/// </summary>
sealed class MatchData(SharedObject shared)
{
    // More than any honest match comes to.
    const int Many = 1_000_000, Day = 86_400;

    public readonly SharedInt MatchMode = shared.Int().Within(0, 2);
    public readonly SharedInt MatchStarted = shared.Int().Within(0, 1);
    public readonly SharedInt MatchEnded = shared.Int().Within(0, 1);
    public readonly SharedInt CurrentTurnSeat = shared.Int().Within(0, 4);
    public readonly SharedInt DiceValue = shared.Int().Within(0, 6);
    public readonly SharedInt TurnDurationSeconds = shared.Int().Within(0, Day);
    public readonly SharedInt MatchDurationSeconds = shared.Int().Within(0, Day);
    public readonly SharedTimer TurnTimer = shared.Timer();
    public readonly MatchClock MatchTimer = new(shared);
    public readonly SharedInt StarterSeat = shared.Int().Within(0, 4);
    public readonly SharedInt FinalFinisherSeat = shared.Int().Within(0, 4);

    // A saved match comes back in a fresh room with these.
    public readonly SharedInt ReconnectStateVersion = shared.Int().Within(0, int.MaxValue);
    public readonly SharedInt ReconnectRecoveryGeneration = shared.Int().Within(0, int.MaxValue);
    public readonly SharedInt ReconnectHydrationReady = shared.Int().Within(0, 1);

    // The last round, once the match clock has run out. A mask has a bit for each seat: 1 << seat.
    public readonly SharedInt MatchExpiredPendingEnd = shared.Int().Within(0, 1);
    public readonly SharedInt FinalPhaseStarted = shared.Int().Within(0, 1);
    public readonly SharedInt FinalPhaseCurrentSeat = shared.Int().Within(0, 4);
    public readonly SharedInt FinalPhaseCurrentTurnCompleted = shared.Int().Within(0, 1);
    public readonly SharedInt FinalPhaseEligibleSeatMask = shared.Int();
    public readonly SharedInt FinalPhaseUsedEqualizingSeatMask = shared.Int();

    // The end: first it may wait for the last seat's final turn, then a second, then the result.
    public readonly SharedInt MatchEndPendingAfterCurrentTurn = shared.Int().Within(0, 2);
    public readonly SharedInt MatchEndFinalSeat = shared.Int().Within(0, 4);
    public readonly SharedInt MatchEndFinalTurnStarted = shared.Int().Within(0, 1);
    public readonly SharedTimer MatchEndDelayTimer = shared.Timer();
    public readonly SharedInt PopupNotifyPending = shared.Int().Within(0, 1);
    public readonly SharedTimer PopupNotifyDelayTimer = shared.Timer();
    public readonly SharedInt PopupSignalVersion = shared.Int().Within(0, Many);

    public readonly SharedInt CountdownActive = shared.Int().Within(0, 1);
    public readonly SharedInt CountdownDurationSeconds = shared.Int().Within(0, Day);
    public readonly SharedTimer StartCountdownTimer = shared.Timer();

    public readonly SharedTexts SeatName = shared.Texts(4, LudoMivel.Game.SeatName.Longest, first: 1);
    public readonly SharedInts SeatNetworkPlayerId = shared.Ints(4, first: 1);
    public readonly SharedInts SeatReady = shared.Ints(4, first: 1).Within(0, 1);
    public readonly SharedInts SeatDisconnected = shared.Ints(4, first: 1).Within(0, 1);
    public readonly SharedInts SeatSkips = shared.Ints(4, first: 1).Within(0, Many);
    public readonly SharedInts SeatTurnsTaken = shared.Ints(4, first: 1).Within(0, Many);
    public readonly SharedInts SeatMovesMade = shared.Ints(4, first: 1).Within(0, Many);
    public readonly SharedInts SeatConsecutiveSixes =
        shared.Ints(4, first: 1).Within(0, LudoMatchState.SixesAllowed);

    // Seat 1's four tokens, then seat 2's, and so on.
    public readonly SharedInts TokenStep = shared.Ints(16).Within(0, LudoMatchState.FINISH_STEP);
    public readonly SharedInts TokenScore = shared.Ints(16).Within(0, Many);

    // A solo contest run pays for its turns.
    public readonly SharedInt GlobalCombatChargeableTurnsUsed = shared.Int().Within(0, Many);
    public readonly SharedInt GlobalCombatBonusTurnCredits = shared.Int().Within(0, Many);
}
