/*
 * Finds the shop's canvas, root and panel in one scene by name, and makes the service nodes that
 * are missing there. The bootstrap and the environment use instances of their own, so what they
 * share is the scene's named nodes and not the fields here. Prime sets the baked mode, Show makes
 * canvas and root visible, and Open does both before it tells the panel controller and rebuilds
 * the layout.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The parts of the shop's scene, for those who run it without home.</summary>
sealed class StandaloneShop(Scene scene)
{
    public const string CameraName = "MivelShopStandaloneCamera", EventSystemName = "MivelShopStandaloneEventSystem";

    Camera? camera;

    /// <summary>
    /// Kept once found, and looked up again when the kept one is gone.
    /// </summary>
    public Canvas? Canvas => field = field.OrNull() ?? Named<Canvas>("MivelShopCanvas");

    public Node? Root => field = field.OrNull() ?? Named("MivelShopRoot");

    public Node? Panel => Named(LudoMivelAAAMivelShopPanelLocator.HighVisPanelName);

    public LudoMivelAAAMivelShopPanelBackendBinder? Binder => Panel?.Get<LudoMivelAAAMivelShopPanelBackendBinder>();

    public bool IsAlone => Canvas is not null && Root is not null && App.Scenes.Find(SceneNames.Home) is null;

    public bool LacksCamera => camera.OrNull() is not { IsActiveAndEnabled: true };

    /// <summary>
    /// A root without a FadeGroup counts as shown; a group must be interactable, take hits and have
    /// an alpha above 0.001, so an alpha of 0 means hidden.
    /// </summary>
    public bool IsHidden => Canvas is not { Enabled: true } || Root is not { Active: true } root
        || root.Get<FadeGroup>() is not (null or { Interactable: true, TakesHits: true, Alpha: > 0.001f });

    public Node? Named(string name) => scene.Roots.Select(root => root.MaybeBelow(name)).OfType<Node>()
        .FirstOrDefault();

    public T? Named<T>(string name) where T : Component => Named(name)?.Get<T>();

    public T Ensure<T>(string name) where T : Component, new()
    {
        // The new node moves into this scene because Named searches there; left elsewhere, the
        // next call would make another.
        var node = Named(name) ?? new Node(name).With(made => made.MoveTo(scene));
        var part = node.GetOrAdd<T>();
        (node.Active, part.Enabled) = (true, true);
        return part;
    }

    public void EnsureServices()
    {
        camera = Ensure<Camera>(CameraName);
        if (InputRouter.Current is null) Ensure<InputRouter>(EventSystemName);
    }

    public void Prime()
    {
        Binder?.ConfigureBakedMivelShopSceneMode(true);
        Panel?.Get<LudoMivelAAAMivelShopPanelController>()?.ConfigureForBakedMivelShopScene(null, new());
    }

    public void Show()
    {
        if (Canvas is { } canvas)
            (canvas.Order, canvas.HasOwnOrder, canvas.Enabled) = (CanvasOrders.MivelShop, true, true);
        if (Root is not { } root) return;
        (root.Active, root.Box.Scale) = (true, Vector2.One);
        root.Get<FadeGroup>()?.SetShown(true);
    }

    /// <summary>Shows it in its default state, without its scene controller.</summary>
    public void Open()
    {
        Prime();
        Show();
        Panel?.Get<LudoMivelAAAMivelShopPanelController>()?.OnMivelShopSceneOpened();
        if (Root is { } root) LudoMivelAdditiveSceneCacheVisibility.ForceRebuildLayout(root);
    }
}
