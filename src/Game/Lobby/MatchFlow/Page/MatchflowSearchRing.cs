/*
 * Builds a ring out of short quads around the centre of its box. Fill takes the turning angle from
 * the clock, so OnUpdate asks for a redraw in each frame while Searching is set and leaves a
 * resting ring alone.
 */
namespace LudoMivel.Game;

/// <summary>The ring around a seat's face: dashed and turning while the seat is searched for.</summary>
public sealed class MatchflowSearchRing : MeshGraphic
{
    const int Segments = 48;
    const float Thickness = 4, DegreesASecond = 55, Span = 6;

    static readonly Color Busy = Color.Hex("#FFDA79"), Resting = Color.Hex("#5D8DBF");

    public bool Searching { get; set => Set(ref field, value); }

    protected override void OnUpdate()
    {
        if (Searching) Redraw();
    }

    protected override void Fill(Mesh mesh)
    {
        // The shorter side decides: a box of 100 by 80 gives 37.6, just inside its half height of
        // 40.
        var outer = 0.47f * MathF.Min(Box.Width, Box.Height);
        var start = Searching ? (float)(App.Clock.RealTime * DegreesASecond % 360) : 0;
        for (var i = 0; i < Segments; i++)
        {
            // Leaving out each third segment makes 16 wide gaps. A segment steps 7.5 degrees and
            // its quad covers 6, so even the resting ring shows slits of 1.5 degrees.
            if (Searching && i % 3 == 2) continue;
            var from = start + 360f / Segments * i;
            mesh.Quad(At(from, outer - Thickness), At(from, outer), At(from + Span, outer),
                At(from + Span, outer - Thickness), Searching ? Busy : Resting);
        }
    }

    Vector2 At(float degrees, float radius)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return Box.Rect.Center + new Vector2(cos, sin) * radius;
    }
}
