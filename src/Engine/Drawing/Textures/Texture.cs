using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Pixels that pictures show. Rows count from the bottom.</summary>
public sealed class Texture : Entity
{
    /// <summary>More than any phone's camera makes.</summary>
    public const long MostPixels = 52_000_000;

    static readonly SKSamplingOptions Smoothly = new(SKFilterMode.Linear, SKMipmapMode.Nearest);
    static readonly SKSamplingOptions Hard = new(SKFilterMode.Nearest);
    readonly TextureImages images;

    /// <summary>Takes over an image, which is released with this texture.</summary>
    public Texture(SKImage image, string name = "") : this(new TextureImages(image, null), name) { }

    /// <summary>A drawing stays sharp however large it is shown.</summary>
    public Texture(Artwork artwork, string name = "") : this(new TextureImages(null, artwork), name) { }

    Texture(TextureImages images, string name)
    {
        this.images = images;
        Name = name;
        Width = images.Width;
        Height = images.Height;
    }

    public string Name { get; set; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>False shows every pixel as a hard square.</summary>
    public bool Smooth { get; init; } = true;

    /// <summary>
    /// From the bytes of a PNG, JPEG, WebP or GIF file; null when they are none, or too large a picture.
    /// </summary>
    public static Texture? Decode(ReadOnlySpan<byte> file, string name = "")
    {
        var pixels = IsBearable(file) ? SKImage.FromEncodedData(file)?.ToRasterImage(ensurePixelData: true) : null;
        return pixels is null ? null : new Texture(pixels, name);
    }

    /// <summary>A small file can unpack to any size, so its head is read first.</summary>
    public static bool IsBearable(ReadOnlySpan<byte> file) =>
        !file.IsEmpty && SKBitmap.DecodeBounds(file) is var head && (long)head.Width * head.Height <= MostPixels;

    /// <summary>From colours row by row, the lowest row first.</summary>
    public static Texture FromPixels(
        int width, int height, ReadOnlySpan<Color> pixels, string name = "", bool smooth = true)
    {
        ArgumentOutOfRangeException.ThrowIfNotEqual(pixels.Length, width * height);
        var bytes = new byte[width * height * 4];
        for (var i = 0; i < pixels.Length; i++)
        {
            var place = ((height - 1 - i / width) * width + i % width) * 4;
            var color = (SKColor)pixels[i];
            bytes[place] = Multiplied(color.Blue, color.Alpha);
            bytes[place + 1] = Multiplied(color.Green, color.Alpha);
            bytes[place + 2] = Multiplied(color.Red, color.Alpha);
            bytes[place + 3] = color.Alpha;
        }
        var info = new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        return new Texture(SKImage.FromPixelCopy(info, bytes), name) { Smooth = smooth };
    }

    /// <summary>Asks a recipe for the colour of every pixel by its column and row.</summary>
    public static Texture Paint(
        int width, int height, Func<int, int, Color> recipe, string name = "", bool smooth = true)
    {
        var pixels = new Color[width * height];
        for (var i = 0; i < pixels.Length; i++) pixels[i] = recipe(i % width, i / width);
        return FromPixels(width, height, pixels, name, smooth);
    }

    /// <summary>All colours row by row, the lowest row first.</summary>
    public Color[] ReadPixels()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        images.Whole.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, 0, 0);
        var bytes = bitmap.GetPixelSpan();
        var pixels = new Color[Width * Height];
        for (var i = 0; i < pixels.Length; i++)
        {
            var c = bytes.Slice(((Height - 1 - i / Width) * Width + i % Width) * 4, 4);
            pixels[i] = Color.Bytes(c[2], c[1], c[0], c[3]);
        }
        return pixels;
    }

    /// <summary>A copy of a part, in pixels from the lower left corner, scaled to a size.</summary>
    public Texture Copy(Rect area, int width, int height, string name = "")
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        surface.Canvas.DrawImage(images.Whole, FromTop(area), new SKRect(0, 0, width, height), Sampling, null);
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
        App.Frame.Redraw();
        images.Dispose();
    }

    public override string ToString() => Name;

    /// <summary>Draws it into a rectangle of the canvas, multiplied by a colour.</summary>
    public void Draw(SKCanvas canvas, SKRect into, Color color) =>
        Draw(canvas, new Rect(0, 0, Width, Height), into, color);

    /// <summary>Draws a part, in pixels from the lower left corner, into a rectangle of the canvas.</summary>
    internal void Draw(SKCanvas canvas, Rect area, SKRect into, Color color)
    {
        var source = FromTop(area);
        var (image, times) = images.At(into.Width / source.Width * Scale(canvas));
        source = new SKRect(source.Left * times, source.Top * times, source.Right * times, source.Bottom * times);
        var paint = Paint(ref image, color);
        canvas.DrawImage(image, source, into, Sampling, paint);
    }

    /// <summary>Draws the parts of a lattice, every second one stretched.</summary>
    internal void Draw(SKCanvas canvas, SKLattice lattice, SKRect into, Color color)
    {
        var image = images.Whole;
        var paint = Paint(ref image, color);
        canvas.DrawImageLattice(image, lattice, into, Smooth ? SKFilterMode.Linear : SKFilterMode.Nearest, paint);
    }

    SKPaint Paint(ref SKImage image, Color color)
    {
        SKColor full = color.WithAlpha(1);
        if (full == SKColors.White) return Brush.Fade(color.A);
        if (images.Tinted(image, full) is not { } tinted) return Brush.Tint(color);
        image = tinted;
        return Brush.Fade(color.A);
    }

    static float Scale(SKCanvas canvas)
    {
        var m = canvas.TotalMatrix;
        return MathF.Sqrt(m.ScaleX * m.ScaleX + m.SkewY * m.SkewY);
    }

    SKSamplingOptions Sampling => Smooth ? Smoothly : Hard;

    SKRect FromTop(Rect area) => new(area.X, Height - area.Max.Y, area.Max.X, Height - area.Y);

    byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        using var data = images.Whole.Encode(format, quality);
        return data.ToArray();
    }

    static byte Multiplied(byte channel, byte alpha) => (byte)((channel * alpha + 127) / 255);
}
