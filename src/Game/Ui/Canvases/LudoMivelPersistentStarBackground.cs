/*
 * Builds a dark field and 28 gold specks in code, once, on a node that outlives scene loads, and
 * lets the specks drift upward on unscaled time. Scene events switch its canvas off when the
 * gameplay scene loads and on when another one does. A second copy destroys itself on waking,
 * before it builds or subscribes.
 */
namespace LudoMivel.Game;

/// <summary>The near-black field with drifting gold specks that lies behind every screen but the board.</summary>
[Single, Order(-32000)]
public sealed class LudoMivelPersistentStarBackground : Component
{
    const string RuntimeRootName = "LudoMivelPersistentBackground";
    /// <summary>
    /// The fixed seed gives the same field of specks at each start.
    /// </summary>
    const int ParticleCount = 28, ParticleSeed = 2207;
    /// <summary>
    /// The turning height lies 20 beyond the spawn height, so no speck starts past the point where
    /// it wraps.
    /// </summary>
    const float HalfSpawnWidth = 520, HalfSpawnHeight = 960, TurningHeight = 980;

    readonly List<Box> particles = [];

    public static LudoMivelPersistentStarBackground? Instance => Find.First<LudoMivelPersistentStarBackground>(true);

    public static void Bootstrap() => Resident.Ensure<LudoMivelPersistentStarBackground>(RuntimeRootName);

    public void SetVisible(bool visible) => Get<Canvas>()!.Enabled = visible;

    protected override void OnWake()
    {
        // Leaves before subscribing; the removals in OnDestroy then find no handler and do
        // nothing.
        if (Instance != this)
        {
            Node.Destroy();
            return;
        }
        Node.Name = RuntimeRootName;
        Node.KeepAcrossLoads();
        Build();
        App.Scenes.Loaded += OnSceneLoaded;
        App.Scenes.Unloaded += OnSceneUnloaded;
    }

    protected override void OnDestroy()
    {
        App.Scenes.Loaded -= OnSceneLoaded;
        App.Scenes.Unloaded -= OnSceneUnloaded;
    }

    protected override void OnUpdate()
    {
        // So that a still screen over them is not drawn again.
        if (!Node.IsSeen) return;
        var (time, step) = (App.Clock.UnscaledTime, App.Clock.UnscaledStep);
        for (var i = 0; i < particles.Count; i++)
        {
            // Speed in units a second. Speck 7 rises at 11 + 4 * 2 = 19 and sways by up to 8 to
            // either side, so its way from -980 to 980 takes about 103 seconds. Adding i shifts
            // the sway, so the specks do not swing together.
            var speed = new Vector2(8 * (float)Math.Sin(time * (0.7 + 0.03 * i) + i), 11 + 4 * (i % 5));
            var place = particles[i].Position + speed * step;
            particles[i].Position = place.Y > TurningHeight ? place with { Y = -TurningHeight } : place;
        }
    }

    void Build()
    {
        Node.GetOrAdd<Canvas>().Order = CanvasOrders.Stars;
        Node.GetOrAdd<CanvasScaler>().Match = 0.5f;
        Node.Filled("BlackBackground").Tint(Color.Hex("#050505"));
        var layer = Node.Filled("TinyStars");
        var chance = new Random(ParticleSeed);
        for (var i = 0; i < ParticleCount; i++)
        {
            // Draws run in a set order: size from 2 to 8, then x, y and opacity from 0.08 to 0.30.
            // Another draw or a new order changes the whole field.
            var size = new Vector2(2 + 6 * chance.NextSingle());
            var place = new Vector2(HalfSpawnWidth * (2 * chance.NextSingle() - 1),
                HalfSpawnHeight * (2 * chance.NextSingle() - 1));
            var speck = layer.Hung($"AmbientParticle_{i}", Anchor.Middle, place, size);
            particles.Add(speck.Tint(new Color(1, 0.78f, 0.08f, 0.08f + 0.22f * chance.NextSingle())).Box);
        }
    }

    void OnSceneLoaded(Scene scene, SceneMode mode)
    {
        SetVisible(scene.Name != SceneNames.Gameplay);
        if (scene.Name != SceneNames.Splash) return;
        // The splash scene has a background and particles of its own, which would cover or double
        // these. Either may be missing.
        var splash = scene.Roots.FirstOrDefault(root => root.Name == "SplashCanvas");
        splash?.MaybeChild("Background")?.Active = false;
        splash?.MaybeChild("AmbientParticles")?.Active = false;
    }

    void OnSceneUnloaded(Scene scene)
    {
        // Needed when gameplay goes and no other scene loads after it, since only a load would
        // otherwise show the field again.
        if (scene.Name == SceneNames.Gameplay) SetVisible(App.Scenes.Active?.Name != SceneNames.Gameplay);
    }
}
