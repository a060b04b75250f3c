namespace LudoMivel.Game;

/// <summary>Everything in which the two contests treat a run that ends early differently.</summary>
sealed record QuitRules
{
    public static readonly QuitRules GlobalCombat = new()
    {
        AsksBeforeFirstMove = true,
        LeavesUnverified = true,
        KeepsSettledRecord = true,
        PauseStampForfeits = false,

        NoRun = "Missing Global Combat run identity.",
        QuitUnverified = "Could not verify the last Global Combat checkpoint. Explicit quit will retry.",
        ForfeitUnverified =
            "Grace expired, but the Global Combat checkpoint could not be verified. Settlement will retry.",
        QuitSaved = _ => "Global Combat quit saved. You must join again to play another run.",
        ForfeitUnsent = "Checkpoint settlement failed.",

        ExplicitQuitKeys = "LM_GC_EXPLICIT_QUIT_",
        PendingKeys = "LM_GC_CHECKPOINT_FORFEIT_",
        PendingKey = "LM_GC_CHECKPOINT_FORFEIT_PENDING",
        OriginKey = "LM_GC_CHECKPOINT_FORFEIT_ORIGIN",
        PauseKey = "LM_GC_CHECKPOINT_PAUSE_AT_UTC",
        GraceKey = "LM_GC_DISCONNECT_GRACE_EXPIRED",
        RejoinKey = "LM_GC_REQUIRE_REJOIN_EVENT",
    };

    public static readonly QuitRules LocalCup = new()
    {
        AsksBeforeFirstMove = false,
        LeavesUnverified = false,
        KeepsSettledRecord = false,
        PauseStampForfeits = true,

        NoRun = "Missing Local Cup event/run.",
        QuitUnverified = "Could not verify the last server checkpoint. Explicit quit will retry.",
        ForfeitUnverified = "Grace expired, but the server checkpoint could not be verified. Settlement will retry; "
            + "gameplay must not resume.",
        QuitSaved = failure => failure.Or("Explicit quit saved locally; server settlement will retry."),
        ForfeitUnsent = "Grace-expiry settlement is pending server confirmation.",

        ExplicitQuitKeys = "LUDOMIVEL_LOCAL_CUP_EXPLICIT_QUIT_",
        PendingKeys = "LUDOMIVEL_LOCAL_CUP_PENDING_QUIT_",
        PendingKey = "LUDOMIVEL_LOCAL_CUP_PENDING_QUIT",
        OriginKey = "LUDOMIVEL_LOCAL_CUP_PENDING_SETTLEMENT_ORIGIN",
        PauseKey = "LW_LOCAL_CUP_PAUSE_AT_UTC",
        GraceKey = "LUDOMIVEL_LOCAL_CUP_DISCONNECT_GRACE_EXPIRED",
        RejoinKey = "LUDOMIVEL_LOCAL_CUP_REQUIRE_REJOIN_EVENT",
    };

    /// <summary>Even a quit before any move asks whether the backend knows of one.</summary>
    public bool AsksBeforeFirstMove { get; private init; }

    /// <summary>A quit after moves counts as saved also when the checkpoint could not be read.</summary>
    public bool LeavesUnverified { get; private init; }

    /// <summary>The run record stays, marked as submitted, so that the lobby can show its result.</summary>
    public bool KeepsSettledRecord { get; private init; }

    /// <summary>At start-up the time of the pause decides when there is no resume marker.</summary>
    public bool PauseStampForfeits { get; private init; }

    public required string NoRun, QuitUnverified, ForfeitUnverified, ForfeitUnsent;

    /// <summary>From what went wrong, what the player is told who leaves all the same.</summary>
    public required Func<string, string> QuitSaved;

    public required string ExplicitQuitKeys, PendingKeys, PendingKey, OriginKey, PauseKey, GraceKey, RejoinKey;
}
