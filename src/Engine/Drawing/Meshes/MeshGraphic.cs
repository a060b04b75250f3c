using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>
/// A graphic made of triangles. They are asked for again only after <see cref="Graphic.Redraw"/>, a change of colour or
/// of the rectangle's size, and kept as an image until then.
/// </summary>
public abstract class MeshGraphic : Graphic
{
    readonly MeshImage image;

    protected MeshGraphic() => image = new MeshImage(this, (mesh, _) => Fill(mesh));

    /// <summary>Fills an empty mesh, in the object's own space: inside <c>Box.Rect</c>, y upwards.</summary>
    protected abstract void Fill(Mesh mesh);

    protected internal override Rect Reach => image.Bounds;

    protected internal override void Draw(SKCanvas canvas, in Ink ink) => image.Draw(canvas, ink);

    protected internal override void OnDestroy() => image.Dispose();
}
