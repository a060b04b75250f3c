using LudoMivel.Rooms;

namespace LudoMivel.Game;

// From the first player in the room to the first turn. Nothing here gives up; that is the launcher's part.
public sealed partial class LudoMatchState
{
    const int DUEL_MATCH_SECONDS = MatchClocks.Duel, ARENA_MATCH_SECONDS = MatchClocks.Arena, SOLO_MATCH_SECONDS = 3600;
    const int GLOBAL_COMBAT_TURN_SECONDS = 7;
    const int ShortestCountdown = 3, LongestCountdown = 10;
    const double WaitingLogEvery = 2;

    double waitingLoggedAt = -999;

    /// <summary>On the holder: nobody has to wait for the match any longer.</summary>
    public event Action? WaitOver;

    public bool IsCountdownRunning => data.CountdownActive == 1;

    public int GetCountdownSecondsRemaining() => IsCountdownRunning ? data.StartCountdownTimer.WholeSecondsLeft : 0;

    public int GetReadyPlayersForPreStartSync()
    {
        var required = GetRequiredPlayersForPreStartSync();
        var ready = 0;
        for (var seat = 1; seat <= (required == 3 ? 2 : required); seat++)
            if (IsSeatReady(seat) && HasSeatRegisteredPlayer(seat)) ready++;
        return ready;
    }

    /// <summary>An Arena starts with any two, everything else needs all its players.</summary>
    public bool AreRequiredSeatsReadyForPreStartSync() =>
        GetReadyPlayersForPreStartSync() >= Math.Min(2, GetRequiredPlayersForPreStartSync());

    void HandlePreMatchStartFlow()
    {
        SeedNames();
        if (IsGlobalCombatRuleSetActive) StartSoloRun();
        else if (Facts.IsLive && Facts.IsResumed) AwaitSavedMatch();
        else if (!AreRequiredSeatsReadyForPreStartSync())
        {
            if (IsWaitingLogDue())
                Log.Info("LudoMatchState: Waiting for ready seats. "
                    + $"ready={GetReadyPlayersForPreStartSync()} required={GetRequiredPlayersForPreStartSync()}");
        }
        else if (IsCountdownRunning && data.StartCountdownTimer.HasExpired) StartAfterCountdown();
        else if (!IsCountdownRunning && Facts.IsLive) BeginCountdownInternal();
    }

    void AwaitSavedMatch()
    {
        ClearCountdown();
        WaitOver?.Invoke();
        if (IsWaitingLogDue())
            Log.Warning("LudoMatchState: Already-live resume found fresh local state. Blocking fresh restart.");
    }

    void StartAfterCountdown()
    {
        if (!Facts.IsLive)
        {
            if (IsWaitingLogDue())
                Log.Warning("LudoMatchState: Countdown finished but backend live is not confirmed yet. "
                    + "Waiting; no client cancel/refund.");
        }
        else if (GetRequiredPlayersForPreStartSync() == 4) StartArenaInternal();
        else StartDuelInternal();
    }

    void BeginCountdownInternal()
    {
        var seconds = Facts.CountdownSeconds < 1
            ? ShortestCountdown
            : Math.Min(Facts.CountdownSeconds, LongestCountdown);
        data.CountdownActive.Value = 1;
        data.CountdownDurationSeconds.Value = seconds;
        data.StartCountdownTimer.Start(seconds);
        Log.Info($"LudoMatchState: All required seats ready. Starting synchronized countdown: {seconds}");
    }

    void ClearCountdown()
    {
        data.CountdownActive.Value = data.CountdownDurationSeconds.Value = 0;
        data.StartCountdownTimer.Stop();
    }

    void StartDuelInternal() => Start(MATCH_MODE_DUEL, TURN_SECONDS, DUEL_MATCH_SECONDS);

    void StartArenaInternal() => Start(MATCH_MODE_ARENA, TURN_SECONDS, ARENA_MATCH_SECONDS);

