namespace LudoMivel.Game;

// One fetch at a time; all that are asked for meanwhile become one more.
public abstract partial class ContestBinder
{
    SceneRefreshCallbacks? sceneCallbacks;
    int generation;
    bool refreshQueued, keepsShownContent, looksAgain, seeksEvent;

    public bool IsLoading { get; private set; }

    /// <summary>Whether the main button stays usable while its scene is brought up to date.</summary>
    protected virtual bool KeepsButtonInSceneRefresh => false;

    public void Refresh() => RefreshAfterAction(null);

    public void RefreshAfterAction(LocalCupActionResultDto? action)
    {
        if (this == null) return;
        // The page says nothing of a look for a missing event, so who asks meanwhile is not kept waiting for it.
        if (seeksEvent) IsLoading = false;
        refreshQueued = IsLoading || IsActing;
        if (refreshQueued) return;

        if (!looksAgain && (!keepsShownContent || !KeepsButtonInSceneRefresh)) SetMainButtonInteractable(false);
        var started = BeginAsyncRequest();
        AutoWire();
        PrepareHomePanel();
        if (!keepsShownContent) ApplyLoadingState();
        var known = looksAgain ? CurrentEvent : null;
        seeksEvent = looksAgain && known is null;
        (keepsShownContent, looksAgain, IsLoading) = (false, false, true);
        PublishChanged();

        if (Events is { } events) events.FetchActiveEvent(Complete);
        else Complete(ContestEventService.Unavailable($"{Kind.Name} service missing"));

        void Complete(LocalCupEventDto contest)
        {
            if (started != generation) return;
            IsLoading = false;
            if (IsPanelUnavailable) return;
            Apply(known is not null && contest.IsBackendUnavailable ? known : contest, action);
            if (refreshQueued) Refresh();
        }
    }

    public void RefreshForScene() => RefreshForScene(null);

    /// <summary>Asks whether the event has moved on. What is on show stays, also when there is no answer.</summary>
    internal void LookAgain()
    {
        keepsShownContent = looksAgain = !IsLoading && !IsActing;
        Refresh();
    }

    /// <summary>What the event offers depends on what the player can pay.</summary>
    public void MoneyMoved()
    {
        if (Node.IsShown) LookAgain();
    }

    /// <summary>A known event stays on show until the new one is there.</summary>
    public void RefreshForScene(SceneRefreshCallbacks? callbacks)
    {
        SetBakedSceneMode(true);
        (sceneCallbacks, keepsShownContent) = (callbacks, (CurrentEvent ?? LastAppliedEvent) is not null);
        Refresh();
    }

    public void PrepareForSceneClose()
    {
        InvalidateAsyncCallbacks();
        keepsShownContent = isStartWanted = false;
    }

    /// <summary>Drops the replies that would only be shown. Those to a join or a start are never dropped.</summary>
    public void InvalidateAsyncCallbacks()
    {
        generation++;
        IsLoading = refreshQueued = false;
        sceneCallbacks = null;
        countdown.Stop();
        gridRepair?.Stop();
    }

    /// <summary>Makes the replies under way stale, and gives the number of the request that follows them.</summary>
    public int BeginAsyncRequest() => ++generation;

    /// <summary>Tells later whether the panel has been refreshed, closed or destroyed since now.</summary>
    internal Func<bool> StaleTest()
    {
        var started = generation;
        return () => started != generation || IsPanelUnavailable;
    }

    protected void CompleteSceneRefreshCallbacks()
    {
        (var callbacks, sceneCallbacks) = (sceneCallbacks, null);
        if (callbacks is null) return;
        foreach (var completed in callbacks.Completed) completed?.Invoke();
        if (countdown.IsRunning) callbacks.CountdownStarted?.Invoke();
    }
}
