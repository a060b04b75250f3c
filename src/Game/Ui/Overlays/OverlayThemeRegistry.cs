namespace LudoMivel.Game;

/// <summary>Keeps the overlay theme on every canvas; a new overlay has it before it is first drawn.</summary>
[Single]
public sealed class OverlayThemeRegistry : Component
{
    const double ScanSeconds = 0.35;

    readonly Dictionary<int, int> themedRevisions = [];
    double next;

    /// <summary>What is done to the root of a canvas.</summary>
    public Action<Node> Theme { get; set; } = LegacyOverlayTheme.ApplyTree;

    public static void Reset() => LegacyOverlayTheme.Reset();

    public static void Boot()
    {
        if (OverlayPolishSettings.IsThemeOn) Resident.Ensure<OverlayThemeRegistry>("LudoMivelOverlayThemeRegistry");
    }

    public void Scan() => Apply(changedOnly: false);

    protected override void OnEnable()
    {
        App.Scenes.Loaded += Loaded;
        App.Frame.BeforeDraw += BeforeRender;
        Scan();
    }

    protected override void OnDisable()
    {
        App.Scenes.Loaded -= Loaded;
        App.Frame.BeforeDraw -= BeforeRender;
    }

    protected override void OnUpdate()
    {
        if (App.Clock.UnscaledTime < next) return;
        next = App.Clock.UnscaledTime + ScanSeconds;
        Scan();
    }

    void Loaded(Scene scene, SceneMode mode)
    {
        themedRevisions.Clear();
        Scan();
    }

    void BeforeRender() => Apply(changedOnly: true);

    void Apply(bool changedOnly)
    {
        foreach (var canvas in Find.Each<Canvas>(inactive: true))
        {
            if (changedOnly && themedRevisions.GetValueOrDefault(canvas.Id, -1) == canvas.Node.Revision) continue;
            if (canvas.IsRoot) Theme(canvas.Node);
            // Read afterwards: the theme adds objects of its own.
            themedRevisions[canvas.Id] = canvas.Node.Revision;
        }
    }
}
