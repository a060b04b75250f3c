namespace LudoMivel.Game.Legacy;

/// <summary>The pictures and sounds of <see cref="ArtLook"/>; each may be missing.</summary>
public sealed class SplashArt
{
    public Picture? BlackFade, Background, CorvanelLogo, TaglineImage, MainArtworkImage, WinRealMoneyImage;

    /// <summary>One for each brand in the row.</summary>
    public Picture?[] GlowCircles = [], Ring1 = [], Ring2 = [], BrandImages = [];

    public FadeGroup? EnterArenaGroup;
    public Label? EnterArenaText;
    public SoundSource? WyvornRoar, AmbientFire, MetalHit;
    public float InactiveBrandAlpha = 0.45f;

    /// <summary>By country code.</summary>
    public Dictionary<string, Sprite?> EditionSprites = [];

    public Picture?[] Foreground =>
        [MainArtworkImage, WinRealMoneyImage, TaglineImage, .. BrandImages, .. GlowCircles, .. Ring1, .. Ring2];

    public void SwapBrandSprite(int slot, string countryCode)
    {
        if (EditionSprites.GetValueOrDefault(countryCode) is { } sprite)
            BrandImages.ElementAtOrDefault(slot)?.Sprite = sprite;
    }
}
