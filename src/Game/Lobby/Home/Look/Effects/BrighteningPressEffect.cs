namespace LudoMivel.Game;

/// <summary>A press effect that also lights its picture and its outline, from the colours they have at rest.</summary>
public abstract class BrighteningPressEffect : LobbyPressEffect
{
    public float HoverFillLift { get; set; }

    public float PressFillLift { get; set; }

    public float OutlineHoverBoost { get; set; }

    public float OutlinePressBoost { get; set; }

    protected Picture? Face { get; private set; }

    protected Color RestFill { get; private set; }

    protected Color RestOutline { get; private set; }

    /// <summary>The red and the green that a press adds.</summary>
    protected virtual Vector2 Warmth => default;

    protected virtual Color Fill
    {
        get
        {
            var lift = (Hovered ? HoverFillLift : 0) + (Pressed ? PressFillLift : 0);
            var warmth = Pressed ? Warmth : default;
            return Lit(lift + warmth.X, lift + warmth.Y, 0.45f * lift);
        }
    }

    protected virtual Color Edge => Boosted(RestOutline);

    protected Color Lit(float red, float green, float blue) => new(
        Math.Min(RestFill.R + red, 1), Math.Min(RestFill.G + green, 1), Math.Min(RestFill.B + blue, 1), RestFill.A);

    protected Color Boosted(Color edge) =>
        edge.WithAlpha(Math.Min(edge.A + (Pressed ? OutlinePressBoost : Hovered ? OutlineHoverBoost : 0), 1));

    protected virtual void CaptureColors()
    {
        Face = Get<Button>() is { } button ? button.TargetGraphic as Picture : Get<Picture>();
        (RestFill, RestOutline) = (Face?.Color ?? default, Get<Outline>()?.Color ?? default);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        CaptureColors();
        Paint();
    }

    protected override void Paint()
    {
        if (Face == null) return;
        Face.Color = Fill;
        Get<Outline>()?.Color = Edge;
    }
}
