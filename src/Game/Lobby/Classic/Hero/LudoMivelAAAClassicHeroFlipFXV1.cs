/*
 * Rocks the board gently about Z and adds a full turn about Y for each flip. OnLateUpdate starts
 * flips after idle time, ShowState when the pointer enters; both go through StartFlip, which
 * resets the shared timers.
 */
namespace LudoMivel.Game;

/// <summary>Turns the hero's board over like a coin, now and then and when the pointer comes.</summary>
[Single, Order(10010)]
public sealed class LudoMivelAAAClassicHeroFlipFXV1 : PointerAware
{
    public float IdleTilt = 1.1f, IdleTiltSpeed = 1.05f, IdleFlipInterval = 4.6f, FlipDuration = 0.72f;
    public float MinimumHoverFlipGap = 0.9f;
    public bool FlipOnHover = true;

    /// <summary>
    /// Taken at the first enable only; OnDisable returns to it, so a flip cut short leaves no skew.
    /// </summary>
    Vector3? baseRotation;
    float idleTimer, flipElapsed;
    /// <summary>
    /// Far enough back that a hover at clock time 0 already passes the gap.
    /// </summary>
    double lastFlipStart = -100;
    bool flipping, hovered;

    protected override void OnEnable()
    {
        base.OnEnable();
        baseRotation ??= Box.Rotation;
        Get<Graphic>()?.TakesHits = true;
        flipping = false;
        // A head start of 1.4 to 4.6 seconds, so by default the first idle flip comes within 3.2
        // seconds.
        idleTimer = float.Lerp(1.4f, Math.Max(1.5f, IdleFlipInterval), Random.Shared.NextSingle());
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (baseRotation is { } rest) Box.Rotation = rest;
    }

    protected override void OnLateUpdate()
    {
        if (!Node.IsShown || baseRotation is not { } rest) return;
        var step = App.Clock.UnscaledStep;
        if (!flipping && (idleTimer += step) >= IdleFlipInterval) StartFlip();
        var time = flipping ? (flipElapsed += step) / Math.Max(0.18f, FlipDuration) : 0;
        if (time >= 1) (flipping, time) = (false, 0);
        var tilt = IdleTilt * (float)Math.Sin(App.Clock.UnscaledTime * IdleTiltSpeed)
            * (IsInside ? 0.45f : 1) * (IsPressed ? 0.25f : 1);
        // Eased at both ends: time 0.5 gives 180 degrees. A full turn looks like none, so the
        // reset to 0 does not jump.
        Box.Rotation = rest + new Vector3(0, 360 * time * time * (3 - 2 * time), tilt);
    }

    protected override void ShowState()
    {
        // Only the step from outside to inside counts; an entry during a flip is not made up for
        // later.
        if (IsInside && !hovered && FlipOnHover && !flipping
            && App.Clock.UnscaledTime - lastFlipStart >= MinimumHoverFlipGap) StartFlip();
        hovered = IsInside;
    }

    void StartFlip() => (flipping, idleTimer, flipElapsed, lastFlipStart) = (true, 0, 0, App.Clock.UnscaledTime);
}
