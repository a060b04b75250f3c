namespace LudoMivel.Game;

/// <summary>The one picture of a new ticket, kept as a JPEG until the ticket is sent.</summary>
[Single]
public sealed class LudoMivelSupportScreenshotSelection : Component
{
    public const string AttachButtonName = "SupportCenterV3AttachButton";

    const int LongestSide = 1600, Quality = 82;

    public byte[]? JpegBytes { get; private set; }

    public bool HasScreenshot => JpegBytes is not null;

    public int ImageWidth { get; private set; }

    public int ImageHeight { get; private set; }

    /// <summary>Tells how it ended, in words for the player. An earlier picture outlasts a cancel.</summary>
    public void Pick(Action<string> told) => LudoMivelPhotoPickerService.PickImage(this,
        picture =>
        {
            var jpeg = picture.ToJpeg(Quality);
            Keep(jpeg is { Length: > 0 } ? jpeg : null, (picture.Width, picture.Height));
            picture.Destroy();
            told(HasScreenshot ? "Screenshot added." : "The selected screenshot could not be prepared.");
        },
        whyNot => told(whyNot.Or("Could not open the photo picker.")),
        () => told("Screenshot selection cancelled."), LongestSide);

    public void Clear() => Keep(null, default);

    public void RefreshVisual() =>
        Node.SetText(AttachButtonName, HasScreenshot ? "SCREENSHOT ADDED" : "ADD SCREENSHOT");

    void Keep(byte[]? jpeg, (int, int) size)
    {
        (JpegBytes, (ImageWidth, ImageHeight)) = (jpeg, size);
        RefreshVisual();
    }
}
