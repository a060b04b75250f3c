namespace LudoMivel.Engine;

/// <summary>Brings a graphic from the tint it has to another, whatever the speed of the game.</summary>
struct TintFade
{
    Graphic? graphic;
    Color from, to;
    float seconds, passed;

    public void Start(Graphic? shown, Color tint, float length)
    {
        if (shown == null) return;
        if (length <= 0 || shown.Tint == tint || !shown.Node.IsActive)
        {
            shown.Tint = tint;
            graphic = null;
            return;
        }
        (graphic, from, to, seconds, passed) = (shown, shown.Tint, tint, length, 0);
    }

    public void Step()
    {
        if (graphic is null) return;
        passed += App.Clock.UnscaledStep;
        if (graphic != null) graphic.Tint = from.Blend(to, passed / seconds);
        if (passed >= seconds) graphic = null;
    }
}