    void Start(int mode, int turnSeconds, int matchSeconds)
    {
        if (data.MatchStarted == 1 || Facts.IsResumed || !Facts.IsLive || !AreRequiredSeatsReadyForPreStartSync())
        {
            Log.Warning($"LudoMatchState: Start blocked. started={data.MatchStarted} resumed={Facts.IsResumed} "
                + $"live={Facts.IsLive} ready={GetReadyPlayersForPreStartSync()} match={Facts.MatchId}");
            return;
        }
        Begin(mode,
            Facts.TurnTimeSeconds < 1 ? turnSeconds : Facts.TurnTimeSeconds,
            Facts.MatchTimeSeconds < 1 ? matchSeconds : Facts.MatchTimeSeconds);
    }

    /// <summary>The first seat that somebody holds begins: seat 1 whenever its player is there.</summary>
    void Begin(int mode, int turnSeconds, int matchSeconds)
    {
        ResetRuntimeState(keepNames: true);
        data.MatchMode.Value = mode;
        data.MatchStarted.Value = 1;
        data.TurnDurationSeconds.Value = turnSeconds;
        data.MatchDurationSeconds.Value = matchSeconds;
        if (IsGlobalCombatRuleSetActive) SetupGlobalCombatOpponentSeats();
        StartTurn(IsValidActiveSeat(BOTTOM_SEAT) ? BOTTOM_SEAT : FirstAfter(BOTTOM_SEAT, IsValidActiveSeat));
        data.StarterSeat.Value = data.CurrentTurnSeat;
        RecalculateFinalFinisherSeat();
        data.MatchTimer.Start(matchSeconds);
        WaitOver?.Invoke();
        Log.Info(
            $"LudoMatchState: {(mode == MATCH_MODE_DUEL ? "Duel" : "Arena")} started. starterSeat={data.StarterSeat}");
    }

    /// <summary>
    /// For a holder that knows that all players have been here: who is away at the start stays in the match like
    /// anybody who is away later. Seats that nobody came to are passed over.
    /// </summary>
    public void KeepSeatsOfAbsent()
    {
        if (data.MatchStarted == 0) return;
        foreach (var seat in GetSeatsForCurrentMode())
            if (data.SeatNetworkPlayerId[seat] == 0) data.SeatDisconnected[seat] = 1;
    }

    /// <summary>Only the holder itself may ask for a start, and never for a second one.</summary>
    void StartOnRequest(Action start, Sender sender)
    {
        if (sender.IsLocal && data.MatchEnded != 1) start();
        else if (StartAsked is { } asked) asked(sender.Player);
        else Log.Warning($"LudoMatchState: Start request of player {sender.Player} refused.");
    }

    void ResetOnRequest(Sender sender)
    {
        if (!sender.IsLocal)
        {
            Log.Warning($"LudoMatchState: Reset request of player {sender.Player} refused.");
            return;
        }
        ResetRuntimeState(keepNames: false);
        Log.Info("LudoMatchState: Match reset.");
    }

    /// <summary>Shows who will come before they are here.</summary>
    void SeedNames()
    {
        for (var seat = 1; seat <= 4; seat++)
            if (data.SeatName[seat].IsBlank() && IsRequiredSeat(seat) && PlayerOn(seat) is { } player
                && IsStillIn(player))
                data.SeatName[seat] = SeatName.Of(seat, player.display_name);
    }

    static bool IsStillIn(MatchmakingPlayerData player) =>
        player.join_status.Word() is not ("left" or "kicked" or "disconnected")
        && player.status.Word() is not ("left" or "kicked" or "disconnected" or "cancelled" or "refunded");

    /// <summary>Every two seconds, for what would else be said at each tick.</summary>
    bool IsWaitingLogDue()
    {
        if (Now - waitingLoggedAt < WaitingLogEvery) return false;
        waitingLoggedAt = Now;
        return true;
    }
}
