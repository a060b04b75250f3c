namespace LudoMivel.Game;

/// <summary>How the report of a match's end went.</summary>
public enum SettlementSubmitOutcome
{
    /// <summary>Nothing was sent.</summary>
    Skipped,

    Success,

    /// <summary>The backend settled the match without it; the result can be asked for.</summary>
    ConflictRecovery,

    /// <summary>This run of the app has reported the match already.</summary>
    DuplicateIgnored,

    /// <summary>Kept, to be sent again from home and at the next start.</summary>
    RetrySaved,
}
