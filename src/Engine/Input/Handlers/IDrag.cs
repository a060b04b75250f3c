using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>Follows a pointer that was pressed here and moves.</summary>
public interface IDrag
{
    /// <summary>
    /// Whether a drag that sets out in this direction is meant for this one; else the next one above is asked.
    /// </summary>
    bool TakesDrag(Vector2 way) => true;

    /// <summary>A pointer was pressed here and may begin to drag.</summary>
    void OnHold(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer);
}
