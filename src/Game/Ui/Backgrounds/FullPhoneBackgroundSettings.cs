/*
 * Wraps the texture Art finds for a path; a missing picture gives null.
 */
namespace LudoMivel.Game;

/// <summary>The picture behind a screen.</summary>
public sealed record FullPhoneBackgroundSettings(Texture Artwork)
{
    public static FullPhoneBackgroundSettings? Load(string path) =>
        Art.Sprite(path) is { } artwork ? new(artwork.Texture) : null;
}
