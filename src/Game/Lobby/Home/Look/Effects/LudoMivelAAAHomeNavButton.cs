/*
 * Passes pointer events on to the home controller under NavKey and keeps no hover or press state
 * itself. Without a controller the events are dropped.
 */
namespace LudoMivel.Game;

/// <summary>Tells the controller of the pointer on a button of the bottom navigation.</summary>
[Single]
public sealed class LudoMivelAAAHomeNavButton : Component, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease
{
    public LudoMivelAAAHomeController? Controller { get; set; }

    public string NavKey { get; set; } = "";

    public void OnPointerEnter(PointerEvent pointer) => Controller.OrNull()?.SetNavHovered(NavKey, true);

    public void OnPointerPress(PointerEvent pointer) => Controller.OrNull()?.SetNavPressed(NavKey, true);

    public void OnPointerRelease(PointerEvent pointer) => Controller.OrNull()?.SetNavPressed(NavKey, false);

    public void OnPointerLeave(PointerEvent pointer)
    {
        // The press is let go before the hover ends, so a finger that slides off does not leave
        // the key pressed.
        OnPointerRelease(pointer);
        Controller.OrNull()?.SetNavHovered(NavKey, false);
    }
}
