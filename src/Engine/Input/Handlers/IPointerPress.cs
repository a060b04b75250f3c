namespace LudoMivel.Engine;

/// <summary>Hears that a pointer went down on its object.</summary>
public interface IPointerPress
{
    void OnPointerPress(PointerEvent pointer);
}
