namespace LudoMivel.Game;

/// <summary>The reckoning with colours that the passes share.</summary>
static class ColorSums
{
    public static float Luminance(this Color color) => 0.2126f * color.R + 0.7152f * color.G + 0.0722f * color.B;

    public static float ChannelSum(this Color color) => color.R + color.G + color.B;

    /// <summary>Lighter or darker at the same alpha.</summary>
    public static Color Times(this Color color, float factor) => (color * factor).WithAlpha(color.A).Clamped();

    public static Color Clamped(this Color color) => new(
        Math.Clamp(color.R, 0, 1), Math.Clamp(color.G, 0, 1), Math.Clamp(color.B, 0, 1), Math.Clamp(color.A, 0, 1));
}
