namespace LudoMivel.Game;

/// <summary>What the binders of both contests share. Not built yet.</summary>
public abstract class ContestBinder : Component, IContestBinder
{
    public event Action? DataChanged;

    public bool IsLoading => false;

    public LocalCupEventDto? CurrentEvent => null;

    public LocalCupEventDto? UpcomingEvent => null;

    /// <summary>Of the displayed event, else of the current one, else empty.</summary>
    public string LeaderboardEventId => "";

    public LudoMivelTournamentLifecycleStage LifecycleStage => LudoMivelTournamentLifecycleStage.None;

    public bool HasUpcomingEvent => false;

    public bool HasResultEvent => false;

    public bool CanViewResultEvent => false;

    public bool CanViewCurrentEventLeaderboard => false;

    public void Refresh() => DataChanged?.Invoke();

    public void HandlePrimaryAction() { }

    public void RefreshPrimaryActionAffordability() { }

    public void LoadLeaderboard() { }

    public void ApplyInfo() { }

    public void SetBakedSceneMode(bool baked) { }

    public void RefreshForScene() => Refresh();

    public void PrepareForSceneClose() { }
}
