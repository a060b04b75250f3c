namespace LudoMivel.Engine;

/// <summary>Hears that the pointer has left its object.</summary>
public interface IPointerLeave
{
    void OnPointerLeave(PointerEvent pointer);
}
