namespace LudoMivel.Engine;

/// <summary>Hears of a main button or finger that was pressed and let go here without a drag.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent pointer);
}
