/*
 * Draws one of two icons as stroked lines, centred in its box and scaled to the shorter side. Each
 * icon is a set of point lists on a grid of 100 units, and Fill joins neighbouring points with
 * mesh lines.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The two line drawings of <see cref="ResponsiblePresentation"/>'s page.</summary>
public sealed class ResponsibleArtwork : MeshGraphic
{
    const float Grid = 100, Stroke = 2.8f;
    const int CircleSteps = 40;

    static readonly Vector2[][] Shield =
    [
        [
            new(50, 94), new(86, 78), new(86, 50), new(80, 32), new(67, 16), new(50, 4), new(33, 16), new(20, 32),
            new(14, 50), new(14, 78), new(50, 94),
        ],
        [new(33, 52), new(46, 38), new(70, 65)],
    ];

    /// <summary>
    /// The ring has 41 points for 40 sides: the last falls on the first after a full turn and
    /// closes it.
    /// </summary>
    static readonly Vector2[][] Pause =
    [
        [.. Enumerable.Range(0, CircleSteps + 1).Select(step => step * MathF.Tau / CircleSteps)
            .Select(angle => new Vector2(50 + 42 * MathF.Cos(angle), 50 + 42 * MathF.Sin(angle)))],
        [new(39, 30), new(39, 70)],
        [new(61, 30), new(61, 70)],
    ];

    public enum Kind { Shield, Pause }

    public Kind Shows { get; set => Set(ref field, value); }

    protected override void Fill(Mesh mesh)
    {
        // A box of 200 by 50 gives 0.5, so the drawing takes up the middle 50 by 50.
        var unit = Math.Min(Box.Width, Box.Height) / Grid;
        var origin = Box.Rect.Center - new Vector2(Grid / 2 * unit);
        foreach (var line in Shows == Kind.Shield ? Shield : Pause)
            for (var i = 1; i < line.Length; i++)
                mesh.Line(origin + line[i - 1] * unit, origin + line[i] * unit, Stroke * unit, Color);
    }
}
