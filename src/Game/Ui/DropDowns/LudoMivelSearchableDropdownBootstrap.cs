/*
 * Attaches LudoMivelSearchableDropdown to drop-downs that lack it, inactive ones included. Install
 * creates a single node that outlives scene loads; it scans every 30 frames, and again in the two
 * frames after a scene has loaded. Scan can be repeated freely, since drop-downs already served
 * are passed over.
 */
namespace LudoMivel.Game;

/// <summary>Gives every drop-down its search, also those that are made later.</summary>
[Order(12050)]
public sealed class LudoMivelSearchableDropdownBootstrap : Component
{
    const int FramesBetweenScans = 30;

    static LudoMivelSearchableDropdownBootstrap? instance;

    int nextScanFrame;

    public static void Install()
    {
        if (instance != null) return;
        new Node(nameof(LudoMivelSearchableDropdownBootstrap)).Add<LudoMivelSearchableDropdownBootstrap>();
        Log.Info("[SearchableDropdown] bootstrap installed");
    }

    public static void Scan()
    {
        var added = 0;
        foreach (var dropdown in Find.Each<DropDown>(inactive: true))
        {
            // Short lists get the component too, because the option count is tested only on
            // opening and may have grown by then.
            if (dropdown.Get<LudoMivelSearchableDropdown>() is not null) continue;
            dropdown.Node.Add<LudoMivelSearchableDropdown>();
            added++;
        }
        if (added > 0) Log.Info($"[SearchableDropdown] attached={added}");
    }

    protected override void OnWake()
    {
        // A second copy removes its whole node and leaves the first in charge.
        if (instance != null) Node.Destroy();
        else (instance = this).Node.KeepAcrossLoads();
    }

    protected override void OnEnable() => App.Scenes.Loaded += OnSceneLoaded;

    protected override void OnDisable() => App.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnUpdate()
    {
        if (App.Clock.Frame < nextScanFrame) return;
        // A scan at frame 100 puts the next one at frame 130.
        nextScanFrame = App.Clock.Frame + FramesBetweenScans;
        Scan();
    }

    void OnSceneLoaded(Scene scene, SceneMode mode) => Run(SettledScan());

    static IEnumerator SettledScan()
    {
        yield return null;
        Scan();
        // The second pass catches drop-downs made during the frame of the first.
        yield return null;
        Scan();
    }
}
