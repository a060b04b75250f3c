namespace LudoMivel.Game;

/// <summary>
/// Shows the board once the match is live and its waiting overlay has gone, and the overlay until then.
/// </summary>
public sealed class GameplayBoardVisibilityGate : Component
{
    const float Invisible = 0.02f;

    bool wasLive;
    bool? isShown;

    /// <summary>The board and everything around it.</summary>
    public IReadOnlyList<Node> BoardRoots { get; set; } = [];
    public Node? WaitingRoot { get; set; }
    [MayBeEmpty] public LudoMatchState? MatchStateOverride { get; set; }

    protected override void OnStart()
    {
        if (!IsSoloRun) Show(false);
    }

    protected override void OnUpdate()
    {
        var isLive = IsLive();
        var isWaiting = WaitingRoot is { IsActive: true }
            && WaitingRoot.Get<FadeGroup>() is not { Alpha: <= Invisible };
        var visible = isLive && (IsSoloRun || !isWaiting) || IsSoloRun && !isWaiting;
        if (visible != isShown) Show(visible);
    }

    static bool IsSoloRun => LocalCupSessionData.HasData || GlobalCombatSessionData.HasStartedRun;

    // A match that was seen live keeps its board when it goes away.
    bool IsLive() =>
        wasLive |= (MatchStateOverride.OrNull() ?? LudoMatchState.Instance.OrNull()) is { IsValid: true } match
        && (match.MatchStarted == 1 || match.MatchEnded == 1);

    void Show(bool visible)
    {
        isShown = visible;
        foreach (var root in BoardRoots)
        {
            root.Active = true;
            var group = root.GetOrAdd<FadeGroup>();
            group.Alpha = visible ? 1 : 0;
            group.Interactable = group.TakesHits = visible;
        }
        if (WaitingRoot != null && (visible || !IsSoloRun)) WaitingRoot.Active = !visible;
    }
}
