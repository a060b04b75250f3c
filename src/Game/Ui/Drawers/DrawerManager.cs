/*
 * Adds drawers to the shared view manager: a dim behind them, a close button in each and events
 * for opening and closing. Requests by id go to the base class, which calls back into the
 * overrides here. Prepare shows the dim as a drawer is readied, and OnEmptied fades it out.
 */
namespace LudoMivel.Game;

/// <summary>Opens a scene's drawers by id, one at a time, over a dim that closes them when it is tapped.</summary>
[Single]
public sealed class DrawerManager : ViewManager<DrawerBase>
{
    readonly Dimmer dimmer;

    public DrawerManager() => dimmer = new Dimmer(this);

    public event Action<string>? DrawerOpened, DrawerClosed;

    /// <summary>The manager's own object unless set.</summary>
    [MayBeEmpty] public Box? DrawerLayer { get => field.OrNull(); set; }
    [MayBeEmpty] public Node? DimOverlayRoot { get => field.OrNull(); set; }
    [MayBeEmpty] public FadeGroup? DimOverlayCanvasGroup { get => field.OrNull(); set; }
    [MayBeEmpty] public Button? DimOverlayButton { get => field.OrNull(); set; }

    public List<DrawerRegistration> Drawers { get; set; } = [];

    public float OverlayFadeSeconds { get; set; } = 0.2f;

    public float OverlayVisibleAlpha { get; set; } = 0.72f;

    protected override string Noun => "Drawer";

    protected override Box? Layer => DrawerLayer;

    /// <summary>
    /// The base class gets the scene's drawers as pairs of id and template, and either may be null.
    /// </summary>
    protected override IEnumerable<(string?, DrawerBase?)> Authored => Drawers.Select(row => (row.Id, row.Template));

    public void OpenDrawer(string? id) => OpenDrawer(id, null);

    public void OpenDrawer(string? id, object? payload)
    {
        // An id that fails the check is dropped here, before anything is opened.
        if (HasId(id)) Open(id, payload);
    }

    /// <summary>Offered: for a drawer that is built by code.</summary>
    public void RegisterDrawer(string? id, DrawerBase? template) => Register(id, template);

    /// <summary>Offered: readies a drawer without opening it.</summary>
    public DrawerBase? GetOrCreate(string id) => Spawn(id);

    protected override void OnWake()
    {
        base.OnWake();
        DimOverlayButton?.Clicked.Add(CloseCurrent);
        // Zero seconds hides the dim at once, so that it is not seen fading away as the scene
        // starts.
        dimmer.Hide(DimOverlayRoot, DimOverlayCanvasGroup, 0);
    }

    protected override void Prepare(DrawerBase view, object? payload)
    {
        // Binding at each opening adds up no listeners, because BindClose removes the old ones
        // first.
        view.BindClose(this);
        dimmer.Show(DimOverlayRoot, DimOverlayCanvasGroup, OverlayVisibleAlpha, OverlayFadeSeconds);
        // The drawer hears of its payload only after its close button and the dim have been set
        // up.
        view.OnBeforeOpen(payload);
    }

    protected override void OnEmptied() => dimmer.Hide(DimOverlayRoot, DimOverlayCanvasGroup, OverlayFadeSeconds);

    protected override void TellOpened(string id) => DrawerOpened?.Invoke(id);

    protected override void TellClosed(string id) => DrawerClosed?.Invoke(id);
}
