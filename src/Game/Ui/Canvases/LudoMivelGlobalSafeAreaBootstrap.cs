/*
 * Finds the main canvas of a loaded scene and puts a scaler and a LudoMivelResponsiveCanvas on it
 * and on the canvases below it. Enabling prepares the scenes already there, and the Loaded event
 * those that follow. Each scene is gone over three times by ApplySettled, because its canvases may
 * still be under construction at first. Repeating is possible because components are fetched
 * before any is added.
 */
namespace LudoMivel.Game;

/// <summary>Makes the main canvas of every scene that loads fit the phone.</summary>
[Single, Order(8500)]
public sealed class LudoMivelGlobalSafeAreaBootstrap : Component
{
    /// <summary>
    /// Scene names are matched without regard to case. A scene missing here gets its canvas from
    /// the second search in FindPrimaryCanvas.
    /// </summary>
    static readonly Dictionary<string, string> PreferredCanvasNames = new(StringComparer.OrdinalIgnoreCase)
    {
        [SceneNames.Splash] = "SplashCanvas",
        [SceneNames.Country] = "LudoMivelCountrySceneCanvas",
        [SceneNames.Language] = "LudoMivelLanguageSceneCanvas",
        [SceneNames.Login] = "LudoMivelLoginSceneCanvas",
        [SceneNames.ProfileSetup] = "LudoMivelProfileSetupSceneCanvas",
        [SceneNames.Home] = "LudoMivelCinematicUI",
        [SceneNames.Gameplay] = "GameplayCleanCanvas",
        [SceneNames.Classic] = "ClassicCanvas",
        [SceneNames.Elite] = "EliteCanvas",
        [SceneNames.GlobalCombat] = "GlobalCombatCanvas",
        [SceneNames.LocalCup] = "LocalCupCanvas",
        [SceneNames.Practice] = "PracticeCanvas",
        [SceneNames.Wallet] = "WalletCanvas",
        [SceneNames.MivelPay] = "MivelPayCanvas",
        [SceneNames.MivelShop] = "MivelShopCanvas",
        [SceneNames.History] = "HistoryCanvas",
        [SceneNames.Notifications] = "NotificationsCanvas",
        [SceneNames.Profile] = "ProfileCanvas",
        [SceneNames.RewardsRefer] = "RewardsReferCanvas",
        [SceneNames.SettingsSupport] = "SettingsSupportCanvas",
        [SceneNames.LegalResponsible] = "LegalResponsibleCanvas",
        [SceneNames.MatchFlow] = "MatchFlowPanel",
        [SceneNames.Result] = "ResultSceneCanvas",
    };

    public static void Bootstrap() => Resident.Ensure<LudoMivelGlobalSafeAreaBootstrap>("LudoMivelGlobalSafeArea");

    public static void ApplyScene(Scene scene, bool forceRefresh)
    {
        // Checked at each call, because the scene may have been unloaded while ApplySettled
        // waited.
        if (scene is not { IsValid: true, IsLoaded: true } || FindPrimaryCanvas(scene) is not { } primary) return;
        EnsureCanvasScaler(primary);
        LudoMivelUnifiedHeaders.Install(primary);
        foreach (var canvas in primary.Node.AllBelow<Canvas>(inactive: true))
        {
            EnsureCanvasScaler(canvas);
            var responsive = canvas.Node.GetOrAdd<LudoMivelResponsiveCanvas>();
            // Only the main canvas keeps to the safe area, or those inside it would be inset a
            // second time. All of them manage layout, because LayoutMetrics does not search into a
            // child that has its own canvas.
            responsive.ConfigureForInstaller(manageSafeArea: canvas == primary, manageLayout: true);
            if (forceRefresh && canvas == primary) responsive.RefreshRuntimeNow();
        }
    }

    /// <summary>The one that the table names, else the first with a scaler that is no decoration.</summary>
    public static Canvas? FindPrimaryCanvas(Scene scene)
    {
        // Null for a scene not in the table. Equals then matches no canvas, and the search for one
        // with a scaler decides.
        var preferred = PreferredCanvasNames.GetValueOrDefault(scene.Name);
        List<Canvas> all = [.. scene.Roots.SelectMany(root => root.AllBelow<Canvas>(inactive: true))];
        return all.Find(canvas => canvas.Node.Name.Equals(preferred, StringComparison.OrdinalIgnoreCase))
            ?? all.Find(canvas => canvas.Get<CanvasScaler>() is not null && !LooksDecorative(canvas.Node.Name));
    }

    /// <summary>
    /// Sets the reference size only; the match between width and height is left to the components
    /// that own it.
    /// </summary>
    public static void EnsureCanvasScaler(Canvas? canvas) =>
        canvas.OrNull()?.Node.GetOrAdd<CanvasScaler>().Reference = PhoneShape.Reference;

    public static bool LooksDecorative(string name) =>
        name.HoldsAny("Background", "ProductionVisual", "Vignette", "Glow");

    protected override void OnEnable()
    {
        App.Scenes.Loaded += Prepare;
        // Goes over a copy, so the loop does not depend on the list staying unchanged while scenes
        // are prepared.
        foreach (var scene in App.Scenes.All.ToArray()) Prepare(scene, SceneMode.Single);
    }

    protected override void OnDisable() => App.Scenes.Loaded -= Prepare;

    void Prepare(Scene scene, SceneMode mode) => Run(ApplySettled(scene));

    /// <summary>Again when the scene's own start-up has built what it builds.</summary>
    static IEnumerator ApplySettled(Scene scene)
    {
        // Runs at once, a frame later, and at the end of that frame. Only the last run forces the
        // main canvas to lay itself out immediately; the earlier ones leave it marked for its own
        // update.
        ApplyScene(scene, forceRefresh: false);
        yield return null;
        ApplyScene(scene, forceRefresh: false);
        yield return Wait.EndOfFrame;
        ApplyScene(scene, forceRefresh: true);
    }
}
