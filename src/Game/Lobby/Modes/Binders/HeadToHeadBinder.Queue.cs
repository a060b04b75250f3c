namespace LudoMivel.Game;

// One search at a time.
public abstract partial class HeadToHeadBinder : IMatchQueue
{
    PaidSearch? search;

    public string gameplaySceneName = SceneNames.Gameplay, fallbackGameplaySceneName = SceneNames.Gameplay;
    public float matchmakingPollSeconds = 1.5f, opponentSearchTimeoutSeconds = 20;
    public int matchmakingPollAttempts = 45;

    /// <summary>A search, its cancel or its launch is under way.</summary>
    public bool IsMatchmaking => search is { IsOver: false };

    public bool IsCancelling => search is { IsCancelling: true };

    public float EffectiveOpponentSearchTimeoutSeconds => Math.Clamp(opponentSearchTimeoutSeconds, 5, 20);

    internal string GameplayScene =>
        Array.Find([gameplaySceneName, fallbackGameplaySceneName], App.Scenes.CanLoad)
        ?? gameplaySceneName.Or(SceneNames.Gameplay);

    QueueKind IMatchQueue.Kind => mode.IsArena ? QueueKind.Arena : QueueKind.Duel;

    bool IMatchQueue.HasSelectedEntry => TryGetSelectedEntry(out _);

    bool IMatchQueue.IsTooLateToCancel => search is { IsTooLateToCancel: true };

    bool IMatchQueue.IsJoining => search is { IsOver: false, IsJoining: true };

    /// <summary>A mode may have two binders: its panel's and its host's.</summary>
    public static List<HeadToHeadBinder> Of(HeadToHeadMode mode) =>
        Find.All<HeadToHeadBinder>(inactive: true).FindAll(binder => binder.Mode == mode);

    /// <summary>The binder that searches for screens outside home; it lives as long as home does.</summary>
    public static HeadToHeadBinder OnHost(HeadToHeadMode mode)
    {
        var name = $"Classic{mode.Name}MatchmakingHost";
        var home = LudoMivelAAAHomeController.Instance?.Node;
        var host = home?.MaybeChild(name) ?? new Node(name, home);
        return mode.IsArena
            ? host.GetOrAdd<LudoMivelAAAArenaPanelBackendBinder>()
            : host.GetOrAdd<LudoMivelAAADuelPanelBackendBinder>();
    }

    /// <summary>Ignored, without a call back, while a search runs.</summary>
    /// <param name="onFailedOrStopped">Called once when the search ends elsewhere than on the board.</param>
    protected void StartMatchmaking(EntryView entry, Action? onFailedOrStopped)
    {
        if (IsMatchmaking) return;
        LudoMivelSession.SyncFromCanonicalLogin();
        if (Client is { } client && LudoMivelSession.HasAuthToken)
        {
            // A host lists nothing, but the sheet asks it how long the match lasts.
            if (!configured && LudoMivelAAAGameModeEntryConfigLoader.LastConfig is { HasTemplates: true } known)
                TakeRules(known);
            search = new(this, entry, client, () => EntriesChanged?.Invoke(), onFailedOrStopped);
            search.Begin();
            return;
        }
        LudoMivelAAAMatchFlowPresenter.ShowError(Client is null
            ? "Backend client was not found in HomeScene."
            : $"Please login again before joining {mode.Name}.");
        onFailedOrStopped?.Invoke();
    }

    public void CancelActiveMatchmaking() => CancelActiveMatchmaking(null);

    /// <param name="onStopped">Called when the backend has confirmed it, or there was nothing to cancel.</param>
    public void CancelActiveMatchmaking(Action? onStopped)
    {
        // Hiding the sheet over the other binder's search would leave that running unseen.
        if (Of(mode).Find(binder => binder.IsMatchmaking) is { } searching)
        {
            searching.search!.Cancel(onStopped);
            return;
        }
        LudoMivelAAAMatchFlowPresenter.Hide(mode.OnSheet);
        onStopped?.Invoke();
    }

    void IMatchQueue.Leave() => search?.Leave();

    void IMatchQueue.StartSelectedEntry()
    {
        if (TryGetSelectedEntry(out var entry)) StartOwnEntry(entry, null);
    }

    /// <summary>Starts an entry of its own list, and notes it for the sheet's prize and the result.</summary>
    public void StartOwnEntry(EntryView entry, Action? onFailedOrStopped)
    {
        if (IsMatchmaking) return;
        LudoMivelClassicEliteMatchContext
            .SetSelection("classic", mode.Word, entry.EntryFeeId, entry.TemplateId, entry.EntryAmount);
        StartMatchmaking(entry, () =>
        {
            LudoMivelClassicEliteMatchContext.Release("classic");
            onFailedOrStopped?.Invoke();
        });
    }
}
