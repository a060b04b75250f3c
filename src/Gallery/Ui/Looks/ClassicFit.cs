namespace LudoMivel.Gallery;

/// <summary>A Classic page that was authored loose and small, and that its driver fits into the safe area.</summary>
static class ClassicFit
{
    public static void Build()
    {
        Stage.Input();
        var canvas = Stage.Canvas("ClassicCanvas").Backed();
        canvas.Filled("SafeAreaRoot");
        var scroll = canvas.Centred("ClassicRoot", 700, 900).Centred("ClassicScroll", 500, 500);
        var view = scroll.Filled("Viewport").Clipped().Tint(Color.Clear, takesHits: true);
        var content = view.Node.Filled("Content");
        CanvasShelves.Build(content.Centred("ClassicStack", 500, 0).Column(16).Fitted().Padded(40));
        scroll.Add<ScrollView>(it => (it.Viewport, it.Content) = (view.Box, content.Box));
        canvas.Add<LudoMivelClassicSafeAreaFitDriver>();
    }
}
