/*
 * Takes one feature scene's canvas, root and panel through opening, hiding and unloading, for the
 * navigator or as a standalone preview. Initialize and Focus both call Begin to store the state,
 * make the hierarchy visible, and then call Open, which opens the panel and leaves layout and data
 * to the following frames. PreloadForCache prepares the same hierarchy but leaves it hidden. Begin
 * and Leave both raise generation, so work begun in an earlier visit can tell that it is out of
 * date. hierarchyWarmed lets Focus skip the set-up that Warm has already done.
 */
using static LudoMivel.Game.LudoMivelAdditiveSceneCacheVisibility;

namespace LudoMivel.Game;

/// <summary>Shows and hides a feature's scene for the navigator, or by itself when opened alone.</summary>
/// <param name="family">What the names of the scene's objects begin with.</param>
public abstract class RouteSceneController<TPanel, TState>(string family) : Component, IRouteScene<TState>
    where TPanel : Component
    where TState : new()
{
    Canvas? canvas;
    Node? root, previewCamera;
    TPanel? panel;
    Button? backButton, historyButton;
    LudoMivelSceneNavigator? navigator;
    HomeLobby? home;
    int generation;
    /// <summary>
    /// The first is set once the navigator or the preview has taken the scene over; the second
    /// holds from Warm until PrepareForUnload.
    /// </summary>
    bool initialized, hierarchyWarmed;

    protected virtual string PanelName => family + "Panel";

    /// <summary>Back and History in the panel's header do what all scenes have in common.</summary>
    protected virtual bool OwnsHeader => true;

    /// <summary>Without it the scene is not shown, and the navigator gives it up.</summary>
    protected virtual bool CanShow => true;

    protected TPanel? Panel => panel.OrNull();

    protected HomeLobby? Home => home.OrNull();

    /// <summary>The state last handed in.</summary>
    protected TState RestoredState { get; set; } = new();

    Node? LayoutRoot => root.OrNull() ?? canvas.OrNull()?.Node;
    static bool IsHosted => HomeLobby.Current != null || Find.First<Camera>() != null;

    public bool Initialize(LudoMivelSceneNavigator? navigator, HomeLobby? home, TState state, float tapTime)
    {
        (this.navigator, this.home, initialized) = (navigator, home, true);
        // initialized is already set, so a scene turned down here does not go on to show itself as
        // a preview.
        if (!CanShow) return false;
        Begin(state);
        Warm(state, visible: true);
        Open(state, hierarchyPrepared: false);
        return true;
    }

    public void PreloadForCache(LudoMivelSceneNavigator navigator, HomeLobby home, TState state)
    {
        (this.navigator, this.home, initialized) = (navigator, home, true);
        if (!CanShow) return;
        Begin(state);
        Warm(state, visible: false);
        // Done now because Focus skips Warm for a scene that has been warmed.
        ForceRebuildLayout(LayoutRoot);
        if (panel != null) PreparePanelForClose(panel);
        ApplyCachedHide(canvas, root?.Get<FadeGroup>());
    }

    public bool Focus(TState state, float tapTime)
    {
        if (!CanShow) return false;
        // Read before Warm sets it, since Open must tell the panel whether it was prepared before
        // this call.
        var wasWarmed = hierarchyWarmed;
        Begin(state);
        if (wasWarmed) ShowTopLevel();
        else Warm(state, visible: true);
        ApplyFocusShow(canvas, root?.GetOrAdd<FadeGroup>(), LayoutRoot);
        Open(state, wasWarmed);
        return true;
    }

    public void HideForCache()
    {
        Leave();
        ApplyCachedHide(canvas, root?.Get<FadeGroup>());
        // A warmed root stays active behind its disabled canvas, which makes the next Focus
        // cheaper.
        if (!hierarchyWarmed) root?.Active = false;
        RemovePreviewCamera();
    }

    public virtual void PrepareForUnload()
    {
        hierarchyWarmed = false;
        Leave();
        backButton?.Clicked.Remove(RequestClose);
        historyButton?.Clicked.Remove(OpenHistory);
    }

    /// <summary>
    /// Without a panel the last state handed in goes back unchanged, so the route does not lose it.
    /// </summary>
    public TState CaptureState() => panel != null ? CapturePanel(panel) : RestoredState;

    /// <summary>One press closes one thing: the rules, the history, the scene. A busy panel may keep it open.</summary>
    public bool TryHandleBack()
    {
        if (panel != null && (panel.Get<RulesOverlay>()?.TryHandleBack() == true || PanelTakesBack(panel))) return true;
        var loader = home != null
            ? home.Node.GetBelow<HomePanelLoader>(inactive: true)
            : Find.First<HomePanelLoader>(inactive: true);
        if (loader != null && loader.IsOpen(HomePanelId.History)) loader.ClosePanel(HomePanelId.History);
        else RequestClose();
        // True even after RequestClose, so that Route.HandleBack does not close the route a second
        // time.
        return true;
    }

    public virtual void RequestClose()
    {
        // A standalone preview has no navigator, so nothing closes here.
        if (navigator != null) CloseRoute(navigator);
    }

    public virtual void OpenHistory() => (home.OrNull() as LudoMivelAAAHomeController)?.OpenGameHistory();

    protected abstract void OpenPanel(TPanel panel, TState state, bool hierarchyPrepared);
    protected abstract void RefreshPanelData(TPanel panel);
    protected abstract void PreparePanelForClose(TPanel panel);
    protected abstract bool PanelTakesBack(TPanel panel);
    protected abstract TState CapturePanel(TPanel panel);
    protected abstract void CloseRoute(LudoMivelSceneNavigator navigator);

    /// <summary>Before the panel is first active, or it would begin as one of home's.</summary>
    protected virtual void PrimePanel(TPanel panel, TState state) { }

    protected virtual void InitializePanel(TPanel panel, TState state) { }

    protected virtual void RepairPanelLayout(TPanel panel) { }

    protected virtual int OrderFor(TState state) => CanvasOrders.Route;

    protected override void OnWake()
    {
        // Finds the root first, so that the next line can hide it until Initialize, a preload or
        // the preview shows it.
        OnEnable();
        if (!initialized) root?.Active = false;
    }

    protected override void OnStart() => Run(EnableStandalonePreviewIfNeeded());

    protected override void OnEnable()
    {
        ResolveReferences();
        if (!IsHosted) previewCamera = new Node(family + "StandalonePreviewCamera", Node).Carrying<Camera>();
    }

    protected override void OnDisable() => RemovePreviewCamera();

    /// <summary>
    /// Pairs with the Add in the standalone preview.
    /// </summary>
    protected override void OnDestroy() => App.Back.Remove(this);

    /// <summary>For an answer that is of no use once the player has left, or come anew.</summary>
    protected Action WhileHere(Action act)
    {
        // If the question was asked at generation 3 and the player leaves, generation becomes 4
        // and the answer is dropped, also after a return.
        var asked = generation;
        return () =>
        {
            if (asked == generation) act();
        };
    }

    void Begin(TState state)
    {
        // Stored before anything is shown, because ShowTopLevel takes the canvas order from it.
        RestoredState = state;
        generation++;
        RemovePreviewCamera();
    }

    void Warm(TState state, bool visible)
    {
        ResolveReferences();
        // Must come before ShowTopLevel, which activates the root and with it the panel.
        if (panel != null && !hierarchyWarmed) PrimePanel(panel, state);
        ShowTopLevel();
        canvas?.Enabled = true;
        // Must come after ShowTopLevel, which shows a group that is already there.
        if (!visible) root?.GetOrAdd<FadeGroup>().SetShown(false);
        if (panel != null) InitializePanel(panel, state);
        if (OwnsHeader) Rewire(backButton, RequestClose);
        if (OwnsHeader) Rewire(historyButton, OpenHistory);
        hierarchyWarmed = true;
    }

    void Open(TState state, bool hierarchyPrepared)
    {
        if (panel != null) OpenPanel(panel, state, hierarchyPrepared);
        Run(FirstFrameAndRefreshRoutine(generation));
    }

    void Leave()
    {
        // Raised before the null check, so that waiting work is dropped even when there is no
        // panel.
        generation++;
        if (panel == null) return;
        panel.Get<RulesOverlay>()?.CloseRules();
        PreparePanelForClose(panel);
    }

    void ShowTopLevel()
    {
        ResolveReferences();
        if (canvas != null)
        {
            (canvas.HasOwnOrder, canvas.Order) = (true, OrderFor(RestoredState));
            // Only for a canvas nested in another one, which has to fill its parent.
            if (canvas.Node.Parent?.GetAbove<Canvas>(inactive: true) != null) canvas.Box.Stretch().Scale = Vector2.One;
        }
        if (root == null) return;
        root.Active = true;
        root.Box.Stretch().Scale = Vector2.One;
        root.Get<FadeGroup>()?.SetShown(true);
    }

    /// <summary>The tap is answered first; layout and requests follow, unless the scene has been left again.</summary>
    IEnumerator FirstFrameAndRefreshRoutine(int expectedGeneration)
    {
        // The layout is mended after one frame and the data asked for after a second; generation
        // is checked after each wait, as the player may leave during either.
        yield return Frames.Pass(1);
        if (generation != expectedGeneration) yield break;
        if (panel != null) RepairPanelLayout(panel);
        ForceRebuildLayout(LayoutRoot);
        yield return Frames.Pass(1);
        if (generation == expectedGeneration && panel != null) RefreshPanelData(panel);
    }

    IEnumerator EnableStandalonePreviewIfNeeded()
    {
        // Leaves the navigator a frame in which to call Initialize.
        yield return null;
        // The preview's own camera makes IsHosted true, so it is asked about first; without that
        // test the preview would take itself for a hosted scene.
        if (initialized || (previewCamera == null && IsHosted)) yield break;
        initialized = true;
        generation++;
        ResolveReferences();
        if (root == null)
        {
            Log.Error($"[{family}SceneNav] Standalone preview cannot show {family} "
                + $"because {family}Root was not found.");
            yield break;
        }
        Stage.InputIfMissing();
        Warm(new(), visible: true);
        Open(new(), hierarchyPrepared: false);
        App.Back.Add(this, BackRanks.Route, TryHandleBack);
    }

    void ResolveReferences()
    {
        // What was found earlier is kept, and only what is missing is looked up again, so repeated
        // calls are cheap.
        canvas = canvas.OrNull() ?? FindSceneComponent<Canvas>(family + "Canvas");
        root = root.OrNull() ?? PanelTools.FindDeep(Node, family + "Root") ?? FindSceneTransform(family + "Root");
        panel = panel.OrNull() ?? FindSceneComponent<TPanel>(PanelName);
        backButton = backButton.OrNull() ?? HeaderButton("Back");
        historyButton = historyButton.OrNull() ?? HeaderButton("History");
    }

    Button? HeaderButton(string role) => PanelTools.FindDeep(panel?.Node, $"{PanelName}{role}Button")?.Get<Button>();

    Node? FindSceneTransform(string name) => Node.Scene is { IsValid: true } scene ? Find.In(scene, name) : null;

    /// <summary>
    /// Looks below this node, then for the name in the scene, and at last takes the first component
    /// of the type under any scene root, whatever its name.
    /// </summary>
    T? FindSceneComponent<T>(string name) where T : Component =>
        Node.GetBelow<T>(inactive: true) ?? FindSceneTransform(name)?.Get<T>()
        ?? Node.Scene?.Roots.Select(top => top.GetBelow<T>(inactive: true)).FirstOrDefault(found => found != null);

    void RemovePreviewCamera()
    {
        previewCamera.OrNull()?.Destroy();
        previewCamera = null;
    }

    static void Rewire(Button? button, Action handler)
    {
        if (button == null) return;
        // Listeners set up in the scene would otherwise answer the same press as the handler.
        foreach (var listener in button.Clicked.InScene) listener.Enabled = false;
        button.Wire(handler);
    }
}
