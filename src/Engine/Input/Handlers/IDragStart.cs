namespace LudoMivel.Engine;

/// <summary>Hears that a drag begins.</summary>
public interface IDragStart
{
    void OnDragStart(PointerEvent pointer);
}
