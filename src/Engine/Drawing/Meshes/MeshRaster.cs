/*
 * Fills a pixel buffer triangle by triangle in mesh order and copies it into an image. Draw finds
 * for each row which pixels a triangle cuts and which it fills, and Cover blends the colour into
 * the whole pixel or into its sixteen samples. Average finally turns samples back into one colour.
 * With samples, two triangles that share an edge close it without the background shining through.
 * The buffers are fields that serve one call at a time.
 */
using System.Buffers;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>
/// Turns triangles into pixels with smooth edges: a pixel that an edge crosses keeps sixteen colours until the end.
/// </summary>
sealed class MeshRaster
{
    const int Samples = 16, All = 0xFFFF, MostKept = 1 << 18;

    /// <summary>Where in a pixel the samples lie: each in a row and a column of its own.</summary>
    static readonly Vector512<float> SampleX = Places([8, 1, 12, 5, 14, 3, 10, 7, 0, 9, 4, 13, 2, 11, 6, 15]);
    static readonly Vector512<float> SampleY = Places([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15]);

    /// <summary>
    /// Sixteen premultiplied colours in a row for each pixel that has been cut by an edge.
    /// </summary>
    List<uint> samples = [];
    MeshPicture? picture;
    uint[] pixels = [];
    /// <summary>
    /// Where a pixel's sixteen begin in samples; 0 means that its one colour in pixels counts.
    /// </summary>
    int[] slots = [];
    int width, height;

