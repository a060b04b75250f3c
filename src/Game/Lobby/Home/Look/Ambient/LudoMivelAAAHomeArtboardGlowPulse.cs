/*
 * On each update while seen, blends the graphic's alpha between MinAlpha and MaxAlpha, using its
 * own PhaseOffset instead of the inherited Wave.
 */
namespace LudoMivel.Game;

/// <summary>Lets a glow behind the lobby breathe slowly.</summary>
[Single]
public sealed class LudoMivelAAAHomeArtboardGlowPulse() : AmbientEffect(6)
{
    [MayBeEmpty] public Graphic? Graphic { get; set; }

    public float MinAlpha { get; set; } = 0.08f;

    public float MaxAlpha { get; set; } = 0.18f;

    public float PhaseOffset { get; set; }

    /// <summary>
    /// An assigned graphic is kept; otherwise the node's own is used.
    /// </summary>
    protected override void OnWake() => Graphic ??= Get<Graphic>();

    protected override void Show() =>
        Graphic.OrNull()?.SetAlpha(float.Lerp(MinAlpha, MaxAlpha, HomeDesign.Wave(Duration, PhaseOffset)));
}
