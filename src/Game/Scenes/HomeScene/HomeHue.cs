namespace LudoMivel.Game;

/// <summary>The colours of one of home's cards: its face from top to bottom, and the light on it.</summary>
sealed record HomeHue(Color Top, Color Bottom, Color Light)
{
    public static readonly HomeHue
        Red = Of("#A8283F", "#3A0C24", "#FF9AA6"), Blue = Of("#1D66C9", "#0B2160", "#8CC4FF"),
        Gold = Of("#8F621A", "#33200C", "#FFDA79"), Green = Of("#16845A", "#07322C", "#86E9B4"),
        Violet = Of("#6136B8", "#1E1256", "#C8ACFF"), Steel = Of("#24699B", "#0B2340", "#92D5F7"),
        Navy = Of("#1F4068", "#0C1D36", "#7FA6D6");

    public Color Rim => Top.Blend(Light, 0.5f);

    public SurfaceLook Look(float radius) => new(Top, Bottom, Rim, radius, Depth: 0.5f);

    static HomeHue Of(string top, string bottom, string light) =>
        new(Color.Hex(top), Color.Hex(bottom), Color.Hex(light));
}
