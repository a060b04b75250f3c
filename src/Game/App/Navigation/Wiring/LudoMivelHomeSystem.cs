namespace LudoMivel.Game;

/// <summary>Puts home's behaviour in place at every load: the backend stack, the lobby and its panels.</summary>
[Single]
public sealed class LudoMivelHomeSystem : Component
{
    public const string ObjectName = "HomeSystem", BackendBridgeName = "BackendBridge";
    public const string HomeRootName = "LudoMivelAAAHomeRoot", TopName = "LudoMivelCinematicUI";

    const string Tag = "[LudoMivelHomeSystem]", Cup = "RideroVarPanel", Combat = "GlobalCombatPanel";

    internal static Node? HomeRoot => Find.Active(HomeRootName);

    static bool MayInstall =>
        !LudoMivelHomeSystemGate.IsIncrementalMode && LudoMivelHomeSceneAuthGuard.IsHomeSceneAllowed();

    /// <summary>For an app that starts straight in a home that carries no home system.</summary>
    public static void EnsureOnHomeScene()
    {
        if (App.Scenes.Active?.Name != SceneNames.Home || !MayInstall || !LudoMivelHomeSystemGate.IsInstalled
            || Find.First<LudoMivelHomeSystem>(inactive: true) is not null) return;
        if (FindSafeAreaRoot() is { } safe) new Node(ObjectName, safe).Add<LudoMivelHomeSystem>();
        else Log.Error($"{Tag} SafeAreaRoot not found.");
    }

    public static Node? FindSafeAreaRoot() => Find.Active(TopName) is { } top ? top.Child("SafeAreaRoot") ?? top : null;

    public static void InstallBackendStackUnder(Node parent)
    {
        var bridge = FindOrCreateNamedChild(parent, BackendBridgeName);
        var client = bridge.GetOrAdd<LudoMivelBackendClient>();
        client.config = LudoMivelBackendConfig.Load();
        bridge.GetOrAdd<LudoMivelBackendBridge>();
        var events = bridge.GetOrAdd<LudoMivelLocalCupEventService>();
        events.backendClient = client;
        events.SetActiveEventEndpoint("local-cup/get-active-event.php");
        var actions = bridge.GetOrAdd<LudoMivelLocalCupActionService>();
        actions.backendClient = client;
        actions.ConfigureEndpoints("local-cup/join.php", "local-cup/start-run.php", "local-cup/get-leaderboard.php");
        PanelWiring.Put(bridge, BackendBridgeName);
        // Today's lobby reads its live data itself.
        if (HomeRoot is null) PanelWiring.Put(bridge, PanelWiring.OlderLobby);
        else
            foreach (var binder in PanelWiring.Rows.GetValueOrDefault(PanelWiring.OlderLobby, []))
                RemoveComponentIfPresent(bridge, binder);
    }

    public static void EnsureBackendBridgeInScene()
    {
        if (FindSafeAreaRoot() is { } safe && safe.Child(BackendBridgeName) is null) InstallBackendStackUnder(safe);
    }

    public static void InstallHomeStack()
    {
        if (HomeRoot is not { } root)
        {
            Log.Error($"{Tag} {HomeRootName} not found.");
            return;
        }
        PanelWiring.Put(root, HomeRootName);
        if (FindDeepChild(root, "HomeDrawerMenu") is { } drawer) PanelWiring.Put(drawer, drawer.Name);
        InstallRideroVarPanel();
        InstallGlobalCombatPanel();
    }

    public static void InstallRideroVarPanel() => InstallContestPanel(Cup);

    public static void InstallGlobalCombatPanel() => InstallContestPanel(Combat);

    /// <summary>Such a panel is the loader's business, and is not wired here.</summary>
    public static bool IsRuntimePrefabPanel(string? panelName) => panelName switch
    {
        Cup => IsDynamicPanelRegistered(HomePanelId.LocalCup),
        Combat => IsDynamicPanelRegistered(HomePanelId.GlobalCombat),
        _ => false,
    };

    public static bool IsDynamicPanelRegistered(HomePanelId id) =>
        Find.First<HomePanelLoader>(inactive: true)?.Registry is { } registry && registry.TryGet(id, out var entry)
        && entry.Prefab != null;

    /// <summary>In the lobby first, then in the safe area, then anywhere in home's interface.</summary>
    public static Node? FindHomeSceneObject(string? name) => name.IsBlank() ? null
        : FindDeepChild(HomeRoot, name!) ?? FindDeepChild(FindSafeAreaRoot(), name!)
            ?? FindDeepChild(Find.Active(TopName), name!);

    /// <summary>Backup copies of panels, and what is in them, are never found.</summary>
    public static Node? FindDeepChild(Node? parent, string name) =>
        parent.OrNull()?.FindBelowSkipping(name, "_SceneBackup");

    public static Node FindOrCreateNamedChild(Node parent, string name) => parent.Child(name) ?? new Node(name, parent);

    public static Component GetOrAdd(Node node, Type type) => node.Get(type) ?? node.Add(type);

    public static void RemoveComponentIfPresent(Node node, Type type) => node.Get(type)?.Destroy();

    protected override void OnWake()
    {
        if (!MayInstall) return;
        if ((Node.Parent ?? FindSafeAreaRoot()) is { } safe) InstallBackendStackUnder(safe);
        InstallHomeStack();
        LudoMivelHomeSystemPanelRegistry.InstallAll();
    }

    protected override void OnStart()
    {
        if (!LudoMivelHomeSystemGate.IsIncrementalMode) LudoMivelSession.SyncFromCanonicalLogin();
    }

    static void InstallContestPanel(string name)
    {
        if (IsRuntimePrefabPanel(name) || !PanelWiring.Rows.TryGetValue(name, out var parts)) return;
        if (FindHomeSceneObject(name) is not { } panel)
        {
            // No fault: the contests have scenes of their own.
            Log.Info($"{Tag} {name} not found under AAA home hierarchy.");
            return;
        }
        // Its binder and its controller.
        (GetOrAdd(panel, parts[0]) as IAutoWired)?.AutoWire();
        GetOrAdd(panel, parts[^1]);
    }
}
