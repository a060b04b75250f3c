using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The outline of a camera.</summary>
public sealed class ProfileSetupCameraGraphic : Graphic
{
    const float Grid = 24;

    static readonly SKPath Camera = new IconPath().Shape(3, 7, 7, 7, 9, 4, 15, 4, 17, 7, 21, 7, 21, 20, 3, 20)
        .Circle(12, 13, 4);

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        canvas.Translate(Box.Width / 2, Box.Height / 2);
        canvas.Scale(Math.Min(Box.Width, Box.Height) / Grid);
        canvas.Translate(-Grid / 2, -Grid / 2);
        new IconPen(canvas, ink).Line(Camera, 1.8f, Color);
    }
}
