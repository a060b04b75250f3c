namespace LudoMivel.Game;

/// <summary>The flags beside the names on the matching page: the same as in a result.</summary>
public static class MatchflowFlags
{
    public static string Normalize(string? raw) => ResultCountryFlags.Normalize(raw);

    public static Texture? Load(string? raw) => ResultCountryFlags.Load(raw);

    public static void Apply(TexturePicture image, string? code) => ResultCountryFlags.Apply(image, code);
}
