namespace LudoMivel.Game;

/// <summary>Rays of light from the middle of its rectangle, gone at its edge.</summary>
public sealed class ResultRays : MeshGraphic
{
    const int Rays = 12, Slices = 3;
    const float Share = 0.46f;

    public ResultRays() => TakesHits = false;

    /// <summary>Each ray is a fan whose sides are dark, so that it has no edges.</summary>
    protected override void Fill(Mesh mesh)
    {
        var radius = Math.Min(Box.Width, Box.Height) / 2;
        var dark = Color.WithAlpha(0);
        for (var ray = 0; ray < Rays; ray++)
            for (var slice = 0; slice < 2 * Slices; slice++)
            {
                var (from, to) = (At(ray, slice), At(ray, slice + 1));
                var (near, far) = (Light(slice), Light(slice + 1));
                mesh.Quad(from * 0.2f, from * 0.55f, to * 0.55f, to * 0.2f, near, near * 0.6f, far * 0.6f, far);
                mesh.Quad(from * 0.55f, from, to, to * 0.55f, near * 0.6f, dark, dark, far * 0.6f);
            }

        Vector2 At(int ray, int slice)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau / Rays * (ray + Share * (slice - Slices) / Slices / 2));
            return Box.Rect.Center + new Vector2(cos, sin) * radius;
        }

        Color Light(int slice) => Color.WithAlpha(Color.A * (1 - MathF.Abs(slice - Slices) / (float)Slices));
    }
}
