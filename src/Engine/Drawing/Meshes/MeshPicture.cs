using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>A graphic drawn in white, which a mesh then shows in the colours of its vertices.</summary>
sealed class MeshPicture
{
    const int Cells = 16;
    readonly uint[] pixels;
    readonly int width, height;

    MeshPicture(uint[] pixels, int width, int height)
    {
        this.pixels = pixels;
        this.width = width;
        this.height = height;
    }

    /// <summary>The drawing of a graphic that is no mesh, for its effects to rewrite.</summary>
    public static MeshImage ImageOf(Graphic graphic) => new(graphic, (mesh, scale) => Fill(mesh, graphic, scale));

    /// <summary>Lays a grid over all that a graphic draws, fine enough for colours to change on the way.</summary>
    static void Fill(Mesh mesh, Graphic graphic, float scale)
    {
        var (box, reach) = (graphic.Box.Rect, graphic.Reach);
        if (scale > 0) mesh.Picture = Take(graphic, box, reach, scale);
        for (var row = 0; row <= Cells; row++)
            for (var column = 0; column <= Cells; column++)
            {
                var share = new Vector2(column, row) / Cells;
                var shown = new Vector2(share.X, 1 - share.Y) * reach.Size * scale;
                var corner = mesh.Add(reach.Min + share * reach.Size, graphic.Color, shown);
                if (row == 0 || column == 0) continue;
                mesh.Join(corner - Cells - 2, corner - Cells - 1, corner);
                mesh.Join(corner - Cells - 2, corner, corner - 1);
            }
    }

    /// <summary>A colour seen through the pixel at a point.</summary>
    public uint Through(uint color, Vector2 point)
    {
        var (x, y) = ((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y));
        if (x < 0 || y < 0 || x >= width || y >= height) return 0;
        var pixel = pixels[y * width + x];
        return Part(color, pixel, 0) | Part(color, pixel, 8) | Part(color, pixel, 16) | Part(color, pixel, 24);
    }

    static uint Part(uint color, uint pixel, int shift) =>
        ((color >> shift & 255) * (pixel >> shift & 255) + 127) / 255 << shift;

    static MeshPicture Take(Graphic graphic, Rect box, Rect reach, float scale)
    {
        var info = new SKImageInfo((int)MathF.Ceiling(reach.Width * scale), (int)MathF.Ceiling(reach.Height * scale),
            SKColorType.Bgra8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(box.Min.X - reach.Min.X, reach.Max.Y - box.Max.Y);
        graphic.Draw(surface.Canvas, new Ink(Color.White, InkKind.Flat));
        surface.Canvas.Flush();
        using var drawn = surface.PeekPixels();
        return new MeshPicture(MemoryMarshal.Cast<byte, uint>(drawn.GetPixelSpan()).ToArray(), info.Width, info.Height);
    }
}
