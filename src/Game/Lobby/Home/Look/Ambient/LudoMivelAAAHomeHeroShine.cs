namespace LudoMivel.Game;

/// <summary>A band of light that crosses the hero now and then.</summary>
[Single]
public sealed class LudoMivelAAAHomeHeroShine() : AmbientEffect(5.2f)
{
    const float FixedWidth = 1016, Brightest = 0.16f;

    Box? parent;
    float restY;

    /// <summary>Where it is, in widths, and how bright, at a share of its round.</summary>
    public static (float X, float Light) At(float phase) => phase switch
    {
        < 0.18f => (-0.6f, 0),
        < 0.24f => (-0.6f, (phase - 0.18f) / 0.06f),
        < 0.4f => (-0.6f + (phase - 0.24f) / 0.16f, 1),
        < 0.46f => (0.55f, 0.95f * (0.46f - phase) / 0.06f),
        _ => (0.55f, 0),
    };

    protected override void OnWake() => (parent, restY) = (Box.Parent, Box.Position.Y);

    protected override void Show()
    {
        var (x, light) = At(HomeDesign.Phase(Duration));
        Box.Position = new(x * (parent?.Width ?? FixedWidth), restY);
        Get<Picture>()?.SetAlpha(Brightest * light);
    }
}
