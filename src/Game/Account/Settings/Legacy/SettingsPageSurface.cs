/*
 * Draws a rounded card whose fill and rim follow two flags; setting either goes through Set.
 */
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Game.Legacy;

/// <summary>The raised card of the older settings pages; shown in "Legacy.Settings.Device".</summary>
public class SettingsPageSurface : SurfaceGraphic, IButtonFill
{
    public bool Gold { get; set => Set(ref field, value); }

    public bool Selected { get; set => Set(ref field, value); }

    public Color Fill => Gold ? GoldTop : NavyTop;

    protected virtual (float Radius, float Depth) Relief => (28, 0.45f);

    /// <summary>
    /// Selected changes only the rim, Gold the fill too. The radius is a fifth of the shorter side,
    /// up to 28: a side of 100 gives 20, and from 140 on it stays 28.
    /// </summary>
    protected override SurfaceLook Shown =>
        new(Fill, Gold ? GoldBottom : NavyBottom, Gold || Selected ? GoldRim : BlueRim,
        Math.Min(0.2f * Math.Min(Box.Width, Box.Height), Relief.Radius), Relief.Depth);
}
