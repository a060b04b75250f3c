using System.Numerics;

namespace LudoMivel.Engine;

public interface IWheel
{
    /// <summary>Whether turning the wheel this way does anything here; else the next one above is asked.</summary>
    bool TakesWheel(Vector2 wheel) => true;

    void OnWheel(PointerEvent pointer);
}
