/*
 * Describes colour and picture point as planes over the pixel grid, so that each pixel costs only
 * a sum. The constructor solves for the slopes from the three corners, and At and SourceAt then
 * evaluate them for the raster.
 */
using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>The colours of a triangle at its pixels, multiplied by their alpha.</summary>
readonly struct Shade
{
    readonly Vector4 start, across, down;
    readonly Vector2 source, sourceAcross, sourceDown;
    readonly uint even;
    readonly bool isEven;

    public Shade(in MeshVertex a, in MeshVertex b, in MeshVertex c, in Matrix3x2 toPixels)
    {
        isEven = a.Color == b.Color && b.Color == c.Color;
        if (isEven)
        {
            // A single colour is packed once; slopes are still needed while the picture points
            // differ.
            even = Pack(Channels(a.Color));
            if (a.Source == b.Source && b.Source == c.Source) return;
        }
        var p = Vector2.Transform(a.Position, toPixels);
        var (q, r) = (Vector2.Transform(b.Position, toPixels) - p, Vector2.Transform(c.Position, toPixels) - p);
        var area = q.X * r.Y - q.Y * r.X;
        // Shifts by half a pixel, so that whole x and y stand for pixel centres.
        p -= new Vector2(0.5f);
        var color = Channels(a.Color);
        var (toQ, toR) = (Channels(b.Color) - color, Channels(c.Color) - color);
        // With corners (0, 0), (10, 0), (0, 10) and a channel of 1 only at the second, across is
        // 0.1, start 0.05, and pixel 4 gets 0.45.
        across = (toQ * r.Y - toR * q.Y) / area;
        down = (toR * q.X - toQ * r.X) / area;
        start = color - across * p.X - down * p.Y;
        var (sourceToQ, sourceToR) = (b.Source - a.Source, c.Source - a.Source);
        sourceAcross = (sourceToQ * r.Y - sourceToR * q.Y) / area;
        sourceDown = (sourceToR * q.X - sourceToQ * r.X) / area;
        source = a.Source - sourceAcross * p.X - sourceDown * p.Y;
    }

    public uint At(int x, int y) => isEven ? even : Pack(start + across * x + down * y);

    public Vector2 SourceAt(int x, int y) => source + sourceAcross * x + sourceDown * y;

    static Vector4 Channels(Color color) => new(color.B, color.G, color.R, color.A);

    static uint Pack(Vector4 color)
    {
        // The centre of a cut pixel may lie outside the triangle, where the planes run past 0 or
        // 1.
        color = Vector4.Clamp(color, Vector4.Zero, Vector4.One);
        // Alpha is multiplied in after interpolation; white at alpha 0.5 becomes 0x80808080.
        var bytes = color * new Vector4(color.W, color.W, color.W, 1) * 255 + new Vector4(0.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }
}
