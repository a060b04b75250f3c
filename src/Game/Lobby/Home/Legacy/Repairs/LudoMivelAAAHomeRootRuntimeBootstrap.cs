/*
 * EnsureHomeRootScripts adds the controller and the interactions that a home root lacks, then
 * restores its input and visibility whether or not anything was missing. Work that has to wait
 * goes to two runners, each on a node of its own: its routine waits, does its job and destroys the
 * node. Without a home root nothing happens.
 */
using static System.FormattableString;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Makes a home root whole that has lost its controller or its input. <see cref="LudoMivelHomeSystem"/> replaced it;
/// shown in "Legacy.Home.Repaired".
/// </summary>
public static class LudoMivelAAAHomeRootRuntimeBootstrap
{
    public static void EnsureHomeRootScripts()
    {
        if (Find.Named(LudoMivelHomeSystem.HomeRootName).FirstOrDefault() is not { } root) return;
        // Logged before any repair, so that the line shows the state in which the root was found.
        LogHomeVisibilityState(root);
        var lacksController = root.Get<LudoMivelAAAHomeController>() is null;
        if (lacksController) root.Add<LudoMivelAAAHomeController>();
        var lacksInteractions = root.Get<LudoMivelAAAHomeLobbyInteractions>() is null;
        // Install is called only on the component added here; one that was already there is not
        // installed a second time.
        if (lacksInteractions) root.Add<LudoMivelAAAHomeLobbyInteractions>().Install();
        if (lacksController || lacksInteractions)
            Log.Warning("[LudoMivel] Recovered missing HomeScene controller scripts at runtime.");

        RestoreHomeLobbyRaycasts(root);
        LudoMivelAAAHomeLobbyVisibilityUtility.EnsureVisible(root);
        LudoMivelScrollViewportRaycastUtility.FixKnownHomeSceneClickBlockers(root);
        DeferredHomeRootRepairRunner.Schedule(root);
        // A home without a panel layer passes null here, and Schedule then makes no runner.
        DeferredPanelLayoutRunner.Schedule(root.MaybeChild(HomeNames.PanelLayer));
    }

    /// <summary>
    /// The content is given a fade group if it has none, while the root's group is only switched
    /// back to taking input where one exists.
    /// </summary>
    static void RestoreHomeLobbyRaycasts(Node root)
    {
        root.MaybeChild(HomeNames.Content)?.GetOrAdd<FadeGroup>().SetShown(true);
        if (root.Get<FadeGroup>() is { } group) (group.TakesHits, group.Interactable) = (true, true);
    }

    static void LogHomeVisibilityState(Node root) => Log.Info(
        $"[HomeSceneVisibility] Active scene={App.Scenes.Active?.Name} | {root.Name} activeSelf={root.Active} "
        + $"activeInHierarchy={root.IsActive} lossyScale={FormatScale(root)} | SafeAreaRoot lossyScale="
        + FormatScale(root.SelfAndAbove().FirstOrDefault(node => node.Name == "SafeAreaRoot"))
        + " | LudoMivelCinematicUI lossyScale="
        + FormatScale(Find.Named(LudoMivelHomeSystem.TopName).FirstOrDefault()));

    /// <summary>
    /// Multiplies the scales of the node and everything above it: 0.8 under a parent of 0.5 gives
    /// "(0.4,0.4,1)". A missing node reads "(0,0,0)". The invariant format keeps the decimal point
    /// in every culture, so it can't be mistaken for the separating comma.
    /// </summary>
    static string FormatScale(Node? node)
    {
        if (node is null) return "(0,0,0)";
        var scale = node.SelfAndAbove().Aggregate(Vector2.One, (all, above) => all * above.Box.Scale);
        return Invariant($"({scale.X:0.###},{scale.Y:0.###},1)");
    }

    /// <summary>Mends the texts two frames on, and wires the shop's buttons in the third.</summary>
    public sealed class DeferredHomeRootRepairRunner : Component
    {
        Node? root;

        public static void Schedule(Node? homeRoot)
        {
            if (homeRoot != null)
                new Node("LudoMivelDeferredHomeRootRepair").Add<DeferredHomeRootRepairRunner>(it => it.root = homeRoot);
        }

        protected override void OnStart() => Run(Repair());

        /// <summary>
        /// Times one step under its own phase name, so that the text repair and the shop wiring
        /// show up apart in the startup figures.
        /// </summary>
        static void Measured(string phase, Action step)
        {
            var start = LudoMivelStartupProfiler.Begin();
            step();
            LudoMivelStartupProfiler.End(phase, nameof(LudoMivelAAAHomeRootRuntimeBootstrap), start);
        }

        IEnumerator Repair()
        {
            yield return Frames.Pass(2);
            // The root may have been destroyed during the two frames, so it goes through OrNull
            // again instead of being passed as it was stored.
            Measured("HomeRootBootstrap.TextEmojiSupport",
                () => LudoMivelAAATextEmojiSupport.ApplyAllInChildren(root.OrNull(), cleanPrices: true));
            yield return null;
            Measured("HomeRootBootstrap.ShopButtonWire",
                () => LudoMivelMivelShopRuntimeConnector.WireAllShopOpenButtons(false));
            Node.Destroy();
        }
    }

    /// <summary>Lays every panel out again in the next frame.</summary>
    public sealed class DeferredPanelLayoutRunner : Component
    {
        Node? panelLayer;

        public static void Schedule(Node? layer)
        {
            if (layer != null)
                new Node("LudoMivelDeferredPanelLayout").Add<DeferredPanelLayoutRunner>(it => it.panelLayer = layer);
        }

        protected override void OnStart() => Run(LayOut());

        IEnumerator LayOut()
        {
            yield return null;
            LudoMivelAAAHomePanelLayoutRuntime.RefreshAllUnderPanelLayer(panelLayer);
            Node.Destroy();
        }
    }
}
