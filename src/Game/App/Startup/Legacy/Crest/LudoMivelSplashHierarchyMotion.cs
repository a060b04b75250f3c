using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Moves those pieces of the crest that the scene switches on. <see cref="SplashPrototypeView"/> replaced it; shown in
/// "Legacy.Splash.Motion".
/// </summary>
public sealed class LudoMivelSplashHierarchyMotion : CrestMotion
{
    public bool AnimateLogoAndText, AnimateRingsOnly, AnimateGlows, AnimateSparks;
    public float OuterRingDegreesPerSecond = -18, InnerRingDegreesPerSecond = 25;

    protected override void OnEnable()
    {
        if (AutoFindOnAwake) AutoFind();
        CacheBaseTransforms();
    }

    protected override void OnUpdate()
    {
        if (AnimateLogoAndText)
        {
            BobLogo(GameNow);
            BreatheTexts(GameNow);
        }
        if (AnimateRingsOnly)
        {
            RingOuter?.Turn += OuterRingDegreesPerSecond * App.Clock.Step;
            RingInner?.Turn += InnerRingDegreesPerSecond * App.Clock.Step;
        }
        if (AnimateGlows) PulseGlows(GameNow);
        if (AnimateSparks) FloatSparks(GameNow);
    }
}
