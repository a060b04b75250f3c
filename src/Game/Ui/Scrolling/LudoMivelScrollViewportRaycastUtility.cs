namespace LudoMivel.Game;

/// <summary>Decides by its name whether a scroll view catches drags all over or lets taps through.</summary>
public static class LudoMivelScrollViewportRaycastUtility
{
    const string Viewport = "Viewport";

    static readonly string[] ClickThroughScrollNames = ["HomeScroll"];

    /// <summary>Those that none of the endings covers.</summary>
    static readonly string[] PreserveDragScrollNames =
    [
        "Scroll", "SupportTopicScroll", "SupportFunctionalSubPanel_OpenTicketScroll", "PlayFreeAcademyV3RulesScroll",
        "ClassicScroll", "EliteScroll",
    ];

    static readonly string[] PreserveDragEndings =
    [
        "BodyScroll", "ListScroll", "PanelScroll", "OuterScroll", "MessagesScroll", "OverlayScroll", "OverviewScroll",
        "DepositScroll", "WithdrawScroll",
    ];

    public static bool IsClickThroughScroll(Node? node) => node != null
        && (ClickThroughScrollNames.Contains(node.Name)
            || (node.Name == Viewport && IsClickThroughScroll(node.Parent)));

    public static bool ShouldPreserveDragReceivers(Node? node)
    {
        if (node == null) return false;
        if (node.Name == Viewport) return ShouldPreserveDragReceivers(node.Parent);
        return PreserveDragScrollNames.Contains(node.Name) || node.Name.EndsInAny(PreserveDragEndings)
            || node.Name.HoldsAny("ChatMessages");
    }

    public static void EnsureScrollDragReceivers(ScrollView? scroll)
    {
        if (scroll == null) return;
        CatchDragsUnseen(scroll.Node);
        scroll.Viewport ??= scroll.Node.MaybeChild(Viewport)?.Box;
        if (scroll.Viewport?.Node is not { } viewport) return;
        var face = viewport.Get<Picture>() ?? viewport.Add<Picture>(added => added.Color = Color.Clear);
        if (face.Color.A <= 0.001f) face.Color = Color.Black.WithAlpha(0.002f);
        face.TakesHits = true;
    }

    public static void EnsureNamedScrollDragReceivers(Node? root, IEnumerable<string>? scrollNames)
    {
        foreach (var scroll in Named(root, scrollNames)) EnsureScrollDragReceivers(scroll);
    }

    public static void FixTransparentViewportClickBlockers(Node? root)
    {
        if (root == null) return;
        foreach (var scroll in root.AllBelow<ScrollView>(inactive: true))
        {
            if (ShouldPreserveDragReceivers(scroll.Node)) EnsureScrollDragReceivers(scroll);
            else if (scroll.Node.GetAbove<IScreenOwner>(inactive: true) is null)
            {
                LetTapsThrough(scroll.Node, upToAlpha: 0.01f);
                LetTapsThrough(scroll.Viewport?.Node, upToAlpha: 0.01f);
            }
        }
    }

    public static void FixKnownHomeSceneClickBlockers(Node? homeRoot)
    {
        if (homeRoot == null) return;
        FixTransparentViewportClickBlockers(homeRoot);
        LetTapsThrough(
            homeRoot.MaybeChild("AAAHomeContent")?.MaybeChild("HomeScroll")?.MaybeChild(Viewport), upToAlpha: 0.05f);
        LudoMivelScrollRectEnsureUtility.EnsureInteractiveScrollsUnder(homeRoot, expandContent: false);
    }

    internal static void CatchDragsUnseen(Node node)
    {
        var face = node.GetOrAdd<Picture>();
        (face.Color, face.TakesHits) = (Color.Clear, true);
    }

    internal static IEnumerable<ScrollView> Named(Node? root, IEnumerable<string>? names) =>
        root == null || names is null
            ? []
            : names.Where(name => !string.IsNullOrWhiteSpace(name))
                .Select(name => root.MaybeBelow(name)?.Get<ScrollView>()).OfType<ScrollView>();

    static void LetTapsThrough(Node? node, float upToAlpha)
    {
        if (node?.Get<Picture>() is { } face && face.Color.A <= upToAlpha) face.TakesHits = false;
    }
}
