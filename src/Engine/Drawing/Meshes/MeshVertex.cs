using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>
/// A point of a mesh; for a graphic whose effects rewrite it, also the point of its picture that shows there.
/// </summary>
public record struct MeshVertex(Vector2 Position, Color Color, Vector2 Source = default);
