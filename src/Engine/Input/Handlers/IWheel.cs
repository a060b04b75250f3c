using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>Hears the mouse wheel.</summary>
public interface IWheel
{
    /// <summary>Whether turning the wheel this way does anything here; else the next one above is asked.</summary>
    bool TakesWheel(Vector2 wheel) => true;

    void OnWheel(PointerEvent pointer);
}
