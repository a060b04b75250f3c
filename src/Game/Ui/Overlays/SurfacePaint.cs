namespace LudoMivel.Game;

/// <summary>The colours of an overlay's faces, by role and by where the pointer is.</summary>
static class SurfacePaint
{
    public static SurfaceLook Role(bool gold, bool danger) =>
        gold ? SurfaceLook.Gold : danger ? SurfaceLook.Danger : SurfaceLook.Navy;

    /// <summary>Takes the look's colours and keeps its own shape.</summary>
    public static void Paint(this HomeReferenceSurface surface, SurfaceLook look, bool hover = false) =>
        (surface.Top, surface.Bottom, surface.Rim) =
            (look.Top, look.Bottom, hover ? AppVisualPalette.GoldRim : look.Rim);

    public static bool Hover(Box? box) => box is not null && box.Holds(App.Input.Position);

    public static bool Hover(Button? button) =>
        button != null && button.IsActiveAndEnabled && button.IsInteractable && Hover(button.Box);
}
