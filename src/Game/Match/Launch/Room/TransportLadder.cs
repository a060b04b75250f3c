using LudoMivel.Rooms;

namespace LudoMivel.Game;

/// <summary>Where one transport fails, another may work: a match that has not begun tries each in turn, once.</summary>
public sealed class TransportLadder(GameplaySessionLauncher launcher)
{
    const float Pause = 0.35f;

    static readonly string[] Steps = [RoomStart.Tcp, RoomStart.Udp, RoomStart.WebSocketSecure];

    static readonly string[] CloudFailures =
    [
        "timeout", "timed out", "connect failed", "connectfailed", "exceptiononconnect", "exception on connect",
        "shutdown: error", RoomConnection.StartFailed + "error", "unable to connect", "socket", "connection lost",
    ];

    string matchKey = "";
    int step;
    Routine? retry;

    /// <summary>"2/3".</summary>
    public string Progress => IsOn ? $"{step + 1}/{Steps.Length}" : "1/1";

    /// <summary>Between two transports there is neither a runner nor a start, and yet nothing is lost.</summary>
    public bool IsRetryWaiting => retry is { Done: false };

    bool IsOn => launcher.Settings.EnableNetworkTransportFallback;

    /// <summary>Others count on this player by now.</summary>
    bool HasComeTooFar => launcher.Seat.WasEverReady || launcher.Gate.MayBeLive;

    /// <summary>A match keeps its step, also when it reconnects.</summary>
    public void ResetNetworkTransportForCurrentMatchIfNeeded()
    {
        var key = LaunchedMatch.ResolveBestMatchId().Or(launcher.CurrentRoomName);
        if (key != "" && key != matchKey) (matchKey, step) = (key, 0);
    }

    public string ResolveNetworkTransportProtocolName() => Steps[IsOn ? step : 0];

    public static bool LooksLikeNetworkCloudConnectFailure(string reason) =>
        CloudFailures.Any(sign => reason.Contains(sign, StringComparison.OrdinalIgnoreCase));

    /// <summary>False when no other transport will be tried, and the caller has to give the match up.</summary>
    public bool TryScheduleClassicElitePreStartTransportRetry(string reason)
    {
        if (!launcher.IsLocalPreStartSharedMatch) return false;
        if (IsRetryWaiting) return true;
        launcher.Connection.CleanupRunner();
        if (!TryAdvanceNetworkTransportAfterCloudConnectFailure(reason)) return false;
        launcher.Reconnect.ResetReconnectState();
        launcher.Status = "Trying another route...";
        retry = launcher.Run(Retry());
        return true;
    }

    bool TryAdvanceNetworkTransportAfterCloudConnectFailure(string reason)
    {
        if (!IsOn || HasComeTooFar || !LooksLikeNetworkCloudConnectFailure(reason)) return false;
        ResetNetworkTransportForCurrentMatchIfNeeded();
        var isLast = step == Steps.Length - 1;
        Log.Warning($"[Transport] {Steps[step]} failed. next={(isLast ? "none" : Steps[step + 1])} reason={reason} "
            + $"match={matchKey} attempt={launcher.Connection.ActiveStartAttemptId}");
        if (isLast) return false;
        step++;
        GameplaySessionLauncher.ShowBanner("Connection issue. Trying another route...");
        return true;
    }

    IEnumerator Retry()
    {
        yield return Wait.RealSeconds(Pause);
        retry = null;
        if (launcher.Gate.IsClosed || launcher.Ending.HasStarted || !GameplaySessionData.HasData) yield break;
        launcher.Seat.ResolveLocalSeatFromGameplaySession();
        launcher.Connection.LogNetworkJoinPlan();
        launcher.Connection.StartSharedSession();
    }
}
