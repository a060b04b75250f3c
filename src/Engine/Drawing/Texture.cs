using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Pixels that pictures show. Rows count from the bottom.</summary>
public sealed class Texture : Entity
{
    static readonly SKSamplingOptions Smoothly = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    static readonly SKSamplingOptions Hard = new(SKFilterMode.Nearest);

    /// <summary>Takes over an image, which is released with this texture.</summary>
    public Texture(SKImage image, string name = "")
    {
        Image = image;
        Name = name;
    }

    public string Name { get; set; }

    public int Width => Image.Width;

    public int Height => Image.Height;

    /// <summary>False shows every pixel as a hard square.</summary>
    public bool Smooth { get; init; } = true;

    /// <summary>For drawing; gone when the texture is destroyed.</summary>
    public SKImage Image { get; }

    public SKSamplingOptions Sampling => Smooth ? Smoothly : Hard;

    /// <summary>From the bytes of a PNG, JPEG, WebP or GIF file; null when they are none.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file, string name = "")
    {
        var pixels = SKImage.FromEncodedData(file)?.ToRasterImage(ensurePixelData: true);
        return pixels is null ? null : new Texture(pixels, name);
    }

    /// <summary>From colours row by row, the lowest row first.</summary>
    public static Texture FromPixels(int width, int height, ReadOnlySpan<Color> pixels, string name = "", bool smooth = true)
    {
        ArgumentOutOfRangeException.ThrowIfNotEqual(pixels.Length, width * height);
        var bytes = new byte[width * height * 4];
        for (var i = 0; i < pixels.Length; i++)
        {
            var place = ((height - 1 - i / width) * width + i % width) * 4;
            var color = (SKColor)pixels[i];
            bytes[place] = Multiplied(color.Red, color.Alpha);
            bytes[place + 1] = Multiplied(color.Green, color.Alpha);
            bytes[place + 2] = Multiplied(color.Blue, color.Alpha);
            bytes[place + 3] = color.Alpha;
        }
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        return new Texture(SKImage.FromPixelCopy(info, bytes), name) { Smooth = smooth };
    }

    /// <summary>Asks a recipe for the colour of every pixel by its column and row.</summary>
    public static Texture Paint(int width, int height, Func<int, int, Color> recipe, string name = "", bool smooth = true)
    {
        var pixels = new Color[width * height];
        for (var i = 0; i < pixels.Length; i++) pixels[i] = recipe(i % width, i / width);
        return FromPixels(width, height, pixels, name, smooth);
    }

    /// <summary>All colours row by row, the lowest row first.</summary>
    public Color[] ReadPixels()
    {
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var bitmap = new SKBitmap(info);
        Image.ReadPixels(info, bitmap.GetPixels(), info.RowBytes, 0, 0);
        var bytes = bitmap.GetPixelSpan();
        var pixels = new Color[Width * Height];
        for (var i = 0; i < pixels.Length; i++)
        {
            var c = bytes.Slice(((Height - 1 - i / Width) * Width + i % Width) * 4, 4);
            pixels[i] = Color.Bytes(c[0], c[1], c[2], c[3]);
        }
        return pixels;
    }

    /// <summary>A copy of a part, in pixels from the lower left corner, scaled to a size.</summary>
    public Texture Copy(Rect area, int width, int height, string name = "")
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.DrawImage(Image, FromTop(area), new SKRect(0, 0, width, height), Sampling);
        return new Texture(surface.Snapshot(), name) { Smooth = Smooth };
    }

    /// <summary>A copy of the largest part in the middle that has the shape of the given size, scaled to it.</summary>
    public Texture CopyMiddle(int width, int height, string name = "")
    {
        var scale = Math.Min((float)Width / width, (float)Height / height);
        float w = width * scale, h = height * scale;
        return Copy(new Rect((Width - w) / 2, (Height - h) / 2, w, h), width, height, name);
    }

    public byte[] ToPng() => Encode(SKEncodedImageFormat.Png, 100);

    public byte[] ToJpeg(int quality) => Encode(SKEncodedImageFormat.Jpeg, quality);

    /// <summary>Releases the pixels; pictures that still show them become plain rectangles.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        Life.DestroyNow(this);
        Image.Dispose();
    }

    /// <summary>A part counted from the bottom as the rectangle that drawing counts from the top.</summary>
    internal SKRect FromTop(Rect area) => new(area.X, Height - area.Max.Y, area.Max.X, Height - area.Y);

    public override string ToString() => Name;

    byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        using var data = Image.Encode(format, quality);
        return data.ToArray();
    }

    static byte Multiplied(byte channel, byte alpha) => (byte)((channel * alpha + 127) / 255);
}
