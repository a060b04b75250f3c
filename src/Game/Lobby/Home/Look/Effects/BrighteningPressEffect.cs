namespace LudoMivel.Game;

/// <summary>A press effect that also lights its face and its outline, from the colours they have at rest.</summary>
public abstract class BrighteningPressEffect : LobbyPressEffect
{
    HomeReferenceSurface? surface;
    SurfaceLook restSurface;

    public float HoverFillLift { get; set; }

    public float PressFillLift { get; set; }

    public float OutlineHoverBoost { get; set; }

    public float OutlinePressBoost { get; set; }

    protected Picture? Face { get; private set; }

    protected Color RestFill { get; private set; }

    protected Color RestOutline { get; private set; }

    /// <summary>The red and the green that a press adds.</summary>
    protected virtual Vector2 Warmth => default;

    /// <summary>What the state adds to each colour.</summary>
    protected virtual Vector3 Light
    {
        get
        {
            var lift = (Hovered ? HoverFillLift : 0) + (Pressed ? PressFillLift : 0);
            var warmth = Pressed ? Warmth : default;
            return new(lift + warmth.X, lift + warmth.Y, 0.45f * lift);
        }
    }

    protected virtual Color Edge => Boosted(RestOutline);

    protected Color Boosted(Color edge) =>
        edge.WithAlpha(Math.Min(edge.A + (Pressed ? OutlinePressBoost : Hovered ? OutlineHoverBoost : 0), 1));

    protected virtual void CaptureColors()
    {
        var target = Get<Button>() is { } button ? button.TargetGraphic : Get<Picture>();
        (Face, RestFill, RestOutline) = (target as Picture, target?.Color ?? default, Get<Outline>()?.Color ?? default);
        // A card's picture may lie under a drawn face, which is then what the player sees.
        surface = target as HomeReferenceSurface
            ?? Node.MaybeChild("Inner")?.MaybeChild("Face")?.Get<HomeReferenceSurface>();
        restSurface = surface?.Look ?? default;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        CaptureColors();
        Paint();
    }

    protected override void Paint()
    {
        surface?.Look = restSurface with
        {
            Top = Lit(restSurface.Top),
            Bottom = Lit(restSurface.Bottom),
            Rim = Lit(restSurface.Rim),
        };
        if (Face == null) return;
        Face.Color = Lit(RestFill);
        Get<Outline>()?.Color = Edge;
    }

    /// <summary>Words on gold are black, so no light makes a face pass for gold.</summary>
    Color Lit(Color rest)
    {
        Color lit = new(
            Math.Min(rest.R + Light.X, 1), Math.Min(rest.G + Light.Y, 1), Math.Min(rest.B + Light.Z, 1), rest.A);
        return LudoMivelButtonTypography.IsGold(lit) == LudoMivelButtonTypography.IsGold(rest) ? lit : rest;
    }
}
