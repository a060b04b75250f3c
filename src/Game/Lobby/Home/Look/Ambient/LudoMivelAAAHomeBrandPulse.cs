/*
 * Sets the glow's alpha from the shared wave: 0.22 at wave 0 and 0.36 at wave 1.
 */
namespace LudoMivel.Game;

/// <summary>Lets the glow behind the brand breathe.</summary>
public sealed class LudoMivelAAAHomeBrandPulse() : AmbientEffect(3.6f)
{
    [MayBeEmpty] public Picture? Glow { get; set; }

    protected override void OnWake() => Glow ??= Node.MaybeChild("BrandPulseGlow")?.Get<Picture>();

    protected override void Show() => Glow.OrNull()?.SetAlpha(0.22f + 0.14f * Wave);
}
