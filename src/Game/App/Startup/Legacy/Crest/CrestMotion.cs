/*
 * Finds the crest's pieces by node name and offers the small sine movements that its components
 * combine. AutoFind fills the references, and CacheBaseTransforms then records where the boxes
 * rest. The movements pass offsets and factors to Rests and do not add to the last frame's pose.
 * Each takes the time as an argument, so the component chooses between real and game time.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>The named pieces of the splash with the crest, and the ways in which its components move them.</summary>
public abstract class CrestMotion : Component
{
    public bool AutoFindOnAwake = true;
    [MayBeEmpty] public Box? LogoRoot, BrandText, TaglineText, RingOuter, RingInner;
    [MayBeEmpty] public Box? GlowTopGold, HeroGoldGlow, GlowBottomSoft;
    [MayBeEmpty] public List<Box> Sparks = [];
    public float GlowScaleAmount = 0.035f, SparkFloatAmount = 18, SparkScaleAmount = 0.16f;
    public float LogoBobAmount = 7, LogoBobSpeed = 2.2f, LogoScaleAmount = 0.018f, BrandScaleAmount = 0.006f;

    private protected RestingPlaces Rests { get; } = new();

    /// <summary>
    /// Built anew at each call and may hold nulls, so users must filter or tolerate them.
    /// </summary>
    protected Box?[] Rings => [RingOuter, RingInner];

    protected Box?[] Glows => [GlowTopGold, HeroGoldGlow, GlowBottomSoft];

    /// <summary>Fills what is unset, and finds the sparks anew.</summary>
    public virtual void AutoFind()
    {
        LogoRoot ??= Part(Node, "WyvornCrest");
        BrandText ??= Part(Node, "BrandText");
        TaglineText ??= Part(Node, "TaglineText");
        RingOuter ??= Part(Node, "RingOuter");
        RingInner ??= Part(Node, "RingInner");
        GlowTopGold ??= Part(Node, "Glow_TopGold");
        HeroGoldGlow ??= Part(Node, "HeroGoldGlow");
        GlowBottomSoft ??= Part(Node, "Glow_BottomSoft");
        // Ordinal order fixes each spark's index, and with it its rhythm in FloatSparks; Spark_10
        // comes before Spark_2.
        Sparks =
        [
            .. Parts(Node, name => name.StartsWith("Spark_", StringComparison.Ordinal))
                .OrderBy(spark => spark.Node.Name, StringComparer.Ordinal),
        ];
    }

    public void CacheBaseTransforms() => Rests.Record(Parts(Node, _ => true));

    protected override void OnWake()
    {
        if (AutoFindOnAwake) AutoFind();
    }

    protected void BobLogo(float t)
    {
        Rests.Shift(LogoRoot, 0, LogoBobAmount * MathF.Sin(LogoBobSpeed * t));
        // The scale runs at 0.82 of the bob's speed, so the two do not peak together each time.
        Rests.Grow(LogoRoot, 1 + LogoScaleAmount * MathF.Sin(0.82f * LogoBobSpeed * t));
    }

    protected void BreatheTexts(float t)
    {
        Rests.Grow(BrandText, 1 + BrandScaleAmount * MathF.Sin(1.45f * t));
        Rests.Grow(TaglineText, 1 + 0.75f * BrandScaleAmount * MathF.Sin(1.25f * t + 0.7f));
    }

    protected void PulseGlows(float t)
    {
        Rests.Grow(GlowTopGold, 1 + GlowScaleAmount * MathF.Sin(t));
        Rests.Grow(HeroGoldGlow, 1 + GlowScaleAmount * MathF.Sin(0.82f * t + 0.65f));
        Rests.Grow(GlowBottomSoft, 1 + GlowScaleAmount * MathF.Sin(0.7f * t + 1.2f));
    }

    protected void FloatSparks(float t)
    {
        for (var i = 0; i < Sparks.Count; i++)
        {
            // Each further spark starts 0.85 radians later in the wave and runs a little faster:
            // spark 0 has 0.75t, spark 2 has 1.7 + 0.84t. So they do not rise as one.
            var angle = 0.85f * i + (0.75f + 0.045f * i) * t;
            Rests.Shift(Sparks[i], 0, SparkFloatAmount * MathF.Sin(angle));
            // The floor matters only when SparkScaleAmount exceeds 0.8; it keeps a spark from
            // vanishing or turning inside out.
            Rests.Grow(Sparks[i], Math.Max(0.2f, 1 + SparkScaleAmount * MathF.Sin(angle + 0.55f)));
        }
    }
}
