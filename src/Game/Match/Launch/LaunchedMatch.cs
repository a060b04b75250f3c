namespace LudoMivel.Game;

/// <summary>What the stored records and the board tell of the match or run in the gameplay scene.</summary>
public static class LaunchedMatch
{
    /// <summary>The match in the room; none before it has come to life.</summary>
    public static LudoMatchState? Board => LudoMatchState.Instance is { IsValid: true } match ? match : null;

    public static bool IsSoloRun => SoloRun.Current is not null;

    /// <summary>Also when the run is over already.</summary>
    public static bool HasLocalCupResultOwnershipContext =>
        !SoloRun.IsMatchAmongPlayers && LocalCupSessionData.HasData && LocalCupSessionData.RunId > 0;

    public static bool HasPureGlobalCombatResultOwnershipContext => !SoloRun.IsMatchAmongPlayers
        && GlobalCombatSessionData.HasData && GlobalCombatSessionData.RunId > 0 && !GlobalCombatSessionData.IsLocalCup;

    public static bool HasSoloContestResultOwnershipContext =>
        HasLocalCupResultOwnershipContext || HasPureGlobalCombatResultOwnershipContext;

    /// <summary>Empty when no record names a match.</summary>
    public static string ResolveBestMatchId() => GameplaySessionData.MatchId.Or(EndedMatch.KnownEndedMatchId)
        .Or(App.Settings.GetText("resume_match_id")).Or(App.Settings.GetText("active_match_id")).Trim();

    public static bool BackendSessionProgressSuggestsMatchAlreadyStarted()
    {
        if (LiveMarkers.IsLiveOrStarted(GameplaySessionData.MatchId)) return true;
        var rows = GameplaySessionData.Players;
        for (var at = 0; at < rows.Count; at++)
            if (HasPlayed(rows[at])) return true;
        return false;
    }

    static bool HasPlayed(MatchmakingPlayerData row) =>
        row.moves_made > 0 || row.turns_taken > 0 || row.skips_used > 0 || row.score > 0 || row.final_score > 0
        || row.has_moved || row.status.Word() is "live" or "started" or "active";
}
