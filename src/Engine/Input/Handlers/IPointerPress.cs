namespace LudoMivel.Engine;

public interface IPointerPress
{
    void OnPointerPress(PointerEvent pointer);
}
