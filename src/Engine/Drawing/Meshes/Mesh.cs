using System.Numerics;
using System.Runtime.InteropServices;

namespace LudoMivel.Engine;

/// <summary>Coloured points joined to triangles, which are drawn in their order. y counts upwards.</summary>
public sealed class Mesh
{
    readonly List<MeshVertex> vertices = [];
    readonly List<int> corners = [];

    /// <summary>To be changed in place.</summary>
    public Span<MeshVertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    /// <summary>Three vertex numbers for each triangle.</summary>
    public ReadOnlySpan<int> Corners => CollectionsMarshal.AsSpan(corners);

    /// <summary>What the vertices show of a graphic that is no mesh itself.</summary>
    internal MeshPicture? Picture { get; set; }

    public void Clear()
    {
        Picture = null;
        vertices.Clear();
        corners.Clear();
    }

    /// <summary>Adds a vertex and returns its number.</summary>
    public int Add(Vector2 position, Color color, Vector2 source = default)
    {
        vertices.Add(new MeshVertex(position, color, source));
        return vertices.Count - 1;
    }

    public void Join(int a, int b, int c)
    {
        corners.Add(a);
        corners.Add(b);
        corners.Add(c);
    }

    /// <summary>A surface with four corners, given in order around it.</summary>
    public void Quad(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color color) =>
        Quad(a, b, c, d, color, color, color, color);

    public void Quad(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color atA, Color atB, Color atC, Color atD)
    {
        var first = Add(a, atA);
        Add(b, atB);
        Add(c, atC);
        Add(d, atD);
        Join(first, first + 1, first + 2);
        Join(first, first + 2, first + 3);
    }

    /// <summary>A straight stroke with square ends.</summary>
    public void Line(Vector2 from, Vector2 to, float width, Color color)
    {
        var along = to - from;
        var length = along.Length();
        if (length < 1e-5f) return;
        var side = new Vector2(-along.Y, along.X) * (width / 2 / length);
        Quad(from - side, to - side, to + side, from + side, color);
    }

    /// <summary>A filled ellipse.</summary>
    public void Disc(Vector2 center, Vector2 radii, Color color, int steps = 32) =>
        Disc(center, radii, color, color, steps);

    public void Disc(Vector2 center, Vector2 radii, Color middle, Color rim, int steps = 32)
    {
        var first = Add(center, middle);
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / steps);
            Add(center + radii * new Vector2(cos, sin), rim);
            if (i > 0) Join(first, first + i, first + i + 1);
        }
    }

    /// <summary>Puts copies of everything there is so far behind it, or in front.</summary>
    public void Copy(Func<MeshVertex, MeshVertex> change, bool behind = true)
    {
        var (count, joined) = (vertices.Count, corners.Count);
        for (var i = 0; i < count; i++) vertices.Add(change(vertices[i]));
        for (var i = 0; i < joined; i++) corners.Add(corners[i] + count);
        if (!behind) return;
        var copied = corners.GetRange(joined, joined);
        corners.RemoveRange(joined, joined);
        corners.InsertRange(0, copied);
    }

    /// <summary>The rectangle around all vertices.</summary>
    public Rect Bounds
    {
        get
        {
            if (vertices.Count == 0) return default;
            Vector2 min = new(float.MaxValue), max = new(float.MinValue);
            foreach (var vertex in Vertices)
            {
                min = Vector2.Min(min, vertex.Position);
                max = Vector2.Max(max, vertex.Position);
            }
            return new Rect(min, max - min);
        }
    }
}
