/*
 * Supplies the looks that a SurfaceGraphic can pass on to its drawing: three flat ones from the
 * app's palette, and a button variant of each that differs only in depth.
 */
namespace LudoMivel.Game;

/// <summary>The colours and the depth of a drawn surface. Only one of depth 0 throws the plain shadow.</summary>
public readonly record struct SurfaceLook(
    Color Top, Color Bottom, Color Rim, float Radius, float Depth = 0, float Shadow = 0)
{
    public static readonly SurfaceLook Navy = new(
        AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom, AppVisualPalette.BlueRim, AppVisualPalette.CornerRadius);

    public static readonly SurfaceLook Gold = new(
        AppVisualPalette.GoldTop, AppVisualPalette.GoldBottom, AppVisualPalette.GoldRim, AppVisualPalette.CornerRadius);

    public static readonly SurfaceLook Danger = new(
        AppVisualPalette.DangerTop, AppVisualPalette.DangerBottom, AppVisualPalette.DangerRim,
        AppVisualPalette.CornerRadius);

    /// <summary>
    /// Static fields are set in the order they are written, so these stay below the three they
    /// copy; above them they would copy a look with radius 0.
    /// </summary>
    public static readonly SurfaceLook
        NavyButton = Navy with { Depth = AppVisualPalette.ActionDepth },
        GoldButton = Gold with { Depth = AppVisualPalette.ActionDepth },
        DangerButton = Danger with { Depth = AppVisualPalette.ActionDepth };
}
