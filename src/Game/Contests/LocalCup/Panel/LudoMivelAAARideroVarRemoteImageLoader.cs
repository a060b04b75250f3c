namespace LudoMivel.Game;

/// <summary>Shows the sponsor's logo, or a glyph on a faint tile where there is none.</summary>
[Single]
public sealed class LudoMivelAAARideroVarRemoteImageLoader : Component
{
    const float Patience = 12;

    Picture? targetImage;
    Label? fallbackText;
    HttpCall? download;
    Texture? shown;

    public string FallbackEmoji { get; set; } = "🏆";

    public void Configure(Picture? image, Label? textFallback) =>
        (targetImage, fallbackText) = (image.OrNull() ?? targetImage, textFallback.OrNull() ?? fallbackText);

    public void Load(string? url, string? fallbackEmojiOverride = null)
    {
        var glyph = fallbackEmojiOverride.Or(FallbackEmoji);
        download = url.IsBlank() ? null : AvatarDownload.Start(url!.Trim(), call =>
        {
            if (this != null && call == download) Show(AvatarDownload.ReadWhole(call), glyph);
        }, Patience);
        if (download is null) Show(null, glyph);
    }

    protected override void OnDestroy() => shown?.Destroy();

    void Show(Texture? logo, string glyph)
    {
        if (targetImage != null)
        {
            (targetImage.Sprite, targetImage.Mode) = (logo is null ? null : new Sprite(logo), PictureMode.Simple);
            (targetImage.Color, targetImage.KeepAspect) = (Color.White.WithAlpha(logo is null ? 0.12f : 1), true);
        }
        fallbackText.OrNull()?.Text = logo is null ? glyph : "";
        shown?.Destroy();
        shown = logo;
    }
}
