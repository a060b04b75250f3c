namespace LudoMivel.Game;

/// <summary>
/// Loads the account screens over home once, then shows and hides them. One opened inside another leads back to it.
/// </summary>
[Single]
public sealed class LudoMivelUtilitySceneCache : Component
{
    static readonly string[] Supported =
    [
        SceneNames.Profile, SceneNames.History, SceneNames.Notifications, SceneNames.RewardsRefer,
        SceneNames.LegalResponsible,
    ];

    static readonly PerRun<LudoMivelUtilitySceneCache?> instance = new(() => null);
    static readonly PerRun<int> backFrame = new(() => -1);

    readonly Dictionary<string, CachedScene> entries =
        Supported.ToDictionary(name => name, name => new CachedScene(name));

    /// <summary>Where Back leads, the nearest on top: a scene, or the page of settings and support.</summary>
    readonly Stack<(CachedScene? Scene, Action? Settings)> parents = new();

    CachedScene? visible, pending;
    bool isPendingNested;
    Action? leftSettings;

    public static bool OwnsBack => Instance is { visible: not null } or { pending: not null };

    internal static Scene? VisibleScene => Instance?.visible?.Scene;

    /// <summary>Opens again the page on show, over those that it was opened from; none when there is none.</summary>
    internal static Action? WayHere
    {
        get
        {
            if (Instance is not { visible: { } page } cache) return null;
            var before = cache.parents.Reverse().ToArray();
            return () =>
            {
                Open(page.Name);
                foreach (var parent in before) cache.parents.Push(parent);
            };
        }
    }

    static LudoMivelUtilitySceneCache? Instance => instance.Value.OrNull();

    public static void Reset() => (instance.Value, backFrame.Value) = (null, -1);

    /// <summary>False for a scene that is not its own or cannot be loaded, and without a lobby.</summary>
    /// <param name="nested">Back returns to the utility scene now on show.</param>
    public static bool Open(string? name, bool nested = false)
    {
        if (!Supported.Contains(name) || !App.Scenes.CanLoad(name!)) return false;
        instance.Value = Instance ?? HomeLobby.Current?.Node.GetOrAdd<LudoMivelUtilitySceneCache>();
        return Instance is { } cache && cache.Request(cache.entries[name!], nested);
    }

    /// <summary>Closes the scene if it is the one on show, and brings back the one it was opened from.</summary>
    public static bool Close(Scene? scene) =>
        Instance is { visible: { } shown } cache && shown.Name == scene?.Name && cache.CloseVisible();

    public static bool CloseAll()
    {
        if (!OwnsBack) return false;
        Instance!.parents.Clear();
        return Instance.CloseVisible();
    }

    public static bool TryHandleBack()
    {
        if (backFrame.Value == App.Clock.Frame) return true;
        if (!OwnsBack || SettingsQuickCache.IsVisible) return false;
        backFrame.Value = App.Clock.Frame;
        Instance!.GoBack();
        return true;
    }

    /// <summary>The scene on its way will arrive hidden.</summary>
    internal static void CancelPending() => Instance?.pending = null;

    protected override void OnWake() =>
        BackListener.Ensure(Node.Scene!, "UtilitySceneBack", BackRanks.UtilityScene, TryHandleBack);

    protected override void OnDestroy()
    {
        foreach (var entry in entries.Values)
        {
            entry.Loading?.Cancel();
            if (entry.Scene is { } scene) App.Scenes.Unload(scene);
        }
    }

    bool Request(CachedScene entry, bool nested)
    {
        if (entry.Scene is null && entry.Loading is not { Done: false })
        {
            if ((entry.Loading = App.Scenes.Load(entry.Name, SceneMode.Additive)) is null) return false;
            entry.Loading.Completed += _ => Arrive(entry);
        }
        if (!nested) parents.Clear();
        leftSettings = SettingsQuickCache.WayHere;
        SettingsQuickCache.Dismiss();
        LudoMivelSceneNavigator.Active?.ClearPendingInteractiveRoute();
        (pending, isPendingNested) = (entry, nested);
        if (entry.Scene is not null) Arrive(entry);
        return true;
    }

    /// <summary>The parent is noted only now, so that a cancelled open leaves none behind.</summary>
    void Arrive(CachedScene entry)
    {
        if (pending != entry)
        {
            entry.Hide(this);
            return;
        }
        if (visible is not null && visible != entry)
        {
            if (isPendingNested) parents.Push((visible, null));
            visible.Hide(this);
        }
        if (leftSettings is not null) parents.Push((null, leftSettings));
        (visible, pending) = (entry, null);
        entry.Show();
        LudoMivelPanelSound.Whoosh(opens: true);
    }

    bool CloseVisible()
    {
        if (visible is not null) LudoMivelPanelSound.Whoosh(opens: false);
        visible?.Hide(this);
        (visible, pending) = (null, null);
        Action? settings = null;
        while (visible is null && parents.TryPop(out var parent))
        {
            settings ??= parent.Settings;
            if (parent.Scene is { Scene: not null } scene) visible = scene;
        }
        visible?.Show();
        // They lie over the scene that they were opened from.
        settings?.Invoke();
        return true;
    }

    void GoBack()
    {
        if (pending is not null)
        {
            pending = null;
            leftSettings?.Invoke();
        }
        else if (LudoMivelStandaloneHomePanelSceneController.In(visible!.Scene) is { } screen)
            screen.HandleStandaloneBack();
        else CloseVisible();
    }
}
