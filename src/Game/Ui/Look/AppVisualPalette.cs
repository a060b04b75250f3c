/*
 * Holds fixed colours and sizes in one place, with no logic. Navy, gold and danger each have a top
 * and a bottom shade, with a rim colour to go with them.
 */
namespace LudoMivel.Game;

/// <summary>The app's colours.</summary>
public static class AppVisualPalette
{
    public static readonly Color NavyTop = Color.Hex("#17314E");
    public static readonly Color NavyBottom = Color.Hex("#081527");
    public static readonly Color BlueRim = Color.Hex("#486B9A");
    public static readonly Color GoldTop = Color.Hex("#FFE49A");
    public static readonly Color GoldBottom = Color.Hex("#DAB253");
    public static readonly Color GoldRim = Color.Hex("#FFDA79");
    public static readonly Color Text = Color.Hex("#F9FBFF");
    public static readonly Color Muted = Color.Hex("#CDD9E9");
    /// <summary>
    /// Must stay below NavyBottom: static fields are set in the order they are written, and above
    /// it this would copy an unset colour.
    /// </summary>
    public static readonly Color Ink = NavyBottom;
    public static readonly Color DangerTop = Color.Hex("#3B1C2A");
    public static readonly Color DangerBottom = Color.Hex("#1C0D1A");
    public static readonly Color DangerRim = Color.Hex("#F94E5E");
    /// <summary>
    /// Partly transparent, so what lies beneath still shows through.
    /// </summary>
    public static readonly Color ModalScrim = new(0.015f, 0.03f, 0.07f, 0.56f);

    public const float CornerRadius = 28;
    public const float SurfaceDepth = 0.45f;
    public const float ActionDepth = 0.55f;
}
