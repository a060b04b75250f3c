/*
 * Picks a surface look from the Primary and Danger flags, adapts it to the button's state and
 * paints it in every late update, so a changed flag or button shows without a call.
 */
namespace LudoMivel.Game;

/// <summary>Paints the face of an overlay's card or button by its role, greyed when the button is off.</summary>
[Order(61000)]
public sealed class OverlaySurfaceState : Component
{
    const float Greying = 0.65f;
    static readonly Color GreyTop = Color.Hex("#414C5E"), GreyBottom = Color.Hex("#202B3C");

    public HomeReferenceSurface? Surface { get; set; }
    [MayBeEmpty] public Button? Button { get; set; }
    public bool Primary { get; set; }
    public bool Danger { get; set; }

    public void Paint()
    {
        var look = SurfacePaint.Role(Primary, Danger);
        if (Danger) look = look with { Rim = AppVisualPalette.DangerRim };
        // Two thirds of the way to grey, roughly, so the role's colour still shines through. The
        // rim keeps its colour, and a surface without a button is never greyed.
        if (Button != null && !Button.IsInteractable)
            look = look with
            {
                Top = look.Top.Blend(GreyTop, Greying),
                Bottom = look.Bottom.Blend(GreyBottom, Greying),
            };
        Surface.OrNull()?.Paint(look, SurfacePaint.Hover(Button));
    }

    protected override void OnLateUpdate() => Paint();
}
