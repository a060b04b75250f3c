/*
 * Runs the shop scene by itself. On enabling it notes whether the shop is alone, and the later
 * callbacks go by that flag. Alone, it ensures camera and input through StandaloneShop, shows the
 * shop and takes Back; a frame after the start it hands a default state to the scene controller,
 * or opens the shop without it if that fails. Otherwise it hides the standalone camera and input
 * nodes.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps a shop that runs without home on show, and leads its Back to home. Over home the navigator does that; shown in
/// "Legacy.Shop.Standalone".
/// </summary>
[Single, Order(-10000)]
public sealed class LudoMivelMivelShopSceneRuntimeEnvironment : Component
{
    const string Tag = "[MivelShopStandalone] ";

    public string homeSceneName = SceneNames.Home;

    Button? backButton;
    bool standaloneMode;

    StandaloneShop Shop => field ??= new(Node.Scene!);

    public static LudoMivelMivelShopSceneState CreateDefaultState() => new();

    /// <summary>Offered: the services alone, without the shop.</summary>
    public void EnsureStandaloneServicesExist() => Shop.EnsureServices();

    /// <summary>
    /// Back takes one step at a time: it closes the top panel, else refuses while the binder holds
    /// the player, else loads home, and quits if home can't be loaded.
    /// </summary>
    public void HandleStandaloneBack()
    {
        if (!standaloneMode || Shop.Named<MivelShopLocalPanelHost>("MivelShopLocalPanelHost")?.CloseTopPanel() == true)
            return;
        if (Shop.Binder is { HoldsPlayer: true }) Log.Info($"{Tag}Purchase in progress. Back is blocked.");
        else if (App.Scenes.CanLoad(homeSceneName)) App.Scenes.Load(homeSceneName);
        else App.Frame.WantsToQuit = true;
    }

    protected override void OnWake() => Shop.Prime();

    protected override void OnEnable()
    {
        standaloneMode = Shop.IsAlone;
        if (!standaloneMode)
        {
            Shop.Named(StandaloneShop.CameraName)?.Hidden();
            Shop.Named(StandaloneShop.EventSystemName)?.Hidden();
            return;
        }
        Shop.EnsureServices();
        Shop.Show();
        App.Back.Add(this, BackRanks.Route, () =>
        {
            HandleStandaloneBack();
            return true;
        });
    }

    protected override void OnStart()
    {
        if (standaloneMode) Run(StartAlone());
    }

    /// <summary>
    /// Puts back a camera that has gone or been disabled, and a shop that has been hidden or faded
    /// out, in the same frame.
    /// </summary>
    protected override void OnLateUpdate()
    {
        if (!standaloneMode) return;
        if (Shop.LacksCamera) Shop.EnsureServices();
        if (Shop.IsHidden) Shop.Show();
    }

    protected override void OnDestroy() => backButton.OrNull()?.Clicked.Remove(HandleStandaloneBack);

    IEnumerator StartAlone()
    {
        yield return null;
        // Comparing with true sends both a missing controller and one that returns false to the
        // fallback.
        if (Shop.Named<MivelShopSceneController>("MivelShopSceneController")
            ?.Initialize(null, null, CreateDefaultState(), (float)App.Clock.RealTime) != true)
        {
            Shop.Open();
            Shop.Binder?.RefreshForMivelShopScene(null);
            Log.Warning($"{Tag}Scene controller initialization was unavailable; "
                + "the standalone visibility/backend fallback was applied.");
        }
        Shop.EnsureServices();
        backButton = Shop.Panel?.FirstBelow(MivelShopSceneController.BackButtons)?.Get<Button>();
        backButton.Wire(HandleStandaloneBack);
        Log.Info($"{Tag}Direct Play ready.");
    }
}