    public SKImage Draw(Mesh mesh, Matrix3x2 toPixels, int pixelsAcross, int pixelsDown)
    {
        (width, height) = (pixelsAcross, pixelsDown);
        pixels = ArrayPool<uint>.Shared.Rent(width * height);
        slots = ArrayPool<int>.Shared.Rent(width * height);
        // Rented arrays hold old contents and may be longer than asked for, so just the used part
        // is cleared and read.
        pixels.AsSpan(0, width * height).Clear();
        slots.AsSpan(0, width * height).Clear();
        picture = mesh.Picture;
        samples.Clear();
        // The first sixteen places stay unused, so that no pixel can get slot 0, which stands for
        // none.
        CollectionsMarshal.SetCount(samples, Samples);
        var vertices = mesh.Vertices;
        var corners = mesh.Corners;
        for (var i = 0; i + 2 < corners.Length; i += 3)
            Draw(vertices[corners[i]], vertices[corners[i + 1]], vertices[corners[i + 2]], toPixels);
        Average();
        var info = new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        // The pixels are copied, so the arrays can go back to the pool right after.
        var image = SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes(pixels.AsSpan(0, width * height)));
        ArrayPool<uint>.Shared.Return(pixels);
        ArrayPool<int>.Shared.Return(slots);
        // A fine mesh over a whole page needs megabytes, once.
        if (samples.Capacity > MostKept) samples = [];
        return image;
    }

    void Draw(in MeshVertex a, in MeshVertex b, in MeshVertex c, in Matrix3x2 toPixels)
    {
        var p = Vector2.Transform(a.Position, toPixels);
        var q = Vector2.Transform(b.Position, toPixels);
        var r = Vector2.Transform(c.Position, toPixels);
        // Twice the signed area. Swapping two corners when it is negative makes the inner side of
        // all three edges positive, so both windings are drawn.
        var area = (double)(q.X - p.X) * (r.Y - p.Y) - (double)(q.Y - p.Y) * (r.X - p.X);
        if (area < 0) (q, r) = (r, q);
        // Written as a negation so that NaN is turned away too, along with triangles of no area.
        if (!(Math.Abs(area) > 1e-9)) return;
        Edge first = new(p, q), second = new(q, r), third = new(r, p);
        // Takes the corners unswapped: its slopes are divided by an area of the same sign, so the
        // order does not matter.
        var shade = new Shade(a, b, c, toPixels);
        var low = Vector2.Min(p, Vector2.Min(q, r));
        var high = Vector2.Max(p, Vector2.Max(q, r));
        var (left, right) = (Math.Max(0, (int)MathF.Floor(low.X)), Math.Min(width, (int)MathF.Ceiling(high.X)));
        var (top, bottom) = (Math.Max(0, (int)MathF.Floor(low.Y)), Math.Min(height, (int)MathF.Ceiling(high.Y)));
        for (var y = top; y < bottom; y++)
        {
            // The outer pair bounds the pixels that may be touched, the inner pair those wholly
            // inside; each edge only narrows them.
            double from = left, to = right, insideFrom = left, insideTo = right;
            first.Narrow(y, ref from, ref to, ref insideFrom, ref insideTo);
            second.Narrow(y, ref from, ref to, ref insideFrom, ref insideTo);
            third.Narrow(y, ref from, ref to, ref insideFrom, ref insideTo);
            // A pixel more at either end allows for rounding; Mask gives 0 where nothing is
            // covered.
            var x = Math.Max(left, (int)Math.Floor(from) - 1);
            var end = Math.Min(right, (int)Math.Ceiling(to) + 1);
            var full = (int)Math.Ceiling(insideFrom);
            var fullEnd = Math.Max(full, (int)Math.Floor(insideTo));
            // Cut pixels on the left, then whole ones without testing samples, then cut ones on
            // the right. With nothing whole, full equals fullEnd and the middle loop does not run.
            for (; x < Math.Min(full, end); x++)
                Cover(x, y, first.Mask(x, y) & second.Mask(x, y) & third.Mask(x, y), shade);
            for (; x < Math.Min(fullEnd, end); x++) Cover(x, y, All, shade);
            for (; x < end; x++) Cover(x, y, first.Mask(x, y) & second.Mask(x, y) & third.Mask(x, y), shade);
        }
    }

    void Cover(int x, int y, int mask, in Shade shade)
    {
        if (mask == 0) return;
        var color = picture is null ? shade.At(x, y) : picture.Through(shade.At(x, y), shade.SourceAt(x, y));
        var alpha = color >> 24;
        if (alpha == 0) return;
        var place = y * width + x;
        ref var slot = ref slots[place];
        // A whole pixel needs one blend if it has no samples, or if an opaque colour hides them
        // all. A translucent colour over samples must be laid on each, as they differ.
        if (mask == All && (slot == 0 || alpha == 255))
        {
            slot = 0;
            pixels[place] = Over(pixels[place], color);
            return;
        }
        // At its first cut, a pixel's samples all start from the colour it had so far.
        if (slot == 0)
        {
            slot = samples.Count;
            CollectionsMarshal.SetCount(samples, slot + Samples);
            CollectionsMarshal.AsSpan(samples).Slice(slot, Samples).Fill(pixels[place]);
        }
        // Taken only now, because growing the list may move its storage.
        var own = CollectionsMarshal.AsSpan(samples).Slice(slot, Samples);
        // Each round clears the lowest set bit: 0110 treats sample 1, then sample 2.
        for (; mask != 0; mask &= mask - 1)
        {
            ref var sample = ref own[BitOperations.TrailingZeroCount(mask)];
            sample = Over(sample, color);
        }
    }

    /// <summary>Lays a colour over another, both multiplied by their alpha, two channels at a time.</summary>
    static uint Over(uint below, uint color)
    {
        var rest = 255 - (color >> 24);
        if (rest == 0) return color;
        // Adding 128, then the value's own upper byte, divides by 255 with rounding. Half white
        // 0x80808080 over opaque white leaves 127 of each channel below, and 127 + 128 gives 255
        // again.
        var even = (below & 0xFF00FF) * rest + 0x800080;
        var odd = (below >> 8 & 0xFF00FF) * rest + 0x800080;
        even = even + (even >> 8 & 0xFF00FF) >> 8 & 0xFF00FF;
        odd = odd + (odd >> 8 & 0xFF00FF) & 0xFF00FF00;
        return color + (even | odd);
    }

    void Average()
    {
        var all = CollectionsMarshal.AsSpan(samples);
        for (var i = 0; i < width * height; i++)
        {
            if (slots[i] == 0) continue;
            // Each half starts with 8 to round the division by 16: eight samples of 255 and eight
            // of 0 make 2048, so 128. The largest sum, 4088, fits in its sixteen bits.
            uint even = 0x80008, odd = 0x80008;
            foreach (var sample in all.Slice(slots[i], Samples))
            {
                even += sample & 0xFF00FF;
                odd += sample >> 8 & 0xFF00FF;
            }
            pixels[i] = even >> 4 & 0xFF00FF | (odd >> 4 & 0xFF00FF) << 8;
        }
    }

    /// <summary>
    /// Puts samples in the middle of their sixteenth: number 8 lies at 8.5 / 16, or 0.53.
    /// </summary>
    static Vector512<float> Places(ReadOnlySpan<float> sixteenths) =>
        (Vector512.Create(sixteenths) + Vector512.Create(0.5f)) / 16;

    /// <summary>
    /// One side of a triangle: positive on the inner side, and exactly the opposite for its neighbour.
    /// </summary>
    readonly struct Edge
    {
        readonly double across, down, start;
        readonly float limit;
        readonly Vector512<float> atSamples;

        public Edge(Vector2 from, Vector2 to)
        {
            across = from.Y - to.Y;
            down = to.X - from.X;
            start = (double)from.X * to.Y - (double)to.X * from.Y;
            // Neighbours run along a shared edge in opposite directions, so just one of them
            // counts a sample lying exactly on it. Otherwise such a sample would be blended twice
            // or left out.
            limit = across > 0 || (across == 0 && down > 0) ? -float.Epsilon : 0;
            atSamples = SampleX * (float)across + SampleY * (float)down;
        }

        /// <summary>The samples of a pixel that lie on the inner side.</summary>
        public int Mask(int x, int y)
        {
            // Worked out in double, as the products can be large and nearly cancel; bit i of the
            // result is sample i.
            var corner = Vector512.Create((float)(across * x + down * y + start));
            return (int)Vector512.GreaterThan(atSamples + corner, Vector512.Create(limit)).ExtractMostSignificantBits();
        }

        /// <summary>Narrows the part of a row that may touch the inner side, and the part that lies in it.</summary>
        public void Narrow(int y, ref double from, ref double to, ref double insideFrom, ref double insideTo)
        {
            // The edge from (4, 4) to (0, 0) has across 4, down -4 and start 0. In row 2, most is
            // -8 and least -12: pixels from 1 on may touch, those from 3 on lie inside.
            var row = down * y + start;
            var most = row + Math.Max(down, 0);
            var least = row + Math.Min(down, 0);
            if (across > 0)
            {
                from = Math.Max(from, -most / across - 1);
                insideFrom = Math.Max(insideFrom, -least / across);
            }
            else if (across < 0)
            {
                to = Math.Min(to, -most / across + 1);
                insideTo = Math.Min(insideTo, -least / across);
            }
            else
            {
                if (most < 0) to = from;
                if (least < 0) insideTo = insideFrom;
            }
        }
    }
}
