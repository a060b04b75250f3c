using LudoMivel.Engine;
using SkiaSharp;

namespace LudoMivel.Bench;

/// <summary>The crowd drawn by hand: one call for each element and copy, and nothing around them.</summary>
sealed class DirectCrowd
{
    const float Scale = Pixels.Width / 1080f;

    readonly SKPaint paint = new(), letters = new() { IsAntialias = true, Color = SKColors.White };
    readonly SKSamplingOptions sampling = new(SKFilterMode.Linear, SKMipmapMode.Nearest);
    readonly SKImage coin;
    readonly SKTextBlob[] texts;
    int time;

    public DirectCrowd(Texture texture, int elements)
    {
        coin = SKImage.FromEncodedData(texture.ToPng()).ToRasterImage(ensurePixelData: true);
        using var file = typeof(App).Assembly.GetManifestResourceStream("Roboto-Regular.ttf");
        using var font = new SKFont(SKTypeface.FromStream(file), 24) { Subpixel = true };
        texts = [.. Enumerable.Range(0, elements).Select(i => SKTextBlob.Create($"{i}", font)!)];
    }

    public void Draw(SKCanvas canvas)
    {
        time++;
        for (var i = 0; i < texts.Length; i++)
        {
            var place = Crowd.Place(i, time);
            var (x, y) = (place.X + 516, 1056 - place.Y);
            if (i % 5 == 4)
            {
                Coin(canvas, x - 1, y - 1);
                Coin(canvas, x + 1, y - 1);
                Coin(canvas, x - 1, y + 1);
                Coin(canvas, x + 1, y + 1);
            }
            if (i % 5 < 2 || i % 5 == 4) Coin(canvas, x, y);
            else
            {
                Move(canvas, x, y);
                if (i % 5 == 2) canvas.DrawRect(0, 0, 48, 48, paint);
                else canvas.DrawText(texts[i], 0, 30, letters);
            }
        }
    }

    void Coin(SKCanvas canvas, float x, float y)
    {
        Move(canvas, x, y);
        canvas.DrawImage(coin, new SKRect(0, 0, 48, 48), new SKRect(0, 0, 48, 48), sampling, paint);
    }

    static void Move(SKCanvas canvas, float x, float y) =>
        canvas.SetMatrix(new SKMatrix(Scale, 0, x * Scale, 0, Scale, y * Scale, 0, 0, 1));
}
