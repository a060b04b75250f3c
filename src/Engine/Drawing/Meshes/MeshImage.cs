/*
 * Keeps a graphic's triangles as a bitmap and redraws that until the graphic's version, its
 * rectangle or the needed scale changes. Draw first reads Bounds, which refills the mesh and drops
 * the image if something changed, then builds an image if none fits. Mesh and raster are shared by
 * all instances, so filling and building must not overlap between them.
 */
using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>The mesh of one graphic as an image, for as long as nothing about it changes.</summary>
sealed class MeshImage(Graphic graphic, Action<Mesh, float> fill) : IDisposable
{
    const float MostPixels = 6_000_000;
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest), Exact = new();
    static readonly Mesh Mesh = new();
    static readonly MeshRaster Raster = new();
    /// <summary>
    /// Whose triangles the shared mesh holds now; any other image's Fill replaces them.
    /// </summary>
    static MeshImage? filled;

    SKImage? image;
    Rect bounds;
    Rect box;
    int version = -1;
    float scale, lastAsked;

    /// <summary>What the mesh covers in the object's own space.</summary>
    public Rect Bounds
    {
        get
        {
            // Reading Version also settles pending writes. The first read always fills, as version
            // begins at -1 and the graphic's at 0.
            if (version == graphic.Version && box == graphic.Box.Rect) return bounds;
            (version, box) = (graphic.Version, graphic.Box.Rect);
            Fill(scale);
            bounds = Mesh.Bounds;
            Drop();
            return bounds;
        }
    }

    public void Draw(SKCanvas canvas, in Ink ink)
    {
        var area = Bounds;
        var matrix = canvas.TotalMatrix;
        // The longer of the two transformed axes, so that the image is fine enough in both
        // directions.
        var asked = MathF.Sqrt(Math.Max(
            matrix.ScaleX * matrix.ScaleX + matrix.SkewY * matrix.SkewY,
            matrix.ScaleY * matrix.ScaleY + matrix.SkewX * matrix.SkewX));
        if (asked <= 0 || area.Width <= 0 || area.Height <= 0) return;
        // Keeps the image near six million pixels at most: an area of 6000 by 4000 units gets a
        // scale of 0.5 or less.
        asked = Math.Min(asked, MathF.Sqrt(MostPixels / (area.Width * area.Height)));
        if (image is null || !IsFineFor(asked)) Build(asked);
        lastAsked = asked;

        var corner = Corner;
        // The mesh already holds the graphic's own colours, so white ink needs only its alpha
        // applied.
        var paint = ink.Kind != InkKind.Own ? Brush.Shade(ink.Color)
            : (SKColor)ink.Color.WithAlpha(1) == SKColors.White ? Brush.Fade(ink.Color.A) : Brush.Tint(ink.Color);
        // Unturned and at the image's own scale, pixels are copied one to one at whole positions,
        // which keeps them sharp. A mirrored matrix has a negative scale and fails IsAt.
        if (ink.Kind == InkKind.Own && matrix is { SkewX: 0, SkewY: 0 } && IsAt(matrix.ScaleX) && IsAt(matrix.ScaleY))
        {
            var x = MathF.Round(matrix.TransX + corner.X * scale);
            var y = MathF.Round(matrix.TransY + corner.Y * scale);
            canvas.ResetMatrix();
            canvas.DrawImage(image!, x, y, Exact, paint);
            return;
        }
        var into = SKRect.Create(corner.X, corner.Y, image!.Width / scale, image.Height / scale);
        canvas.DrawImage(image, into, Smooth, paint);
    }

    public void Dispose() => Drop();

    /// <summary>
    /// While the scale is changing, the image of another scale will do; the next frame sees to the rest.
    /// </summary>
    bool IsFineFor(float asked)
    {
        if (IsAt(asked)) return true;
        // With an image at scale 1, a first request for 1.2 stretches it and asks for a repaint; a
        // second request for 1.2 builds anew. A request for 1.6 builds at once.
        if (asked == lastAsked || asked > scale * 1.5f) return false;
        graphic.Node.Repaint();
        return true;
    }

    bool IsAt(float other) => MathF.Abs(other / scale - 1) < 0.002f;

    void Build(float at)
    {
        // Triangles just filled by Bounds can be used again for a MeshGraphic, whose Fill ignores
        // the scale. Other graphics are filled again, since their picture is taken at that scale.
        if (filled != this || graphic is not MeshGraphic) Fill(at);
        Drop();
        // Must come before Corner is read, which rounds by this scale.
        scale = at;
        var corner = Corner;
        var toPixels = new Matrix3x2(at, 0, 0, -at, (-box.Min.X - corner.X) * at, (box.Max.Y - corner.Y) * at);
        // Rounding the corner down can push the mesh almost a pixel further in, so the size has
        // room to spare.
        var width = (int)MathF.Ceiling(bounds.Width * at) + 2;
        var height = (int)MathF.Ceiling(bounds.Height * at) + 2;
        image = Raster.Draw(Mesh, toPixels, width, height);
    }

    /// <summary>
    /// Where the image begins from the upper left of the rectangle, y downwards, a pixel beyond the mesh.
    /// </summary>
    Vector2 Corner
    {
        get
        {
            // Rounded down to whole pixels: 3.3 units at scale 2 are 6.6 pixels, which become 6,
            // or 3 units.
            var corner = new Vector2(bounds.Min.X - box.Min.X, box.Max.Y - bounds.Max.Y) * scale;
            return new Vector2(MathF.Floor(corner.X), MathF.Floor(corner.Y)) / scale;
        }
    }

    void Fill(float at)
    {
        filled = this;
        Mesh.Clear();
        fill(Mesh, at);
        // Effects run in component order, each on the mesh the one before has left.
        foreach (var effect in graphic.Node.ComponentList)
            if (effect is VertexEffect { Enabled: true } change) change.Change(Mesh);
    }

    void Drop()
    {
        image?.Dispose();
        image = null;
    }
}
