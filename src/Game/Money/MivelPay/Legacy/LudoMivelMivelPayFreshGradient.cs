/*
 * Recolours the vertices of a mesh by where they lie between its two edges along one axis. Each
 * setting passes through Take, which asks for a redraw, and the redraw leads to Change.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Paints its graphic in two colours, from below or the left. Shown in "Legacy.MivelPay.Branded".</summary>
[Single]
public sealed class LudoMivelMivelPayFreshGradient : VertexEffect
{
    public Color StartColor { get; set => Take(ref field, value); } = Color.White;
    public Color EndColor { get; set => Take(ref field, value); } = new(0.5f, 0.5f, 0.5f);
    public bool Horizontal { get; set => Take(ref field, value); }

    protected override void Change(Mesh mesh)
    {
        var (axis, bounds) = (Horizontal ? 0 : 1, mesh.Bounds);
        foreach (ref var vertex in mesh.Vertices)
        {
            // 0 at the lower or left edge, 1 at the other. The small floor avoids a division by
            // zero when the mesh is flat along the axis.
            var color = StartColor.Blend(EndColor,
                (vertex.Position[axis] - bounds.Min[axis]) / Math.Max(bounds.Size[axis], 0.0001f));
            // The vertex's own colour is replaced but its alpha still counts: 0.5 on 0.5 gives
            // 0.25.
            vertex.Color = color.WithAlpha(color.A * vertex.Color.A);
        }
    }

    void Take<T>(ref T setting, T value)
    {
        setting = value;
        if (IsActiveAndEnabled) Redraw();
    }
}
