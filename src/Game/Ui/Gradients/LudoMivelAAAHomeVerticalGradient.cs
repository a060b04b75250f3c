using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Fills its rectangle with two colours, from top to bottom, whatever its own colour is.</summary>
[Order(-1000)]
public sealed class LudoMivelAAAHomeVerticalGradient : Graphic
{
    readonly GradientDrawing drawing = new();

    public Color TopColor { get; set => Set(ref field, value); } = new(0.071f, 0.071f, 0.09f);

    public Color BottomColor { get; set => Set(ref field, value); } = new(0.035f, 0.035f, 0.051f);

    protected override void Draw(SKCanvas canvas, in Ink ink) =>
        drawing.Draw(canvas, Box.Size, GradientLook.Down(Box.Size, TopColor, BottomColor), ink);
}
