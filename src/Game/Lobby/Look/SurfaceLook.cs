using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>The colours and the depth of a drawn surface. Depth 0 is flat; only a flat one throws the plain shadow.</summary>
public readonly record struct SurfaceLook(Color Top, Color Bottom, Color Rim, float Radius, float Depth = 0, float Shadow = 0);
