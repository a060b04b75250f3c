/*
 * Eases a card's rim and scale towards targets taken from the pointer's state, frame by frame.
 * OnEnable records the resting look and OnDisable puts it back, so the next enable does not record
 * a half-finished one.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A card that gilds under the pointer and gives way; shown in "Legacy.Responsible.Dashboard".</summary>
public sealed class ResponsibleCardMotion : PointerAware
{
    [MayBeEmpty] public HomeReferenceSurface? face;

    Color restingRim;
    Vector2 restingScale;

    protected override void OnEnable()
    {
        base.OnEnable();
        (restingScale, restingRim) = (Box.Scale, face?.Rim ?? default);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Box.Scale = restingScale;
        face?.Rim = restingRim;
    }

    protected override void OnLateUpdate()
    {
        if (face == null) return;
        // The share depends on elapsed time, not on the number of frames: at 60 frames a second it
        // is about 26%.
        var share = 1 - MathF.Exp(-18 * App.Clock.UnscaledStep);
        var (rim, scale) = (IsInside ? AppVisualPalette.GoldRim : restingRim, restingScale * (IsPressed ? 0.99f : 1));
        var next = face.Rim.Blend(rim, share);
        // Easing never quite arrives, so a rim this close is set to its target.
        face.Rim = Math.Abs(next.R - rim.R) + Math.Abs(next.G - rim.G) + Math.Abs(next.B - rim.B) < 1e-3f ? rim : next;
        Box.Scale = Vector2.Distance(Box.Scale, scale) < 1e-4f ? scale : Vector2.Lerp(Box.Scale, scale, share);
    }

    // It follows the state frame by frame.
    protected override void ShowState() { }
}
