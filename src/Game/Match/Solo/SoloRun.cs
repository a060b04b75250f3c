namespace LudoMivel.Game;

/// <summary>A contest run that the player plays alone.</summary>
readonly record struct SoloRun(string Mode, int EventId, int EntryId, int RunId)
{
    public const string LocalCup = "local_cup", GlobalCombat = "global_combat";

    /// <summary>The run being played; none in a match among players, whatever is left of older runs.</summary>
    public static SoloRun? Current
    {
        get
        {
            if (IsMatchAmongPlayers) return null;
            if (LocalCupSessionData.HasData && LocalCupSessionData.RunId > 0
                && !StoredSoloContest.IsTerminalSoloContestStatus(LocalCupSessionData.Status))
                return new(LocalCup, LocalCupSessionData.EventId, LocalCupSessionData.EntryId,
                    LocalCupSessionData.RunId);
            if (GlobalCombatSessionData.HasData && GlobalCombatSessionData.RunId > 0
                && !GlobalCombatSessionData.IsLocalCup
                && !StoredSoloContest.IsTerminalSoloContestStatus(GlobalCombatSessionData.Status))
                return new(GlobalCombat, GlobalCombatSessionData.EventId, GlobalCombatSessionData.EntryId,
                    GlobalCombatSessionData.RunId);
            return null;
        }
    }

    /// <summary>A Duel or Arena is stored, paid or free.</summary>
    public static bool IsMatchAmongPlayers =>
        GameplaySessionData.HasData && !GameplaySessionData.MatchId.IsBlank()
        && GameplaySessionData.Mode.Word() is var mode
        && (mode is "duel" or "arena" || mode.EndsWith("_duel", StringComparison.Ordinal)
            || mode.EndsWith("_arena", StringComparison.Ordinal));

    /// <summary>The board, while it shows a run of this contest.</summary>
    public static LudoMatchState? BoardOf(string mode) =>
        Current?.Mode == mode && LudoMatchState.Instance is { CanReadNetworkedState: true } board ? board : null;

    public bool IsLocalCup => Mode == LocalCup;

    /// <summary>Authorises everything that is said about the run.</summary>
    public string Token => IsLocalCup ? LocalCupSessionData.RunToken : GlobalCombatSessionData.RunToken;

    /// <summary>Settles the run if it ends early.</summary>
    public SoloQuitHandler Quits => IsLocalCup
        ? LudoMivelLocalCupQuitHandler.Instance
        : LudoMivelGlobalCombatQuitHandler.Instance;

    /// <summary>The player has given the run up and waits for the backend's word.</summary>
    public bool IsBeingQuit => Quits.IsExplicitQuitInFlight;

    /// <summary>The player was away for too long: the run is being settled.</summary>
    public bool IsGraceOver => Quits.IsDisconnectGraceExpiryPending;

    /// <summary>Lets the player back in for a minute.</summary>
    public void MarkResumable(string sceneName) => Quits.Marker.MarkPending(sceneName);

    /// <summary>The player is back. A frozen run still needs its way back, through home.</summary>
    public void ForgetResumable()
    {
        if (!LudoMivelSoloContestConnectivityGuard.IsGameplayBlocked) Quits.Marker.Clear();
    }
}
