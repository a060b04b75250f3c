namespace LudoMivel.Game;

/// <summary>A touch holds the promotion still; on its button, a click opens it.</summary>
[Single]
public sealed class LudoMivelAAAHomePromoTouchPause : Component, IPointerPress, IPointerClick
{
    public LudoMivelAAAHomeController? Controller { get; set; }

    public bool OpenPromoOnClick { get; set; }

    public void OnPointerPress(PointerEvent pointer) => Controller.OrNull()?.PausePromoSlider();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (OpenPromoOnClick) Controller.OrNull()?.OpenPromoAction();
    }
}
