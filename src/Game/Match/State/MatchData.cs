using LudoMivel.Rooms;

namespace LudoMivel.Game;

/// <summary>The whole state of a match. Flags are 0 or 1, seats count from 1, tokens from 0.</summary>
sealed class MatchData(SharedObject shared)
{
    public readonly SharedInt MatchMode = shared.Int();
    public readonly SharedInt MatchStarted = shared.Int();
    public readonly SharedInt MatchEnded = shared.Int();
    public readonly SharedInt CurrentTurnSeat = shared.Int();
    public readonly SharedInt DiceValue = shared.Int();
    public readonly SharedInt TurnDurationSeconds = shared.Int();
    public readonly SharedInt MatchDurationSeconds = shared.Int();
    public readonly SharedTimer TurnTimer = shared.Timer();
    public readonly SharedTimer MatchTimer = shared.Timer();
    public readonly SharedInt StarterSeat = shared.Int();
    public readonly SharedInt FinalFinisherSeat = shared.Int();

    // A saved match comes back in a fresh room with these.
    public readonly SharedInt ReconnectStateVersion = shared.Int();
    public readonly SharedInt ReconnectRecoveryGeneration = shared.Int();
    public readonly SharedInt ReconnectHydrationReady = shared.Int();

    // The last round, once the match clock has run out. A mask has a bit for each seat: 1 << seat.
    public readonly SharedInt MatchExpiredPendingEnd = shared.Int();
    public readonly SharedInt FinalPhaseStarted = shared.Int();
    public readonly SharedInt FinalPhaseCurrentSeat = shared.Int();
    public readonly SharedInt FinalPhaseCurrentTurnCompleted = shared.Int();
    public readonly SharedInt FinalPhaseEligibleSeatMask = shared.Int();
    public readonly SharedInt FinalPhaseUsedEqualizingSeatMask = shared.Int();

    // The end: first it may wait for the last seat's final turn, then a second, then the result.
    public readonly SharedInt MatchEndPendingAfterCurrentTurn = shared.Int();
    public readonly SharedInt MatchEndFinalSeat = shared.Int();
    public readonly SharedInt MatchEndFinalTurnStarted = shared.Int();
    public readonly SharedTimer MatchEndDelayTimer = shared.Timer();
    public readonly SharedInt PopupNotifyPending = shared.Int();
    public readonly SharedTimer PopupNotifyDelayTimer = shared.Timer();
    public readonly SharedInt PopupSignalVersion = shared.Int();

    public readonly SharedInt CountdownActive = shared.Int();
    public readonly SharedInt CountdownDurationSeconds = shared.Int();
    public readonly SharedTimer StartCountdownTimer = shared.Timer();

    public readonly SharedTexts SeatName = shared.Texts(4, LudoMivel.Game.SeatName.Longest, first: 1);
    public readonly SharedInts SeatNetworkPlayerId = shared.Ints(4, first: 1);
    public readonly SharedInts SeatReady = shared.Ints(4, first: 1);
    public readonly SharedInts SeatDisconnected = shared.Ints(4, first: 1);
    public readonly SharedInts SeatSkips = shared.Ints(4, first: 1);
    public readonly SharedInts SeatTurnsTaken = shared.Ints(4, first: 1);
    public readonly SharedInts SeatMovesMade = shared.Ints(4, first: 1);
    public readonly SharedInts SeatConsecutiveSixes = shared.Ints(4, first: 1);

    // Seat 1's four tokens, then seat 2's, and so on.
    public readonly SharedInts TokenStep = shared.Ints(16);
    public readonly SharedInts TokenScore = shared.Ints(16);

    // A solo contest run pays for its turns.
    public readonly SharedInt GlobalCombatChargeableTurnsUsed = shared.Int();
    public readonly SharedInt GlobalCombatBonusTurnCredits = shared.Int();
}
