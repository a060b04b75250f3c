namespace LudoMivel.Game;

/// <summary>Ends the wait for a match that does not begin, whatever the room and the backend say.</summary>
public sealed class PreStartWatchdog(GameplaySessionLauncher launcher)
{
    string armedMatchId = "";
    double armedAt;
    bool hasBegun;

    static bool IsSharedMatch => GameplaySessionData.HasData && GameplaySessionData.IsSharedMode
        && !GameplaySessionData.MatchId.IsBlank() && !LaunchedMatch.IsSoloRun;

    /// <summary>Another match gets the whole time anew.</summary>
    public void PrimeAbsolutePreStartWatchdog()
    {
        if (GameplaySessionData.MatchId.Trim() is var match && match != armedMatchId)
            (armedMatchId, armedAt, hasBegun) = (match, App.Clock.RealTime, false);
    }

    public void HandleAbsolutePreStartMatchStartTimeout()
    {
        if (launcher.Gate.IsClosed || launcher.Ending.HasStarted || !IsSharedMatch) return;

        // Who is on the way to the backend's result must not be sent home without it.
        if (launcher.Reconnect.Departure.HasBegun) return;
        PrimeAbsolutePreStartWatchdog();
        var match = LaunchedMatch.Board;

        // A match that has begun is never called off from here, also when its room is lost later.
        hasBegun |= launcher.Gate.IsAlreadyLiveResumeMode || match is { MatchStarted: 1 } or { MatchEnded: 1 };
        var limit = Math.Max(5, launcher.Settings.AbsolutePreStartMatchStartTimeoutSeconds);
        if (hasBegun || App.Clock.RealTime - armedAt < limit) return;
        Log.Warning($"[PreStart] Match {armedMatchId} did not begin in {limit:0}s. connected={launcher.IsConnected} "
            + $"ready={match?.GetReadyPlayersForPreStartSync() ?? 0}/"
            + $"{match?.GetRequiredPlayersForPreStartSync() ?? MatchRoom.Seats}");
        launcher.Exit.BeginAbsolutePreStartTimeoutResolution(
            $"prestart_absolute_match_start_timeout_{(int)Math.Ceiling(limit)}s");
    }
}
