namespace LudoMivel.Engine;

public interface IDragStart
{
    void OnDragStart(PointerEvent pointer);
}
