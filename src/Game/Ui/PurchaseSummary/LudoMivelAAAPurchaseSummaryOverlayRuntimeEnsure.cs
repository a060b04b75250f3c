/*
 * Sees that a scene's purchase summary can work. AutoInstall listens for loaded scenes and treats
 * the active one at once. TryInstall adds the component to an overlay that lacks it and, where the
 * home system is not installed, puts a service node with this component into the scene. Once
 * enabled, that service repairs again and again until it is disabled, and builds the fallback when
 * it finds no overlay.
 */
namespace LudoMivel.Game;

/// <summary>Sees to it that a purchase summary has its component, and that a scene without home's has one.</summary>
public sealed class LudoMivelAAAPurchaseSummaryOverlayRuntimeEnsure : Component
{
    public const string ServiceName = "LudoMivel_PurchaseSummaryOverlayEnsure_Service";

    const string HomeRoot = "LudoMivelAAAHomeRoot", Tag = "[PurchaseSummaryEnsure]";

    /// <summary>
    /// Only keeps the "found" message from being logged at every pass; repairs go on regardless.
    /// </summary>
    bool builtOrConfirmed;

    /// <summary>
    /// With no navigation to ask, home counts as installed, and TryInstall adds no service.
    /// </summary>
    static bool IsHomeSystemInstalled => PanelHooks.Current.Navigation?.IsHomeSystemInstalled ?? true;

    public static void AutoInstall()
    {
        // Removing the handler first keeps it subscribed once however often this is called.
        App.Scenes.Loaded -= OnSceneLoaded;
        App.Scenes.Loaded += OnSceneLoaded;
        TryInstall(App.Scenes.Active);
    }

    public static void TryInstall(Scene? scene)
    {
        if (scene is not { IsValid: true, IsLoaded: true }) return;
        if (Equip(In(scene, LudoMivelAAAPurchaseSummaryOverlay.ObjectName)))
            Log.Info($"{Tag} Added LudoMivelAAAPurchaseSummaryOverlay (production attach).");
        // The second test keeps a scene from getting another service each time this runs.
        if (IsHomeSystemInstalled || scene.FirstIn<LudoMivelAAAPurchaseSummaryOverlayRuntimeEnsure>() is not null)
            return;

        var service = new Node(ServiceName, In(scene, HomeRoot));
        service.MoveTo(scene);
        service.Add<LudoMivelAAAPurchaseSummaryOverlayRuntimeEnsure>();
        Log.Info($"{Tag} Installed.");
    }

    protected override void OnEnable()
    {
        if (IsHomeSystemInstalled) Repair();
        else Run(KeepRepairing());
    }

    protected override void OnDisable() => StopAllRoutines();

    static void OnSceneLoaded(Scene scene, SceneMode mode) => TryInstall(scene);

    /// <summary>
    /// The loop has no end of its own; StopAllRoutines in OnDisable ends it.
    /// </summary>
    IEnumerator KeepRepairing()
    {
        yield return Wait.RealSeconds(0.1f);
        var pause = Wait.RealSeconds(0.75f);
        while (true)
        {
            Repair();
            yield return pause;
        }
    }

    void Repair()
    {
        // Repairs the active scene, which need not be the one this node is in.
        if (App.Scenes.Active is not { } scene) return;
        if (In(scene, LudoMivelAAAPurchaseSummaryOverlay.ObjectName) is { } overlay)
        {
            if (Equip(overlay)) Log.Info($"{Tag} Added missing LudoMivelAAAPurchaseSummaryOverlay component.");
            if (!builtOrConfirmed) Log.Info($"{Tag} PurchaseSummaryOverlay found.");
            builtOrConfirmed = true;
        }
        else if ((In(scene, HomeRoot) ?? In(scene, "SafeAreaRoot") ?? scene.FirstIn<Canvas>()?.Node) is { } parent)
        {
            // The parent is the home root, else the safe area root, else the first canvas; with
            // none of them nothing is built in this pass.
            FallbackSummary.Build(parent);
            Log.Info($"{Tag} Built fallback PurchaseSummaryOverlay.");
            builtOrConfirmed = true;
        }
    }

    /// <summary>
    /// True only if a component was added, so callers log real changes; a missing overlay gives
    /// false.
    /// </summary>
    static bool Equip(Node? overlay)
    {
        if (overlay is null || overlay.Get<LudoMivelAAAPurchaseSummaryOverlay>() is not null) return false;
        overlay.Add<LudoMivelAAAPurchaseSummaryOverlay>();
        return true;
    }

    static Node? In(Scene scene, string name)
    {
        foreach (var root in scene.Roots)
            if (root.MaybeBelow(name) is { } found) return found;
        return null;
    }
}
