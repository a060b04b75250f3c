namespace LudoMivel.Engine;

/// <summary>Hears that a drag has ended.</summary>
public interface IDragEnd
{
    void OnDragEnd(PointerEvent pointer);
}
