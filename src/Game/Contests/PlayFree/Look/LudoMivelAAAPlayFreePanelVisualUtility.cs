namespace LudoMivel.Game;

/// <summary>The Play Free panel's bare structure, and when its layout may be changed.</summary>
public static class LudoMivelAAAPlayFreePanelVisualUtility
{
    static readonly PerRun<bool> Polishes = new(() => false);

    /// <summary>Lets the layout be repaired in the running app.</summary>
    public static bool ApplyRuntimeLayoutPolish { get => Polishes.Value; set => Polishes.Value = value; }

    public static bool RespectAuthoredLayoutAtRuntime => App.IsRunning && !ApplyRuntimeLayoutPolish;

    public static bool LayoutMutationRolledBack => RespectAuthoredLayoutAtRuntime;

    public static void ApplyAuthoredStructuralBake(Node? panel)
    {
        if (LayoutMutationRolledBack || panel == null) return;
        PlayFreeFrame.Skeleton(panel);
        PlayFreeRulesPage.Build(panel);
    }

    /// <summary>Readies the rules page to lie over all of the panel and take its taps; its caller shows it.</summary>
    public static void EnsureRulesOverlaySorting(Node? panel)
    {
        if (panel == null) return;
        if (panel.MaybeBelow(PlayFreeRulesPage.Name) is null)
        {
            Log.Warning($"[PlayFree] {PlayFreeRulesPage.Name} missing — creating minimal overlay host.");
            panel.Item(PlayFreeRulesPage.Name).Hidden().Tint(Color.Hex("#070706"), takesHits: true);
        }
        var page = panel.FindBelow(PlayFreeRulesPage.Name)!;
        page.Box.Stretch().Scale = Vector2.One;
        page.MoveLast();
        var canvas = page.GetOrAdd<Canvas>();
        (canvas.HasOwnOrder, canvas.Order) = (true, ResolveRulesOverlaySortingOrder(page));
        page.GetOrAdd<HitTester>();
        page.Get<FadeGroup>()?.SetShown(true);
    }

    public static int ResolveRulesOverlaySortingOrder(Node page)
    {
        for (var above = page.Parent; above is not null; above = above.Parent)
            if (above.Get<Canvas>() is { HasOwnOrder: true } canvas)
                return Math.Max(canvas.Order + 10, CanvasOrders.SheetOverRoute);
        return CanvasOrders.SheetOverRoute;
    }
}
