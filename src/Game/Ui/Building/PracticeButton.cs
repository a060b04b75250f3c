/*
 * Keeps three looks that share corner radius and depth and differ in colours, and turns a given
 * node into a button wearing one.
 */
namespace LudoMivel.Game;

/// <summary>The raised buttons of the practice.</summary>
static class PracticeButton
{
    public static readonly SurfaceLook Gold = new(
        AppVisualPalette.GoldTop, AppVisualPalette.GoldBottom, AppVisualPalette.GoldRim, AppVisualPalette.CornerRadius,
            AppVisualPalette.ActionDepth);

    public static readonly SurfaceLook Navy = new(
        AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom, AppVisualPalette.BlueRim, AppVisualPalette.CornerRadius,
            AppVisualPalette.ActionDepth);

    public static readonly SurfaceLook Danger = new(
        AppVisualPalette.DangerTop, AppVisualPalette.DangerBottom, AppVisualPalette.DangerRim,
            AppVisualPalette.CornerRadius, AppVisualPalette.ActionDepth);

    public static Button Build(Node node, SurfaceLook look, string text = "")
    {
        // The surface must take the hits, because a caption made by Write takes none.
        var surface = node.Surface(look, takesHits: true);
        // Empty text makes no caption child; otherwise Gold gets Ink and every other look gets
        // Text.
        if (text != "")
            node.Filled("Text", 16, 0, 16)
                .Write(text, 40, Font.Bold, look == Gold ? AppVisualPalette.Ink : AppVisualPalette.Text);
        return node.Add<Button>(button => button.TargetGraphic = surface);
    }
}
