/*
 * Recomputes each light from the title's words, the stage's colour and one running phase on every
 * late update. ResolveEnergy turns the title into a strength, ApplyFrame derives the colours,
 * sizes and turn from it, and Light writes the colours. Since only the phase is kept between
 * frames, a new title or stage colour shows on the next one. Parts left empty are skipped.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lets the lights around the panel's hero breathe, the more the better the result reads.
/// <see cref="LudoMivelAAAResultMoodFx"/> replaced it; shown in "Legacy.Result.DuelWin" and its like.
/// </summary>
[Single]
public sealed class LudoMivelAAAResultCinematicChromeV1 : Component
{
    static readonly Color Gold = Color.Hex("#FFC247");

    /// <summary>The first words that the title contains decide.</summary>
    static readonly (string Word, float Energy)[] Energies =
    [
        ("you win", 1), ("1st place", 1), ("champion", 1), ("new best", 0.82f), ("rank up", 0.82f),
        ("2nd place", 0.72f), ("runner", 0.72f), ("submitted", 0.62f), ("draw", 0.46f), ("refund", 0.42f),
        ("lost", 0.24f), ("defeat", 0.24f),
        ("calculat", 0.3f), ("process", 0.3f), ("verif", 0.3f),
    ];

    /// <summary>
    /// Unscaled seconds since the component was enabled. All waves read it, so they stay in step
    /// and go on while game time is slowed.
    /// </summary>
    float phase;

    [MayBeEmpty] public Picture? StageBackground { get; set; }
    [MayBeEmpty] public Label? HeroTitle { get; set; }
    [MayBeEmpty] public Picture? AuraSoft { get; set; }
    [MayBeEmpty] public Picture? AuraRing { get; set; }
    [MayBeEmpty] public Box? RaysRoot { get; set; }
    [MayBeEmpty] public Picture[] Rays { get; set; } = [];
    [MayBeEmpty] public Picture? PrizeGlow { get; set; }
    [MayBeEmpty] public Picture? HeroEdgeGlow { get; set; }
    [MayBeEmpty] public Picture? ButtonShine { get; set; }

    /// <summary>
    /// The table's order settles titles that contain several words: "Runner up, you lost" gives
    /// 0.72, not 0.24. A missing title or one without a known word gives 0.52.
    /// </summary>
    public float ResolveEnergy()
    {
        foreach (var (word, energy) in Energies)
            if (HeroTitle?.Text.Contains(word, StringComparison.OrdinalIgnoreCase) is true) return energy;
        return 0.52f;
    }

    protected override void OnEnable()
    {
        phase = 0;
        ApplyFrame();
    }

    protected override void OnLateUpdate()
    {
        phase += App.Clock.UnscaledStep;
        ApplyFrame();
    }

    void ApplyFrame()
    {
        var energy = ResolveEnergy();
        // The exact comparison holds because the energy comes straight from the table and is never
        // calculated.
        var won = energy == 1;
        // A missing or almost black stage would leave the lights invisible, so gold steps in.
        var accent = StageBackground?.Color is { } stage && Math.Max(stage.R, Math.Max(stage.G, stage.B)) > 0.03f
            ? stage.WithAlpha(1)
            : Gold;
        // A win gives 0.185 + 0.035 = 0.22 opacity, a defeat 0.075 * 0.24 + 0.035 = 0.053.
        Light(AuraSoft, accent, (won ? 0.185f : 0.075f) * energy + 0.035f);
        AuraSoft?.Box.Scale = new Vector2(1 + energy * (won ? 0.045f : 0.018f) * Wave(won ? 2.7f : 1.7f));
        Light(AuraRing, accent.Blend(Color.White, won ? 0.25f : 0.08f), (won ? 0.62f : 0.26f) * energy + 0.08f);
        AuraRing?.Box.Scale = new Vector2(1 + energy * 0.022f * Wave(2.1f, 0.8f));
        RaysRoot?.Turn = (won ? 8.5f : 2) * phase;
        // Each ray runs 0.61 ahead of the one before, so the shimmer travels around them; its
        // factor stays between 0.56 and 1.
        for (var i = 0; i < Rays.Length; i++)
            Light(Rays[i], i % 2 == 0 ? accent : accent.Blend(Color.White, 0.48f),
                ((won ? 0.105f : 0.04f) * energy + 0.015f) * (0.78f + 0.22f * Wave(2.3f, 0.61f * i)));
        Light(PrizeGlow, accent, ((won ? 0.135f : 0.05f) * energy + 0.025f) * (0.82f + 0.18f * Wave(2.4f, 1.1f)));
        Light(HeroEdgeGlow, accent, (won ? 0.5f : 0.2f) * energy + 0.18f);
        Light(ButtonShine, Color.White, won ? 0.1f + 0.035f * Wave(2) : 0.07f);
    }

    float Wave(float speed, float ahead = 0) => MathF.Sin(phase * speed + ahead);

    static void Light(Picture? light, Color color, float alpha) => light?.Color = color.WithAlpha(alpha);
}
