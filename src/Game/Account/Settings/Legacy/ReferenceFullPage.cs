/*
 * Fits a page to the safe area in each late update: the rows are scaled through RowFitting and the
 * artwork is spread over the canvas, cropped to the screen's shape.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// A page that fills the safe area without scrolling. <see cref="DesignFrame"/> replaced it; shown in
/// "Legacy.Settings.Reference".
/// </summary>
[Order(60000)]
public sealed class ReferenceFullPage : Component
{
    static readonly RowFitting Fitting = new(Bottom: 32, GapShare: 0.014f, WidestGap: 28, LargestScale: 1.3f);

    [MayBeEmpty] public Box? artwork;
    public ScrollView overviewScroll = null!;
    /// <summary>
    /// Must be as long as preferredRowHeights, matched by index, or the rows are left unfitted.
    /// </summary>
    public Box[] overviewRows = [];
    public float[] preferredRowHeights = [];

    public void Apply()
    {
        HomePrototypeLayout.PhysicalSafe(Box);
        FitOverview();
        HomePrototypeLayout.CanvasBounds(artwork);
        if (artwork?.Node.Get<TexturePicture>() is not { Texture: { } texture } picture) return;
        // Screen shape over texture shape. At 1.25 the full width and the middle 0.8 of the height
        // are shown, from 0.1 up; at 0.5 the middle half of the width.
        var wider = App.Screen.Size.X / Math.Max(1, App.Screen.Size.Y) / texture.Width * texture.Height;
        var shown = Vector2.Min(new(wider, 1 / wider), Vector2.One);
        picture.Source = new((Vector2.One - shown) / 2, shown);
    }

    public void FitOverview() => Fitting.Fit(overviewScroll, overviewRows, preferredRowHeights);

    protected override void OnLateUpdate() => Apply();
}
