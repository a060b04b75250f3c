namespace LudoMivel.Game;

/// <summary>The picture behind a screen.</summary>
public sealed record FullPhoneBackgroundSettings(Texture Artwork)
{
    public static FullPhoneBackgroundSettings? Load(string path) =>
        App.Resources.Texture(path) is { } artwork ? new(artwork) : null;
}
