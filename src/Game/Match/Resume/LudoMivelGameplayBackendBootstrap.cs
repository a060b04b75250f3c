namespace LudoMivel.Game;

/// <summary>Gives every gameplay scene its line to the backend and what a solo run needs.</summary>
public sealed class LudoMivelGameplayBackendBootstrap : Component
{
    const string Hud = "LudoWyvorn_Gameplay_AAA_SectionedHUD";

    /// <summary>The display may still be putting itself together for so long.</summary>
    const int SettlingFrames = 8;

    public static void HandleSceneLoaded(Scene scene, SceneMode mode)
    {
        if (GameplayScene.Is(scene)) EnsureRuntimeForActiveGameplayScene();
    }

    /// <summary>None unless a gameplay scene is the active one.</summary>
    public static LudoMivelGameplayBackendBootstrap? EnsureRuntimeForActiveGameplayScene()
    {
        if (!GameplayScene.IsActive) return null;
        if (Find.First<LudoMivelGameplayBackendBootstrap>(inactive: true) is not { } there)
            return new Node(nameof(LudoMivelGameplayBackendBootstrap)).Add<LudoMivelGameplayBackendBootstrap>();
        there.EnsureRuntime();
        return there;
    }

    /// <summary>Ends solo runs that were left for too long, and delivers quits that could not be sent.</summary>
    internal static void SettleLeftRuns()
    {
        LudoMivelLocalCupQuitHandler.Instance.TryEnforceGraceExpiryOnStartup();
        LudoMivelGlobalCombatQuitHandler.Instance.TryEnforceGraceExpiryOnStartup();
    }

    public void EnsureRuntime()
    {
        var client = FoundOrAdded<LudoMivelBackendClient>();
        client.config = LudoMivelBackendConfig.Load();
        FoundOrAdded<LudoMivelLocalCupRunSubmitService>().SetClient(client);
        var bridge = Find.First<LudoMivelLocalCupGameplaySessionBridge>(inactive: true)
            ?? new Node("LocalCupGameplayBridge").Add<LudoMivelLocalCupGameplaySessionBridge>();
        bridge.AutoWire();
        bridge.LoadState();
        if (LudoMivelLocalCupRunState.HasRun && !LocalCupSessionData.HasData)
            LudoMivelLocalCupRunState.SyncLegacyGameplaySession();
        SettleLeftRuns();
        FixDecorativeGameplayRaycasts();
        Log.Info($"[GameplayBootstrap] The gameplay runtime is ready. baseUrl={client.config.baseUrl}");
    }

    protected override void OnWake() => EnsureRuntime();

    protected override void OnStart() => Run(KeepDecorationUntappable());

    T FoundOrAdded<T>() where T : Component, new() => Find.First<T>(inactive: true) ?? Node.Add<T>();

    static IEnumerator KeepDecorationUntappable()
    {
        for (var frame = 0; frame < SettlingFrames; frame++)
        {
            FixDecorativeGameplayRaycasts();
            yield return null;
        }
    }

    static void FixDecorativeGameplayRaycasts()
    {
        foreach (var node in Find.Active(Hud)?.SelfAndBelow() ?? [])
            if (node.Name is "BG_Nebula" or "Stars") node.Get<Graphic>()?.TakesHits = false;
    }
}
