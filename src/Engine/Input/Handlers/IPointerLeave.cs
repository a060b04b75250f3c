namespace LudoMivel.Engine;

public interface IPointerLeave
{
    void OnPointerLeave(PointerEvent pointer);
}
