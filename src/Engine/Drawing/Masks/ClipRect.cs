using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>Shows what is below its object only inside its rectangle.</summary>
[Single]
public sealed class ClipRect : Component, IDrawn
{
    /// <summary>How far inside the edges, across and up, the contents fade.</summary>
    public Vector2 Softness
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Node?.Touch();
        }
    }
}
