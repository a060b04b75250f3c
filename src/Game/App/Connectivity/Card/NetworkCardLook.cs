/*
 * Holds the settings that NetworkCard reads, some once while dressing the card and others on each
 * repaint. They are init-only, so a different look means a new record.
 */
namespace LudoMivel.Game;

/// <summary>The measures and colours of home's network card.</summary>
public sealed record NetworkCardLook
{
    public bool RespectSafeArea { get; init; } = true;

    /// <summary>From the upper and the right edge.</summary>
    public float Gap { get; init; } = 34;

    /// <summary>
    /// The glow and the sheen are sized from this. Bars, divider and texts keep fixed offsets in
    /// NetworkCard, so a much narrower card needs changes there too.
    /// </summary>
    public Vector2 CardSize { get; init; } = new(500, 72);
    public Color CardColor { get; init; } = Color.Hex("#090909").WithAlpha(0.97f);
    public Color OutlineColor { get; init; } = Color.Hex("#8A6500").WithAlpha(0.72f);
    public Color ShadowColor { get; init; } = Color.Hex("#E8961D").WithAlpha(0.18f);
    public Vector2 OutlineDistance { get; init; } = new(1, -1);
    public Vector2 ShadowDistance { get; init; } = new(0, -2);
    public Color TitleColor { get; init; } = Color.Hex("#D6A620").WithAlpha(0.82f);
    public float TitleFontSize { get; init; } = 16;
    public float StatusFontSize { get; init; } = 24;
    /// <summary>
    /// Replaces the alpha of the signal's colour.
    /// </summary>
    public float InnerGlowAlpha { get; init; } = 0.08f;
    public float AccentGlowAlpha { get; init; } = 0.18f;
    public Color DimBarColor { get; init; } = new(1, 1, 1, 0.13f);
    public bool PulseLiveDot { get; init; } = true;
    public float DotPulseAmount { get; init; } = 0.07f;
}
