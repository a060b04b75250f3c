namespace LudoMivel.Engine;

/// <summary>Hears that a pointer came over its object, or over something in it that does not listen itself.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent pointer);
}
