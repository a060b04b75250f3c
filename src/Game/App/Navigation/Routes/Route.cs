namespace LudoMivel.Game;

/// <summary>The life of one feature scene over home: loaded, shown, hidden, shown again, unloaded.</summary>
public abstract class Route(LudoMivelSceneNavigator navigator, RouteTraits traits)
{
    SceneLoad? load;
    Routine? routine;
    int closes;

    public RouteTraits Traits => traits;

    public RoutePhase Phase { get; private set; }

    /// <summary>Its scene is being unloaded; hiding takes no time.</summary>
    public bool IsClosing { get; private set; }

    public bool IsLoaded => Scene is not null;

    public bool IsLoading => Phase == RoutePhase.Loading;

    public bool IsPreloading => Phase == RoutePhase.Preloading;

    public virtual bool OwnsBack => Phase is RoutePhase.Loading or RoutePhase.Visible;

    /// <summary>Brings back the page that made room for this route, when it closes.</summary>
    internal Action? WayBack { get; set; }

    /// <summary>The idle chain tries each scene once; the player may try it again.</summary>
    internal bool PreloadFailed { get; private set; }

    private protected LudoMivelSceneNavigator Navigator => navigator;

    private protected float TapTime { get; private set; }

    private protected Scene? Scene => load?.Scene is { IsLoaded: true } scene ? scene : null;

    private protected abstract IRouteScene? Controller { get; }

    /// <summary>Whether it stands in the way of every other route until it is gone.</summary>
    private protected virtual bool BlocksOthers => OwnsBack && !IsClosing;

    /// <summary>True when the tap is dealt with, if only by dropping it; false when the scene cannot serve.</summary>
    /// <param name="remember">Writes the tap's wishes into the kept state, unless the tap is dropped.</param>
    internal bool Open(float tapTime, Action? remember = null)
    {
        if (IsLoading || IsClosing || IsBlocked()) return true;
        TapTime = tapTime > 0 ? tapTime : (float)App.Clock.RealTime;
        remember?.Invoke();
        if (!traits.CanLoad) return FallBack("scene-not-loadable");

        // Utility scenes are offered Back first, so none may stay under a route.
        LudoMivelUtilitySceneCache.CloseAll();
        SettingsQuickCache.Dismiss();
        if (navigator.Queue.HoldIfBusy(this, TapTime)) return true;
        if (!IsLoaded) Start(Load());
        else if (traits is { ReloadsUnlessKept: true, KeepsLoaded: false } && Phase != RoutePhase.Visible)
            Start(Reload());
        else return Refocus();
        return true;
    }

    internal void Reopen() => Open(0);

    internal void Preload() => Start(LoadHidden());

    internal virtual void Close()
    {
        navigator.Queue.Drop(this);
        if (IsClosing || (Phase == RoutePhase.Resting && !IsLoaded)) return;
        closes++;
        if (Phase == RoutePhase.Visible) LudoMivelPanelSound.Whoosh(opens: false);
        routine?.Stop();
        if (load is { Done: false })
        {
            navigator.CancelledLoads.Add(traits.SceneName, load);
            load = null;
        }
        if (Controller is not null) Try("Keeping the state", KeepState);
        if (traits.KeepsLoaded && !IsLoading && !IsPreloading && Controller is { } controller
            && Try("Hiding", controller.HideForCache))
        {
            Rest();
            navigator.AfterClose(this, wasHidden: true);
        }
        else UnloadAsClosed();
    }

    internal void HandleBack()
    {
        if (IsClosing || Controller?.TryHandleBack() != true) Close();
    }

    /// <summary>Somebody else took the scene away.</summary>
    internal void OnUnloaded(Scene scene)
    {
        if (scene != load?.Scene || IsClosing || IsLoading || IsPreloading) return;
        Forget();
        Rest();
    }

    /// <summary>Home is gone: a scene still on its way would land on whatever came in home's place.</summary>
    internal void Abandon() => load?.Cancel();

    /// <summary>Looks for the controller in the scene; false when there is none.</summary>
    private protected abstract bool Bind(Scene? scene);

    private protected abstract bool Initialize();

    private protected abstract void PreloadForCache();

    private protected abstract bool Focus();

    private protected abstract void KeepState();

    /// <summary>Lets home's own panel stand in; true when it has been opened here.</summary>
    private protected virtual bool FallBack(string reason)
    {
        LudoMivelAdditiveRouteOwnership.AuthorizeLegacyFallback(traits.Panel, reason);
        return false;
    }

