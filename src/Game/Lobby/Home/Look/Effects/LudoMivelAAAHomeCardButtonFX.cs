/*
 * Gives a home card its answer to the pointer, in one of two ways chosen by Kind. The base classes
 * track hover and press, tween the scale and lift, and call Paint; this class supplies the values
 * and adds shadow, card chrome and tap cue. Kind is read in OnWake as well as later, and
 * ConfigureGameCardPrototypeMotion can turn a card into a game card afterwards. Colours, shadow
 * and cue are worked out from stored resting values, so repeated events do not add up.
 */
using static LudoMivel.Game.HomeDesign;

namespace LudoMivel.Game;

/// <summary>A wallet card grows under the pointer; a game card rises, glows and nudges its tap cue.</summary>
[Single]
public sealed class LudoMivelAAAHomeCardButtonFX : BrighteningPressEffect
{
    const float TapCueMotionDuration = 0.16f;

    /// <summary>
    /// Null until ApplyModePalette is called; edges then follow the base class.
    /// </summary>
    LudoMivelAAAHomeModeCardFxPalette? palette;
    (Vector2 Distance, Color Color) restShadow;
    /// <summary>
    /// The cue's pose as found in OnWake, or null where the card has no cue.
    /// </summary>
    Pose? tapCue;
    Routine? cueMotion;

    public LudoMivelAAAHomeCardButtonFX()
    {
        (PressDuration, HoverFillLift, PressFillLift) = (0.09f, 0.04f, 0.06f);
        (OutlineHoverBoost, OutlinePressBoost) = (0.12f, 0.22f);
    }

    public LudoMivelAAAHomeCardFxKind Kind { get; set; }

    public float HoverScale { get; set; } = 1.012f;

    public float WalletPressedScale { get; set; } = 0.992f;

    /// <summary>
    /// A press wins over a hover. A game card ignores HoverScale, as its hover shows in the lift.
    /// </summary>
    protected override float Scale => IsGameCard ? base.Scale : Pressed ? WalletPressedScale : Hovered ? HoverScale : 1;

    protected override Vector2 Warmth => IsGameCard ? new(0.03f, 0.02f) : default;

    /// <summary>
    /// With a palette, a wallet card's stroke gains 0.12 alpha under the pointer or 0.22 when
    /// pressed, up to 1. A game card takes the stroke as it is, and a faint white at rest.
    /// </summary>
    protected override Color Edge => (palette, Hovered || Pressed) switch
    {
        ({ } mode, true) => IsGameCard ? mode.HoverStroke : Boosted(mode.HoverStroke),
        (not null, false) when IsGameCard => Color.White.WithAlpha(0.105f),
        _ => base.Edge,
    };

    bool IsGameCard => Kind == LudoMivelAAAHomeCardFxKind.GameCard;

    public void ConfigureGameCardPrototypeMotion()
    {
        (Kind, PressedScale, ReleaseDuration) =
            (LudoMivelAAAHomeCardFxKind.GameCard, HomeDesign.PressedScale, ReleaseSeconds);
        (HoverLiftY, OutlineHoverBoost) = (HoverLift, 0.22f);
        // CaptureRest skips a card that is hovered, pressed or moving, so a call in mid-press does
        // not take the shrunken scale for the resting one.
        CaptureRest();
    }

    /// <summary>
    /// Only stores the palette; the edge changes at the next Paint.
    /// </summary>
    public void ApplyModePalette(LudoMivelAAAHomeModeCardFxPalette modePalette) => palette = modePalette;

    /// <summary>
    /// PressDuration therefore counts for wallet cards only.
    /// </summary>
    protected override float Seconds(bool isPress) => isPress && IsGameCard ? PressSeconds : base.Seconds(isPress);

    protected override void OnWake()
    {
        // A wallet card never lifts. A game card keeps a positive lift that was already set and
        // otherwise gets the default.
        HoverLiftY = !IsGameCard ? 0 : HoverLiftY > 0 ? HoverLiftY : HoverLift;
        tapCue = Pose.Of(LudoMivelAAAHomeModeCardLayoutUtility.InnerOf(Node).MaybeChild("ModeTapCue")?.Box);
    }

    protected override void OnDisable()
    {
        // The base paints the resting state first; the cue's tween is then stopped and its pose
        // restored outright, since no tween can finish on a card that is off.
        base.OnDisable();
        cueMotion?.Stop();
        tapCue?.Show();
    }

    protected override void CaptureColors()
    {
        base.CaptureColors();
        if (Node.GetExact<Shadow>() is { } shadow) restShadow = (shadow.Distance, shadow.Color);
    }

    protected override void Paint()
    {
        base.Paint();
        // Comes before the test for a face, so the cue moves even on a card without a picture.
        if (IsGameCard) MoveTapCue();
        if (Face == null) return;
        if (IsGameCard) LudoMivelAAAHomeModeCardLayoutUtility.ApplyHoverChrome(Node, Hovered, Pressed);
        if (Node.GetExact<Shadow>() is not { } shadow) return;
        // Starting from the stored shadow, a hover turns an alpha of 0.3 into 0.38 however often
        // it is painted; a press puts the resting shadow back.
        var (distance, color) = restShadow;
        (shadow.Distance, shadow.Color) = IsGameCard && Hovered && !Pressed
            ? (distance - new Vector2(0, Hpx(4)), color.WithAlpha(Math.Min(color.A + 0.08f, 1)))
            : restShadow;
    }

    void MoveTapCue()
    {
        if (tapCue is not { Box: var cue } rest || !IsActiveAndEnabled) return;
        var (shift, size) = Pressed ? (Hpx(3), 0.94f) : Hovered ? (Hpx(2), 1.04f) : (0, 1);
        // The tween starts where the cue is now, so a quick change of state does not jump, but it
        // aims from the resting pose, so shifts do not pile up.
        var (position, scale) = (cue.Position, cue.Scale);
        cueMotion?.Stop();
        cueMotion = Run(UIEase.Tween(cue.Node, TapCueMotionDuration, share =>
        {
            cue.Position = Vector2.Lerp(position, rest.Position + new Vector2(shift, 0), share);
            cue.Scale = Vector2.Lerp(scale, rest.Scale * size, share);
        }));
    }
}
