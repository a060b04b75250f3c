namespace LudoMivel.Engine;

/// <summary>Loads scenes alone or over each other, between two frames.</summary>
public sealed class Scenes
{
    readonly List<SceneEntry> entries = [];
    readonly List<Scene> loaded = [];
    readonly List<Scene> authored = [null!];
    readonly List<SceneLoad> loads = [];
    readonly List<SceneUnload> unloads = [];
    Scene? active;

    internal Scenes()
    {
        Kept = new Scene("Kept", -1) { IsLoaded = true, IsAwake = true };
        loaded.Add(Kept);
    }

    /// <summary>Keeps note of names that are looked up and never found; costs time, meant for tests.</summary>
    public static bool RecordMisses { get; set; }

    /// <summary>For tests: how long the load of a named scene takes, in seconds; infinity for never.</summary>
    public Dictionary<string, double> Delays { get; } = [];

    /// <summary>For tests: scenes whose load fails at once.</summary>
    public HashSet<string> Failing { get; } = [];

    public event Action<Scene, SceneMode>? Loaded;

    public event Action<Scene>? Unloaded;

    /// <summary>From the old active scene, if any, to the new one.</summary>
    public event Action<Scene?, Scene>? ActiveChanged;

    public IReadOnlyList<SceneEntry> Entries => entries;

    /// <summary>Where objects live that outlive scenes.</summary>
    public Scene Kept { get; }

    /// <summary>The loaded scenes in the order of loading, without <see cref="Kept"/>.</summary>
    public IEnumerable<Scene> All => loaded.Where(scene => scene != Kept);

    /// <summary>The scene that new objects go to.</summary>
    public Scene? Active
    {
        get => Authoring.Scene ?? active;
        set
        {
            if (value is null || ReferenceEquals(active, value) || !value.IsLoaded) return;
            var old = active;
            active = value;
            Raise(() => ActiveChanged?.Invoke(old, value));
        }
    }

    internal Scene ForNewNodes => Active ?? Kept;

    internal List<Scene> Searched
    {
        get
        {
            if (Authoring.Scene is not { } scene) return loaded;
            authored[0] = scene;
            return authored;
        }
    }

    public void Register(params ReadOnlySpan<SceneEntry> scenes)
    {
        foreach (var scene in scenes)
        {
            if (CanLoad(scene.Name)) throw new ArgumentException($"There are two scenes named \"{scene.Name}\".");
            entries.Add(scene);
        }
    }

    public bool CanLoad(string name)
    {
        foreach (var entry in entries)
            if (entry.Name == name) return true;
        return false;
    }

    public Scene? Find(string name)
    {
        foreach (var scene in loaded)
            if (scene.Name == name && scene != Kept) return scene;
        return null;
    }

    /// <summary>
    /// Loads a scene when this frame ends, or right after the tap that asks for it. An unknown name is logged and
    /// nothing happens.
    /// </summary>
    public SceneLoad? Load(string name, SceneMode mode = SceneMode.Single) => Add(name, mode, background: false);

    /// <summary>Prepares a scene over some frames and lets it appear when it may.</summary>
    public SceneLoad? LoadInBackground(string name, SceneMode mode = SceneMode.Single) =>
        Add(name, mode, background: true);

    public SceneUnload Unload(Scene scene)
    {
        var unload = new SceneUnload(scene);
        if (scene.IsLoaded && scene != Kept) unloads.Add(unload);
        else unload.Done = true;
        return unload;
    }

    /// <summary>Builds a scene outside the list, for previews and tests; it appears at once over the others.</summary>
    public Scene Show(string name, Action<Scene> build)
    {
        var scene = Build(new SceneEntry(name, build));
        Appear(scene, SceneMode.Additive);
        return scene;
    }

    SceneLoad? Add(string name, SceneMode mode, bool background)
    {
        if (entries.Find(e => e.Name == name) is not { } entry)
        {
            Log.Error($"[Scenes] There is no scene \"{name}\"");
            return null;
        }
        if (Failing.Contains(entry.Name))
        {
            Log.Error($"[Scenes] Loading {entry.Name} failed");
            return null;
        }
        var load = new SceneLoad(entry, mode, background)
        {
            NotBefore = App.Clock.RealTime + Delays.GetValueOrDefault(entry.Name),
        };
        loads.Add(load);
        return load;
    }

    /// <summary>
    /// Scenes asked to go go, those asked to come come. A background load takes one step in each frame.
    /// </summary>
    internal void Advance(bool background = true)
    {
        while (unloads.Count > 0)
        {
            var unload = unloads[0];
            unloads.RemoveAt(0);
            Remove(unload.Scene);
            unload.Done = true;
        }
        for (var i = 0; i < loads.Count; i++)
            if (!loads[i].Done && (background || !loads[i].Background)) Advance(loads[i]);
        loads.RemoveAll(Over);
    }

    static bool Over(SceneLoad load)
    {
        if (load is { IsCancelled: true, Built: { } unused })
            foreach (var root in unused.RootList.ToArray()) Life.DestroyNow(root);
        return load.Done;
    }

    void Advance(SceneLoad load)
    {
        if (App.Clock.RealTime < load.NotBefore) return;
        if (load is { Background: true, Progress: < 0.9f })
        {
            if (load.Progress > 0) load.Built = Build(load.Entry);
            load.Progress = load.Progress > 0 ? 0.9f : 0.45f;
            return;
        }
        if (load.MayAppear) Complete(load);
    }

    void Complete(SceneLoad load)
    {
        if (load.Mode == SceneMode.Single)
            foreach (var old in All.ToArray()) Remove(old);
        var scene = load.Built ?? Build(load.Entry);
        Appear(scene, load.Mode);
        Raise(() => load.Complete(scene));
    }

    Scene Build(SceneEntry entry)
    {
        var scene = new Scene(entry.Name, entries.IndexOf(entry));
        try
        {
            Authoring.Build(scene, entry.Build);
        }
        catch (Exception error)
        {
            scene.IsBroken = true;
            Log.Error($"[Scenes] Building {entry.Name} failed: {error}");
        }
        return scene;
    }

    void Appear(Scene scene, SceneMode mode)
    {
        loaded.Add(scene);
        scene.IsLoaded = true;
        scene.LoadedAt = App.Clock.Time;
        if (mode == SceneMode.Single || active is null) Active = scene;
        scene.IsAwake = true;
        Life.Wake(scene);
        Raise(() => Loaded?.Invoke(scene, mode));
    }

    void Remove(Scene scene)
    {
        if (!scene.IsLoaded) return;
        foreach (var root in scene.RootList.ToArray()) Life.DestroyNow(root);
        scene.IsLoaded = scene.IsAwake = scene.IsValid = false;
        loaded.Remove(scene);
        if (ReferenceEquals(active, scene))
        {
            active = null;
            Active = loaded.FindLast(s => s != Kept);
        }
        Raise(() => Unloaded?.Invoke(scene));
    }

    /// <summary>The run is over: whoever still refers to one of its objects finds it missing.</summary>
    internal void Forget()
    {
        foreach (var scene in loaded)
            foreach (var root in scene.RootList) Life.Bury(root);
    }

    static void Raise(Action notice)
    {
        try
        {
            notice();
        }
        catch (Exception error)
        {
            Log.Error($"[Scenes] A listener failed: {error}");
        }
    }
}
