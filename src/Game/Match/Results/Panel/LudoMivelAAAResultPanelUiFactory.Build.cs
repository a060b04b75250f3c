/*
 * Creates a whole result panel in code. Build takes the given canvas or makes one and passes its
 * node to BuildIntoParent, which adds the background, the scroll area and the sections in that
 * order. TryBindRefs comes after them because it finds them by path, and the controller comes
 * after that because it is initialized with the refs. The names given here have to agree with
 * PanelPath.
 */
namespace LudoMivel.Game;

// A panel from nothing: what fills the screen around the sections.
public static partial class LudoMivelAAAResultPanelUiFactory
{
    /// <summary>A panel on the given canvas, or on one of its own.</summary>
    public static (UiRefs Refs, Node CanvasRoot) Build(Canvas? host = null)
    {
        var root = host?.Node ?? CreateCanvasRoot();
        return (BuildIntoParent(root, ""), root);
    }

    public static UiRefs BuildIntoParent(Node parent, string panelName)
    {
        var root = new Node(panelName.Or(LudoMivelAAAGameplayCleanResultPanelHierarchyMode.PanelObjectName), parent);
        root.Box.Stretch();
        root.Add<FadeGroup>();
        BuildSceneBackground(root);
        BuildSections(BuildScrollPanel(root));
        // Scroll, Viewport, Content and Panel all stand below the root by now, so refs is not null
        // whatever the answer is.
        TryBindRefs(root, out var refs);
        root.Add<LudoMivelAAAResultPanelController>().Initialize(refs!);
        root.Add<LudoMivelAAAResultPanelLayoutDriver>();
        return refs!;
    }

    static Node CreateCanvasRoot()
    {
        return new Node("LudoMivelAAAResultCanvas").Layered(CanvasOrders.ResultPanel);
    }

    static void BuildSceneBackground(Node root)
    {
        var background = Part(root, "Background", Bg0).Spanning(0, 0, 1, 1);
        background.Get<Picture>()!.TakesHits = true;
        Part(background, "BgGradient").Spanning(0, 0, 1, 1).Add<LudoMivelAAAHomeVerticalGradient>(gradient =>
            (gradient.TopColor, gradient.BottomColor, gradient.TakesHits) = (Bg1, Bg0, false));
        BuildBackgroundGrid(background);
        // Anchors below 0 and above 1 let the glow run past the edges, here by 0.12 of the width
        // and 0.04 of the height.
        Part(root, "GlowGold", new(1, 0.84f, 0, 0.055f)).Spanning(-0.12f, 0.78f, 0.43f, 1.04f);
        Part(root, "GlowCyan", new(0.03f, 0.91f, 0.79f, 0.04f)).Spanning(0.57f, 0.8f, 1.08f, 1.04f);
    }

    static void BuildBackgroundGrid(Node background)
    {
        var grid = Part(background, "SubtleGrid").Spanning(0, 0, 1, 1);
        // Counting from 1 to 11 splits the height into twelve bands and puts no line on an edge.
        // Both anchors are equal, so a line has no thickness until SetHeight gives it one.
        for (var i = 1; i < 12; i++)
            Part(grid, $"GridH_{i}", Color.White.WithAlpha(0.018f))
                .Spanning(0, i / 12f, 1, i / 12f).Box.SetHeight(1);
        for (var i = 1; i < 8; i++)
            Part(grid, $"GridV_{i}", Color.White.WithAlpha(0.014f))
                .Spanning(i / 8f, 0.18f, i / 8f, 1).Box.SetWidth(1);
    }

    /// <summary>Answers the object that the sections stand in.</summary>
    static Node BuildScrollPanel(Node root)
    {
        var scroll = Part(root, "Scroll", Color.Clear).Spanning(0, 0, 1, 1);
        // The picture is invisible but takes hits, so a drag that starts between the cards still
        // reaches the scroll view.
        scroll.Get<Picture>()!.TakesHits = true;
        var viewport = Part(scroll, "Viewport").Spanning(0, 0, 1, 1);
        viewport.Add<ClipRect>();
        var content =
            viewport.Topped("Content", 0).Column(S(10), Alignment.Top).Padded(Si(14), Si(22), Si(14), Si(28));
        content.Fitted();
        scroll.Add<ScrollView>(view => (view.Viewport, view.Content, view.Horizontal, view.Movement) =
            (viewport.Box, content.Box, false, ScrollMovement.Clamped));
        var panel = Part(content, "Panel", PanelFill, PanelBorder)
            .Column(S(12), Alignment.Top).Padded(Si(14), Si(18), Si(14), Si(14));
        ApplyShadow(panel, Color.Black.WithAlpha(0.46f), 0, -S(12));
        panel.Wide(S(362)).GetOrAdd<LayoutHint>().MinHeight = S(760);
        return panel;
    }
}
