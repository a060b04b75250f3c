namespace LudoMivel.Game;

/// <summary>
/// A second pair of eyes on the end of a match; it shows nothing itself. It comes after the launcher, whose own end
/// flow settles the match first.
/// </summary>
[Order(10)]
public sealed class MatchResultPopupBinder : Component
{
    const double SignalPatience = 8;

    bool shown;
    double localEndDetectedAt = -1;

    [MayBeEmpty] public LudoMatchState? MatchState { get; set; }
    [MayBeEmpty] public GameplaySessionLauncher? Launcher { get; set; }
    public bool AutoShowOnMatchEnd { get; set; } = true;

    static bool IsSoloRunStored =>
        GlobalCombatSessionData.HasData && !GlobalCombatSessionData.IsLocalCup || LocalCupSessionData.HasData;

    LudoMatchState? ReadyMatch =>
        (LudoMatchState.Instance ?? MatchState.OrNull()) is { IsValid: true } match && !IsSoloRunStored ? match : null;

    /// <summary>Offered to buttons.</summary>
    public void ShowPopupNow()
    {
        if (ReadyMatch is not null) Fire("match_result_popup_binder_manual_signal");
    }

    protected override void OnUpdate()
    {
        if (!AutoShowOnMatchEnd || shown || ReadyMatch is not { } match) return;
        var now = App.Clock.RealTime;
        if (match.MatchEnded == 1 && localEndDetectedAt < 0) localEndDetectedAt = now;
        if (match.HasPopupEndSignal || match.MatchEnded == 1 && now - localEndDetectedAt >= SignalPatience)
            Fire("match_result_popup_binder_signal");
    }

    void Fire(string reason)
    {
        shown = true;
        if (!GameplaySessionData.MatchId.IsBlank()) PendingMatchResultState.SetPending(GameplaySessionData.MatchId);
        Launcher = Launcher.OrNull() ?? Find.First<GameplaySessionLauncher>();
        if (Launcher is not null) Launcher.RequestAuthoritativeResultPresentation(reason);
        else Log.Error("[ResultBinder] No launcher: no result is shown that the backend has not confirmed.");
    }
}
