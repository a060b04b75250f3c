/*
 * Draws a rounded gradient surface at the size of its box by handing its look to a SurfaceDrawing.
 * The look can be set whole or property by property.
 */
using LudoMivel.Engine;
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>A rounded card, pill or button face: a gradient with a rim, flat or raised like a slab.</summary>
public sealed class HomeReferenceSurface : Graphic
{
    public Color Top { get; set => Set(ref field, value); } = Color.Hex("#0F2542");
    public Color Bottom { get; set => Set(ref field, value); } = Color.Hex("#07172B");
    public Color Rim { get; set => Set(ref field, value); } = Color.Hex("#486B9A");
    public float Radius { get; set => Set(ref field, value); } = 32;
    public float Depth { get; set => Set(ref field, value); }
    public float Shadow { get; set => Set(ref field, value); }

    readonly SurfaceDrawing drawing = new();

    public SurfaceLook Look
    {
        get => new(Top, Bottom, Rim, Radius, Depth, Shadow);
        // Unpacks by position, so the order must stay that of SurfaceLook's parameters. Two
        // swapped colours or floats would still compile.
        set => (Top, Bottom, Rim, Radius, Depth, Shadow) = value;
    }

    protected override void Draw(SKCanvas canvas, in Ink ink) => drawing.Draw(canvas, Box.Size, Look, ink);
}
