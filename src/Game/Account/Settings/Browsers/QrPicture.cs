using ZXing;

namespace LudoMivel.Game;

/// <summary>Reads a QR code from a picture file.</summary>
public static class QrPicture
{
    const float LongestSide = 2000;

    /// <summary>None when the file cannot be read or shows no code.</summary>
    public static string? Read(string path)
    {
        if (Open(path) is not { } whole) return null;
        var scale = Math.Min(1, LongestSide / Math.Max(whole.Width, whole.Height));
        var (width, height) = (Math.Max(1, (int)(whole.Width * scale)), Math.Max(1, (int)(whole.Height * scale)));
        var small = whole.Copy(new(0, 0, whole.Width, whole.Height), width, height);
        var pixels = small.ReadPixels();
        small.Destroy();
        whole.Destroy();

        // The lowest row comes first, and what is transparent counts as white.
        var grey = new byte[pixels.Length];
        for (var i = 0; i < grey.Length; i++)
        {
            var (red, green, blue, alpha) = pixels[(height - 1 - i / width) * width + i % width];
            grey[i] = (byte)(255 * float.Lerp(1, (red + green + blue) / 3, alpha));
        }
        return Decode(isPure: false) ?? Decode(isPure: true);

        // Looked for as in a photo, one clean code in some hundred is missed.
        string? Decode(bool isPure) => new BarcodeReaderGeneric
        {
            Options = { TryHarder = true, PureBarcode = isPure, PossibleFormats = [BarcodeFormat.QR_CODE] },
        }.Decode(grey, width, height, RGBLuminanceSource.BitmapFormat.Gray8)?.Text;
    }

    static Texture? Open(string path)
    {
        try
        {
            return Texture.Decode(File.ReadAllBytes(path));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
