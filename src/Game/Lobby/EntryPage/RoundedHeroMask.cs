/*
 * Builds the rectangle as a fan of triangles around a centre vertex, with 13 rim points for each
 * of the four corners.
 */
namespace LudoMivel.Game;

/// <summary>A white rounded rectangle, to clip a hero's art with.</summary>
public sealed class RoundedHeroMask : MeshGraphic
{
    const int Steps = 12;

    public float Radius { get; set => Set(ref field, value); } = 30;

    protected override void Fill(Mesh mesh)
    {
        var rect = Box.Rect;
        // Capped at half the shorter side, so opposite arcs can't overlap: 100 by 40 with radius
        // 30 uses 20.
        var radius = Math.Min(Radius, Math.Min(rect.Width, rect.Height) / 2);
        var reach = rect.Size / 2 - new Vector2(radius);
        var last = mesh.Add(rect.Center, Color.White);
        for (var corner = 0; corner < 4; corner++)
            for (var step = 0; step <= Steps; step++)
            {
                var centre = rect.Center + reach * new Vector2(corner is 0 or 3 ? 1 : -1, corner < 2 ? 1 : -1);
                var (sin, cos) = MathF.SinCos(MathF.PI / 2 * (corner + (float)step / Steps));
                last = mesh.Add(centre + radius * new Vector2(cos, sin), Color.White);
                if (last > 1) mesh.Join(0, last - 1, last);
            }
        // Closes the fan from the last rim point to the first.
        mesh.Join(0, last, 1);
    }
}
