namespace LudoMivel.Game;

/// <summary>Makes sure that a joined room holds the match that the backend knows, with the player in it.</summary>
public sealed class PostConnectGuards(GameplaySessionLauncher launcher)
{
    const string PlayedElsewhere =
        "You have gone on with your match on another device. While it runs, a search brings it back here.";

    readonly MissingMatchGuard missingMatch = new(launcher);
    readonly FreshRoomGuard freshRoom = new(launcher);

    /// <summary>While true, the launcher claims no seat and asks the backend nothing.</summary>
    public bool IsRecovering => missingMatch.IsRecovering || freshRoom.IsRecovering;

    /// <summary>The player is out of the match on the board, after three missed turns or a quit.</summary>
    public bool IsSeatRemoved => LaunchedMatch.Board is { } match && IsLocalSeatRemoved(match);

    MatchDeparture Departure => launcher.Reconnect.Departure;

    /// <summary>Every frame in the room.</summary>
    public void Step()
    {
        if (LaunchedMatch.IsSoloRun || launcher.Reconnect.IsLeaving) return;
        if (LaunchedMatch.Board is not { } match) missingMatch.GuardMissingMatchStateAfterConnect();
        else if (match.MatchStarted != 1) freshRoom.GuardRecreatedDeadSharedModeSessionAfterConnect(match);
        else if (match.MatchEnded != 1 && !LeftMatchHomeNotice.IsExplicitQuitInProgress)
        {
            if (IsPlayedElsewhere(match))
                Departure.Leave(MatchExit.StillPlayed, LaunchedMatch.ResolveBestMatchId(), PlayedElsewhere);
            else if (SoloRun.IsMatchAmongPlayers) GuardResumedExpiredOrLeftMatchState(match);
            else HandleLocalSeatRemovedBySkips(match);
        }
    }

    /// <summary>The room has its match.</summary>
    public void MatchObjectSeen() => missingMatch.MatchObjectSeen();

    /// <summary>The runner was cleaned up.</summary>
    public void RunnerClosed() => missingMatch.RunnerClosed();

    /// <summary>The relay ended the connection with a message; the runner is cleaned up already.</summary>
    public void ResolveServerLogicDisconnectToResult(string reason)
    {
        var matchId = LaunchedMatch.ResolveBestMatchId();
        if (LaunchedMatch.IsSoloRun) launcher.Reconnect.ShowGlobalCombatRecoveryOverlay(reason);
        else if (launcher.Reconnect.IsLeaving) return;
        else if (matchId == "") Departure.LeaveWithoutMatch();
        else launcher.Run(Departure.CoResolveServerLogicDisconnectToResult(reason, matchId));
    }

    /// <summary>A match whose end is queued is not stuck: its last player stays to settle it.</summary>
    void GuardResumedExpiredOrLeftMatchState(LudoMatchState match)
    {
        var isRemoved = IsLocalSeatRemoved(match);
        var isStuck = (match.GetMatchTimeLeftSeconds() < 1 || match.IsMatchExpiredPendingEnd) && !match.IsEndQueued
            && match.GetRemainingPlayableSeatCountForSettlement() < 2;
        if (!isRemoved && !isStuck) return;
        var matchId = LaunchedMatch.ResolveBestMatchId();
        Log.Warning($"[Guards] Nothing is left to play. match={matchId} seat={launcher.LocalLogicalSeat} "
            + $"removed={isRemoved} expired={isStuck}");
        if (isRemoved) TellOfLastMissedTurn(match);
        Departure.ShowResult(isRemoved
            ? "resume_local_seat_removed_or_match_expired"
            : "resume_match_expired_terminal_validation", matchId);
    }

    /// <summary>
    /// Who was away for it has not reported it, and would be admitted to no other match. Told twice it counts once.
    /// </summary>
    void TellOfLastMissedTurn(LudoMatchState match)
    {
        var seat = GameplaySessionData.LocalSeatNo;
        MatchTurnEventReporter.ReportSkipForSeat(new(seat, match.GetTurnsTaken(seat) + 1, ActionNo: 1, DiceValue: 0,
            match.GetSkipCount(seat), match.GetSeatTotalScore(seat), StateVersionBefore: 1, StateVersionAfter: 1));
    }

    void HandleLocalSeatRemovedBySkips(LudoMatchState match)
    {
        if (!IsLocalSeatRemoved(match)) return;
        Log.Warning($"[Guards] Seat {launcher.LocalLogicalSeat} was removed for its skipped turns.");
        Departure.Leave(MatchExit.SeatRemoved, LaunchedMatch.ResolveBestMatchId(), LeftMatchHomeNotice.RemovedForSkips,
            pause: 0.35f);
    }

    /// <summary>The player has come back by a newer way: this board would show each turn and take no tap.</summary>
    bool IsPlayedElsewhere(LudoMatchState match)
    {
        var newest = match.GetSeatNetworkPlayerId(launcher.LocalLogicalSeat);
        return launcher.Connection.Running is { LocalPlayer: > 0 and var own } room && newest > own
            && UserOf(newest) is { } user && user == UserOf(own);

        string? UserOf(int number)
        {
            foreach (var player in room.Players)
                if (player.Number == number) return player.UserId;
            return null;
        }
    }

    bool IsLocalSeatRemoved(LudoMatchState match)
    {
        var seat = launcher.HasPlayableSeat ? launcher.LocalLogicalSeat : GameplaySessionData.LocalSeatNo;
        return match.IsSeatSkippedOut(seat) && match.IsSeatDisconnected(seat);
    }
}
