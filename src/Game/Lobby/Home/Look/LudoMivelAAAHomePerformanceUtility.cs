/*
 * Offers separate passes over a scene or a node tree: a check for repeated passes, the removal of
 * named service nodes, and the calming of particles and decoration. The two calming passes hand an
 * action to WalkTransformTree, which applies it to the root and to the nodes below. The check
 * remembers scene numbers between calls. OnSceneLoaded is a handler that acts on the home scene
 * alone.
 */
namespace LudoMivel.Game;

/// <summary>The small passes over a scene that home shares.</summary>
public static class LudoMivelAAAHomePerformanceUtility
{
    /// <summary>
    /// Asking is also the mark: for a valid scene numbered 7 the first call adds 7 and gives false,
    /// and the next gives true. A null or invalid scene gives true and isn't recorded.
    /// </summary>
    static readonly PerRun<HashSet<int>> SanitizedSceneHandles = new(() => []);

    static readonly string[] LegacyServiceNames =
    [
        "LudoMivel_WalletPanelRuntimeConnector_Service", "LudoMivel_MivelShopHighVisRuntimeFix_Service",
        "LudoMivel_RewardsCenterDirectTabBinder_Service", "LudoMivel_WithdrawPurchaseSummaryConnector_Service",
        "LudoMivel_WithdrawBalanceRuntimeBinder_Service", "LudoMivelAAAWithdrawAmountChipBinder",
    ];

    static readonly string[] ParticleOwners = ["", "Wallet", "Deposit", "Withdraw", "MivelShop"];

    /// <summary>
    /// Compared by exact type, so a subclass of one of these isn't caught.
    /// </summary>
    static readonly Type[] CosmeticMotion =
    [
        typeof(LudoMivelAAAHomeBrandPulse), typeof(LudoMivelAAAHomeFloatRotate), typeof(LudoMivelAAAHomeSoftGlow),
        typeof(LudoMivelAAAPulseGraphic), typeof(LudoMivelAAAHomeHeroBreath), typeof(LudoMivelAAAHomeHeroShine),
        typeof(LudoMivelAAAHomeOutlinePulse), typeof(LudoMivelAAAHomeArtboardGlowPulse),
    ];

    /// <summary>False only for the first who asks about a scene.</summary>
    public static bool ShouldSkipDuplicateScenePass(Scene? scene) =>
        scene is not { IsValid: true } || !SanitizedSceneHandles.Value.Add(scene.Number);

    public static void OnSceneLoaded(Scene scene, SceneMode mode)
    {
        if (scene is { IsValid: true, Name: SceneNames.Home }) DestroyLegacyRepairServices();
    }

    public static void DestroyLegacyRepairServices()
    {
        // A call destroys at most one node for each name and passes over names it doesn't find.
        foreach (var name in LegacyServiceNames) Find.Named(name).FirstOrDefault()?.Destroy();
    }

    /// <summary>
    /// Case counts: "WalletGoldParticle_3" matches and "walletGoldParticle_3" doesn't. A null name
    /// gives false.
    /// </summary>
    public static bool IsParticleObjectName(string? name) => name is "ParticleLayer" or "ParticleHaze"
        || ParticleOwners.Any(owner => name?.StartsWith(owner + "GoldParticle_", StringComparison.Ordinal) == true);

    /// <summary>Offered, as is the next: a lobby calms its own decoration.</summary>
    public static void DisableParticlesUnder(Node? root) => WalkTransformTree(root, node =>
    {
        // Particles lose their components for good, so switching the node on again doesn't bring
        // their drift back.
        if (!IsParticleObjectName(node.Name)) return;
        node.Hidden().Remove<LudoMivelAAAHomeParticleDrift>();
        node.Remove<LudoMivelAAAHomeParticleLayer>();
    });

    public static void DisableCosmeticMotionUnder(Node? root) => WalkTransformTree(root, node =>
    {
        // These are only disabled, so they can be enabled again later.
        foreach (var component in node.Components)
            if (CosmeticMotion.Contains(component.GetType())) component.Enabled = false;
    });

    public static void WalkSceneTransforms(Scene? scene, Action<Node>? visit)
    {
        if (scene is not { IsValid: true, IsLoaded: true }) return;
        // Walks a copy of the roots, so that a visitor may add or remove one on the way.
        foreach (var root in scene.Roots.ToArray()) WalkTransformTree(root, visit);
    }

    public static void WalkTransformTree(Node? root, Action<Node>? visit)
    {
        if (root == null || visit is null) return;
        foreach (var node in root.SelfAndBelow()) visit(node);
    }
}
