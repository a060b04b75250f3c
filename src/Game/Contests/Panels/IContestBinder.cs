namespace LudoMivel.Game;

/// <summary>What the controllers of a contest's panel ask of the binder beside them.</summary>
public interface IContestBinder
{
    /// <summary>When a refresh starts, and when new data is on the panel.</summary>
    event Action? DataChanged;

    bool IsLoading { get; }

    LocalCupEventDto? CurrentEvent { get; }

    /// <summary>The one that follows the current event, when the backend has named it.</summary>
    LocalCupEventDto? UpcomingEvent { get; }

    /// <summary>The one before, while its result can still be seen.</summary>
    LocalCupEventDto? SettledResultEvent => null;

    string LeaderboardEventId { get; }

    LudoMivelTournamentLifecycleStage LifecycleStage { get; }

    bool HasUpcomingEvent { get; }

    bool HasResultEvent { get; }

    bool CanViewResultEvent { get; }

    bool CanViewCurrentEventLeaderboard { get; }

    void Refresh();

    void HandlePrimaryAction();

    void RefreshPrimaryActionAffordability();

    void LoadLeaderboard();

    IEnumerator WaitForEventThenLoadLeaderboard(float timeout);

    /// <summary>Fills the summary, the prize tiers and the rules.</summary>
    void ApplyInfo();

    /// <summary>In its own scene the binder refreshes only when it is told to.</summary>
    void SetBakedSceneMode(bool baked);

    /// <summary>The refresh two frames after the scene was opened.</summary>
    void RefreshForScene();

    void PrepareForSceneClose();

    /// <summary>The player has backed out of the sheet before the run was asked for.</summary>
    void OnStartCancelled() => Refresh();

    /// <summary>Only the Local Cup's binder keeps a slot for each of its two events.</summary>
    void SelectCurrentLobbySlot() { }

    void SelectUpcomingLobbySlot() { }
}
