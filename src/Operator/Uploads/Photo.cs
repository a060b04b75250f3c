using SkiaSharp;

namespace LudoMivel.Operator;

/// <summary>Of a stranger's file only the pixels are kept: not where it was taken, nor what hides in it.</summary>
public sealed class Photo
{
    /// <summary>Asked of the header, before a small file can claim a large memory.</summary>
    const long MostPixels = 25_000_000;

    const int Quality = 88;

    Photo(byte[] jpeg) => Jpeg = jpeg;

    public byte[] Jpeg { get; }

    /// <summary>The picture drawn anew, upright and no larger than asked. A large one takes seconds.</summary>
    public static Photo Redraw(byte[] file, int longestSide)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec?.EncodedFormat is not
            (SKEncodedImageFormat.Jpeg or SKEncodedImageFormat.Png or SKEncodedImageFormat.Webp)) throw NoPicture();
        if ((long)codec.Info.Width * codec.Info.Height > MostPixels)
            throw new Refusal(400, "PICTURE_TOO_LARGE", "This picture is too large. Choose a smaller one.");

        // Drawing alone would pass over a file that ends halfway.
        if (codec.GetPixels(out _) != SKCodecResult.Success) throw NoPicture();

        using var image = SKImage.FromEncodedData(data);
        var scale = Math.Min(1f, (float)longestSide / Math.Max(image.Width, image.Height));
        int Scaled(int side) => Math.Max(1, (int)MathF.Round(side * scale));
        var size = new SKImageInfo(Scaled(image.Width), Scaled(image.Height));
        using var surface = SKSurface.Create(size);
        surface.Canvas.Clear(SKColors.White);
        surface.Canvas.DrawImage(image, size.Rect, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var drawn = surface.Snapshot();
        using var jpeg = drawn.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return new(jpeg.ToArray());
    }

    public static Refusal NoPicture() => new(400, "INVALID_PICTURE", "This is not a JPEG, PNG or WebP picture.");

    public static Refusal TooMany() => new(429, "TOO_MANY_PICTURES", "You have sent too many pictures.");
}
