namespace LudoMivel.Engine;

/// <summary>
/// Hears that the pointer pressed here was let go, wherever it is by then; before the click, if there is one.
/// </summary>
public interface IPointerRelease
{
    void OnPointerRelease(PointerEvent pointer);
}