    private protected virtual bool Refocus()
    {
        if (Controller is null)
        {
            Log.Error($"{traits.Tag} Loaded {traits.SceneName} has no {traits.SceneName}Controller.");
            return false;
        }
        if (!TryShow("Focusing", Focus)) Discard("existing-scene-invalid");
        return true;
    }

    /// <summary>The scene that the player waits for is there.</summary>
    private protected virtual void Arrive()
    {
        if (!Bind(Scene)) LackController();
        else if (!TryShow("Initialization", Initialize)) Discard("initialization-failed");
    }

    private protected virtual void LackController()
    {
        Log.Error($"{traits.Tag} {traits.SceneName}Controller was not found in loaded scene.");
        // Nothing could ever hide it.
        Scene?.SwitchOff();
        Rest();
    }

    private protected void Discard(string reason) => Start(UnloadThen(() => FallBack(reason), "Recovering"));

    private protected void UnloadAsClosed() => Start(UnloadThen(() => navigator.AfterClose(this, wasHidden: false)));

    bool IsBlocked()
    {
        foreach (var other in navigator.All)
            if (other != this && other.BlocksOthers && !(traits.OpensOverWallet && other == navigator.Wallet))
                return true;
        return false;
    }

    /// <summary>A first step may itself start the next routine, which is then the one to remember.</summary>
    void Start(IEnumerator steps)
    {
        var started = navigator.Run(steps);
        if (!started.Done) routine = started;
    }

    IEnumerator Load()
    {
        BeginLoading();
        if ((load = Request()) is null)
        {
            Rest();
            FallBack("load-failed");
            yield break;
        }
        yield return load;
        Arrive();
    }

    IEnumerator Reload()
    {
        BeginLoading();
        yield return Unload();
        yield return Load();
    }

    IEnumerator LoadHidden()
    {
        Phase = RoutePhase.Preloading;
        if ((load = Request()) is not null) yield return load;
        PreloadFailed = true;
        if (!Bind(Scene))
        {
            Log.Error($"{traits.Tag} Idle preload: {traits.SceneName}Controller was not found.");
            Scene?.SwitchOff();
        }
        else if (Try("Idle preload", PreloadForCache)) PreloadFailed = false;
        else yield return Unload();
        Phase = RoutePhase.Resting;
        if (!PreloadFailed || !traits.FailedPreloadPausesChain) navigator.ContinueIdlePreloadChain();
    }

    IEnumerator UnloadThen(Action next, string verb = "Closing")
    {
        IsClosing = true;
        navigator.ShowOverlay($"{verb} {traits.Title}...");
        yield return Unload();
        Rest();
        next();
    }

    IEnumerator Unload()
    {
        if (Controller is { } controller) Try("Preparing to unload", controller.PrepareForUnload);
        Bind(null);
        if (Scene is { } scene) yield return App.Scenes.Unload(scene);
        Forget();
    }

    SceneLoad? Request() => App.Scenes.LoadInBackground(traits.SceneName, SceneMode.Additive);

    void BeginLoading()
    {
        Phase = RoutePhase.Loading;
        navigator.SetButtonsInteractable(traits, false);
        navigator.ShowOverlay($"Opening {traits.Title}...");
    }

    bool TryShow(string what, Func<bool> show)
    {
        var closesBefore = closes;
        var isShown = Try(what, show);
        // A controller may close its route while it opens.
        if (closes != closesBefore) return true;
        if (!isShown) return false;
        if (Phase != RoutePhase.Visible) LudoMivelPanelSound.Whoosh(opens: true);
        Phase = RoutePhase.Visible;
        navigator.ReleaseOverlay();
        navigator.AfterShow(this);
        return true;
    }

    void Rest()
    {
        (Phase, IsClosing) = (RoutePhase.Resting, false);
        navigator.SetButtonsInteractable(traits, true);
        navigator.ReleaseOverlay();
    }

    void Forget()
    {
        load = null;
        Bind(null);
    }

    bool Try(string what, Action step) => Try(what, () =>
    {
        step();
        return true;
    });

    /// <summary>A controller's failure must not leave the overlay up for good.</summary>
    bool Try(string what, Func<bool> step)
    {
        try
        {
            if (step()) return true;
            Log.Error($"{traits.Tag} {what} failed.");
        }
        catch (Exception error)
        {
            Log.Error($"{traits.Tag} {what} failed: {error}");
        }
        return false;
    }
}
