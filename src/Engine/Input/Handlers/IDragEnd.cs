namespace LudoMivel.Engine;

public interface IDragEnd
{
    void OnDragEnd(PointerEvent pointer);
}
