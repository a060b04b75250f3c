namespace LudoMivel.Game;

/// <summary>The flags that we have drawn.</summary>
public static class CountryFlags
{
    const string Folder = "LudoMivelCountryFlags/";

    public static Sprite? Globe => Art.Sprite(Folder + "intl");

    /// <summary>Null for a country without one.</summary>
    public static Sprite? Of(string code) =>
        Folder + code.ToLowerInvariant() is var path && App.Resources.Artwork(path) is null ? null : Art.Sprite(path);
}
