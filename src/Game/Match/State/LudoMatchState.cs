using System.Security.Cryptography;
using LudoMivel.Rooms;

namespace LudoMivel.Game;

/// <summary>
/// The match that the peers of a room share. The peer that holds it plays by the rules; the others read its copy and
/// ask with the RPC methods. On an object of a scene it is the app's own match. A computer player makes one without a
/// scene and names what it knows of the match:
/// <code>
/// var match = new LudoMatchState { Facts = facts };
/// await room.Start(start, match.Shared);
/// </code>
/// </summary>
public sealed partial class LudoMatchState : RoomObject
{
    static readonly PerRun<LudoMatchState?> onScreen = new(() => null);

    readonly MatchData data;

    public LudoMatchState()
    {
        data = new(Shared);
        Die = Throw;
        savedFields = new(data);
        DeclareCalls();
    }

    /// <summary>The match on the screen; none outside a match.</summary>
    public static LudoMatchState? Instance
    {
        get => onScreen.Value;
        private set => onScreen.Value = value;
    }

    public IMatchFacts Facts { get; set; } = new StoredMatch();

    /// <summary>1 to 6. Money rides on it, so nobody may foresee it.</summary>
    public Func<int> Die { get; set; }

    public bool CanReadNetworkedState => IsValid && Shared.Room is { IsRunning: true };

    /// <summary>Seconds on the room's clock.</summary>
    double Now => (Shared.Room?.Tick ?? 0) / (double)RoomClock.TicksPerSecond;

    protected override void OnWake() => MatchServices.Serve(this);

    protected override void OnSpawned()
    {
        if (Node is not null)
        {
            Instance = this;
            AttachSoloController();
        }
        if (!IsHolder || data.MatchMode != MATCH_MODE_NONE || data.MatchStarted == 1) return;
        if (Facts.IsResumed)
        {
            Log.Info("LudoMatchState: Spawned during already-live resume. Skipping initial runtime reset.");
            return;
        }
        ResetRuntimeState(keepNames: false);
        if (!IsGlobalCombatRuleSetActive) SeedMode();
    }

    protected override void OnDespawned()
    {
        if (Instance == this) Instance = null;
    }

    protected override void OnTick()
    {
        if (data.PopupNotifyPending == 1 && data.PopupNotifyDelayTimer.HasExpired) SendEndSignal();
        if (data.MatchEndPendingAfterCurrentTurn == EndDelayed)
        {
            if (data.MatchEndDelayTimer.HasExpired) EndMatchInternal();
        }
        else if (data.MatchEnded == 1) return;
        else if (data.MatchStarted != 1) HandlePreMatchStartFlow();
        else if (!IsSoloRunHeld() && !IsAwaitingDice()) RunClocks();
    }

    int Throw() => IsGlobalCombatRuleSetActive
        ? Facts.Solo!.ChanceOf(TurnNumber(CurrentTurnSeat) - GetSkipCount(CurrentTurnSeat)).Next(1, 7)
        : RandomNumberGenerator.GetInt32(1, 7);

    void RunClocks()
    {
        // The last ones went together, and lose nothing by it.
        if (Shared.Room!.Players.Count == 0) return;
        if (HasTurnTakenItsTime) data.MatchTimer.Stand();
        if (data.MatchExpiredPendingEnd == 0 && data.MatchTimer.HasExpired) BeginFinalPhaseAtMatchTimeExpired();
        else if (data.MatchExpiredPendingEnd == 1 && !IsValidActiveSeat(data.CurrentTurnSeat))
            PassTurn(data.CurrentTurnSeat);
        else if (data.TurnTimer.HasExpired && !MayTapBeOnItsWay()) HandleTurnTimeout();
    }

    /// <summary>Knows the mode before the first player comes, for the board is laid out by it.</summary>
    void SeedMode()
    {
        var mode = Facts.Mode.Word();
        if (mode == "arena" || Facts.MaxPlayers > 3) data.MatchMode.Value = MATCH_MODE_ARENA;
        else if (mode == "duel" || Facts.MaxPlayers == 2) data.MatchMode.Value = MATCH_MODE_DUEL;
        Log.Info($"LudoMatchState: Spawned - pre-seeded MatchMode={data.MatchMode} from session data "
            + $"(maxPlayers={Facts.MaxPlayers} mode={Facts.Mode}).");
    }

    void ResetRuntimeState(bool keepNames)
    {
        data.MatchMode.Value = MATCH_MODE_NONE;
        data.MatchStarted.Value = data.MatchEnded.Value = 0;
        data.CurrentTurnSeat.Value = data.StarterSeat.Value = data.FinalFinisherSeat.Value = data.DiceValue.Value = 0;
        data.TurnDurationSeconds.Value = TURN_SECONDS;
        data.MatchDurationSeconds.Value = 0;
        data.TurnTimer.Stop();
        data.MatchTimer.Stop();
        data.ReconnectStateVersion.Value = 1;
        data.ReconnectRecoveryGeneration.Value = 0;
        data.ReconnectHydrationReady.Value = 1;
        ResetEnd();
        ClearCountdown();
        data.GlobalCombatChargeableTurnsUsed.Value = data.GlobalCombatBonusTurnCredits.Value = 0;
        for (var seat = 1; seat <= 4; seat++) ResetSeat(seat, keepNames);
    }

    void ResetSeat(int seat, bool keepName)
    {
        if (!keepName)
        {
            data.SeatName[seat] = "";
            data.SeatNetworkPlayerId[seat] = 0;
        }
        data.SeatReady[seat] = data.SeatSkips[seat] = data.SeatDisconnected[seat] = 0;
        data.SeatTurnsTaken[seat] = data.SeatMovesMade[seat] = data.SeatConsecutiveSixes[seat] = 0;
        for (var token = 0; token < 4; token++) SetToken(seat, token, step: 1, score: 0);
    }
}
