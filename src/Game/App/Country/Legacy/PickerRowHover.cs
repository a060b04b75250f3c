namespace LudoMivel.Game.Legacy;

/// <summary>Tells a row of the country list when the pointer is over it.</summary>
sealed class PickerRowHover : Component, IPointerEnter, IPointerLeave
{
    public Action<bool>? Light;

    public void OnPointerEnter(PointerEvent pointer) => Light?.Invoke(true);

    public void OnPointerLeave(PointerEvent pointer) => Light?.Invoke(false);
}
