using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>A finger on the screen, or the mouse while its main button is down.</summary>
public readonly record struct Touch(int Pointer, Vector2 Position)
{
    /// <summary>It came down in this frame.</summary>
    public bool IsNew { get; init; }
}
