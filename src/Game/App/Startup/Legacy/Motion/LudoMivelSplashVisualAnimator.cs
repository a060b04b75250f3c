/*
 * Two things run side by side: the update moves logo, rings, sparks and badges by the clock, and a
 * routine started on enabling fades the overlay in, fills the bar and fades out. Waking hides the
 * overlay and empties the bar, so nothing shows before the intro. The routine ends by switching
 * the node off, which also ends the motion.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// An overlay that fades in, fills its bar by the clock and goes away. <see cref="SplashPrototypeView"/> replaced it;
/// shown in "Legacy.Splash.Overlay".
/// </summary>
public sealed class LudoMivelSplashVisualAnimator : Component
{
    public float IntroDuration = 0.65f, FillDuration = 3.2f, AutoFadeAfterSeconds = 3.75f, FadeOutDuration = 0.35f;
    public bool FadeOverlayAfterIntro = true;
    [MayBeEmpty] public FadeGroup? RootGroup;
    [MayBeEmpty] public Box? LogoRoot, RingOuter, RingInner;
    [MayBeEmpty] public List<Box> Sparks = [], TrustBadges = [];
    [MayBeEmpty] public Label? PercentText;
    [MayBeEmpty] public Picture? LoadingFill;

    readonly RestingPlaces rests = new();

    protected override void OnWake()
    {
        RootGroup ??= Get<FadeGroup>();
        RootGroup?.SetTouchable(false);
        RootGroup?.Alpha = 0;
        LoadingFill?.Fill = 0;
        // Sparks float around where the scene put them, unlike the logo and rings, which Pose
        // places outright.
        rests.Record(Sparks);
    }

    protected override void OnEnable()
    {
        StopAllRoutines();
        Run(Splash());
    }

    protected override void OnUpdate()
    {
        var t = RealNow;
        // The intro writes the logo's scale too, so both have a say in it while the intro runs.
        Pose(LogoRoot, new(0, 7 * MathF.Sin(2.4f * t)), 0.018f * MathF.Sin(2.1f * t));
        Pose(RingOuter, new(7 * MathF.Cos(0.72f * t), 10 * MathF.Sin(0.72f * t)), 0.03f * MathF.Sin(1.18f * t));
        Pose(RingInner, new(5 * MathF.Cos(1.1f - 0.95f * t), 7 * MathF.Sin(1.1f - 0.95f * t)),
            0.042f * MathF.Sin(1.52f * t + 1.1f));
        RingOuter?.Turn = 10 * t + 2.6f * MathF.Sin(0.86f * t);
        RingInner?.Turn = -16 * t + 3.8f * MathF.Sin(1.08f * t + 1.1f);
        for (var i = 0; i < Sparks.Count; i++)
        {
            // Each spark has its own phase and a slightly higher speed than the one before, so
            // they drift apart: 0.85 for the first, 0.91 for the second.
            var angle = 0.77f * i + (0.85f + 0.06f * i) * t;
            var light = 0.35f + 0.56f * Swell(angle + 1.3f);
            rests.Shift(Sparks[i], 0, 18 * MathF.Sin(angle));
            // Size follows the light, so a spark is largest when brightest: a light of 0.35 gives
            // about 1.01, one of 0.91 about 1.26.
            Sparks[i].Scale = new(0.85f + 0.45f * light);
            SetAlpha(Sparks[i].Node.Get<Picture>(), light);
        }
        for (var i = 0; i < TrustBadges.Count; i++)
            TrustBadges[i].Scale = new(1 + 0.018f * MathF.Sin(1.55f * t + 0.55f * i));
    }

    /// <summary>
    /// Sets position and scale outright, so whatever the scene gave these boxes is overwritten in
    /// each frame.
    /// </summary>
    static void Pose(Box? box, Vector2 position, float growth)
    {
        if (box is not null) (box.Position, box.Scale) = (position, new(1 + growth));
    }

    IEnumerator Splash()
    {
        yield return Over(IntroDuration, share =>
        {
            RootGroup?.Alpha = Ease.InOut(share);
            LogoRoot?.Scale = new(0.82f + 0.18f * Clamp01(EaseOutBack(share)));
        });
        yield return Over(FillDuration, share =>
        {
            LoadingFill?.Fill = Ease.InOut(share);
            PercentText?.Text = Percent(Ease.InOut(share));
        });
        // Without the fade, or without a group to fade, the overlay stays up with its bar full.
        if (!FadeOverlayAfterIntro || RootGroup is not { } group) yield break;
        // AutoFadeAfterSeconds counts from the start of the fill, so by default 3.75 - 3.2 = 0.55
        // s are left to wait.
        yield return Over(AutoFadeAfterSeconds - FillDuration, null);
        var from = group.Alpha;
        // Scales the alpha that it found, so the fade starts without a jump.
        yield return Over(FadeOutDuration, share => group.Alpha = from * (1 - Ease.InOut(share)));
        Node.Active = false;
    }
}
