namespace LudoMivel.Game;

/// <summary>
/// Puts the app's artwork behind its screens. Wherever it is shown it covers the whole phone, cropped and never
/// stretched.
/// </summary>
[Single, Order(50000)]
public sealed class FullPhoneBackground : Component
{
    public const string ResourcePath = "LudoMivelFullPhoneBackground",
        OuterName = "FullPhoneDecorativeBackground", CoverName = "ContinuousBackgroundArtwork";

    const double ScanSeconds = 0.5;

    /// <summary>Not the results' canvas: it stays over the board while it shows nothing.</summary>
    static readonly HashSet<string> Names =
    [
        "SplashCanvas", "LudoMivelCountrySceneCanvas", "LudoMivelLanguageSceneCanvas", "LudoMivelLoginSceneCanvas",
        "LudoMivelProfileSetupSceneCanvas", "LudoMivelCinematicUI", "GameplayCleanCanvas", "ClassicCanvas",
        "EliteCanvas", "GlobalCombatCanvas", "LocalCupCanvas", "PracticeCanvas", "WalletCanvas", "MivelPayCanvas",
        "MivelShopCanvas", "HistoryCanvas", "NotificationsCanvas", "ProfileCanvas", "RewardsReferCanvas",
        "LegalResponsibleCanvas",
    ];

    readonly List<TexturePicture> layers = [];
    Texture? artwork;
    double nextScan;

    public static void Boot()
    {
        if (FullPhoneBackgroundSettings.Load(ResourcePath) is not { } settings) return;
        Resident.Ensure<FullPhoneBackground>(ResourcePath).artwork = settings.Artwork;
    }

    /// <summary>The middle of a picture that has the screen's shape, in shares of the picture.</summary>
    public static Rect Crop(Vector2 screen, Vector2 picture)
    {
        var wider = screen.X / Math.Max(screen.Y, 1) / (picture.X / picture.Y);
        var size = Vector2.Min(new(wider, 1 / wider), Vector2.One);
        return new((Vector2.One - size) / 2, size);
    }

    protected override void OnEnable()
    {
        App.Scenes.Loaded += OnSceneLoaded;
        App.Frame.BeforeDraw += Fit;
    }

    protected override void OnDisable()
    {
        App.Scenes.Loaded -= OnSceneLoaded;
        App.Frame.BeforeDraw -= Fit;
    }

    protected override void OnLateUpdate()
    {
        if (App.Clock.RealTime >= nextScan) Scan();
    }

    /// <summary>By name, since the resources and <see cref="Art"/> each make a texture of it.</summary>
    static bool IsArtwork(Texture? texture) => texture?.Name == ResourcePath;

    void OnSceneLoaded(Scene scene, SceneMode mode) => Scan();

    void Scan()
    {
        nextScan = App.Clock.RealTime + ScanSeconds;
        if (artwork == null) return;
        foreach (var picture in Find.Each<Picture>(inactive: true))
        {
            if (!IsArtwork(picture.Sprite?.Texture) || picture.Node.GetAbove<Canvas>(inactive: true) is null) continue;
            // It goes on taking the taps that it took: a page's backdrop shields what lies below the page.
            picture.Color = Color.Clear;
            Cover(picture.Node, CoverName);
        }
        foreach (var picture in Find.Each<TexturePicture>(inactive: true))
            if (IsArtwork(picture.Texture)) Adopt(picture);
        foreach (var canvas in Find.Each<Canvas>(inactive: true))
            if (Names.Contains(canvas.Node.Name) && canvas.IsRoot) Cover(canvas.Node, OuterName);
    }

    void Cover(Node parent, string name)
    {
        var node = parent.MaybeChild(name);
        if (node is null) (node = parent.Item(name)).MoveFirst();
        var picture = node.GetOrAdd<TexturePicture>();
        picture.Texture = artwork;
        Adopt(picture);
    }

    void Adopt(TexturePicture picture)
    {
        if (layers.Contains(picture) || picture.Node.GetAbove<Canvas>(inactive: true) is not { } canvas) return;
        layers.Add(picture);
        // At once: a scene that loads hidden over home would else take a tap before it is first drawn.
        picture.TakesHits = false;
        var node = picture.Node.Loose();
        if (node.Name == OuterName && node.Parent != canvas.Root.Node) node.SetParent(canvas.Root.Node);
        node.Get<KeepAspect>()?.Enabled = false;
        node.Get<FitContent>()?.Enabled = false;
    }

    void Fit()
    {
        if (artwork == null) return;
        layers.RemoveAll(static layer => layer == null);
        var crop = Crop(App.Screen.Size, new(artwork.Width, artwork.Height));
        foreach (var layer in layers)
        {
            if (!IsArtwork(layer.Texture) || !layer.Node.IsActive) continue;
            if (layer.Node.Name == OuterName) layer.Node.MoveFirst();
            HomePrototypeLayout.CanvasBounds(layer.Box);
            (layer.Source, layer.Color, layer.Box.Turn) = (crop, Color.White, 0);
            (layer.TakesHits, layer.IsMasked, layer.HidesBelow) = (false, false, true);
        }
    }
}
