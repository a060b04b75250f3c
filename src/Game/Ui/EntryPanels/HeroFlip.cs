namespace LudoMivel.Game;

/// <summary>Tilts a hero's art, and turns it like a coin every few seconds and when the pointer comes.</summary>
public abstract class HeroFlip : PointerAware
{
    public float IdleTilt = 1.1f, IdleTiltSpeed = 1.05f, IdleFlipInterval = 4.6f, FlipDuration = 0.72f;
    public float MinimumHoverFlipGap = 0.9f;
    public bool FlipOnHover = true;

    Vector3? baseRotation;
    double lastFlipStart = -100;
    float idleTimer, flipElapsed;
    bool flipping, wasInside;

    protected override void OnEnable()
    {
        base.OnEnable();
        baseRotation ??= Box.Rotation;
        if (Get<Graphic>() is { } face) face.TakesHits = true;
        flipping = false;
        idleTimer = float.Lerp(1.4f, Math.Max(IdleFlipInterval, 1.5f), Random.Shared.NextSingle());
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (baseRotation is { } rest) Box.Rotation = rest;
    }

    protected override void OnLateUpdate()
    {
        if (!Node.IsSeen) return;
        var step = App.Clock.UnscaledStep;
        if (!flipping && (idleTimer += step) >= IdleFlipInterval) StartFlip();
        var share = flipping ? (flipElapsed += step) / Math.Max(FlipDuration, 0.18f) : 0;
        if (share >= 1) (flipping, share) = (false, 0);
        var tilt = IdleTilt * (float)Math.Sin(App.Clock.UnscaledTime * IdleTiltSpeed)
            * (IsInside ? 0.45f : 1) * (IsPressed ? 0.25f : 1);
        Box.Rotation = baseRotation.GetValueOrDefault() + new Vector3(0, 360 * share * share * (3 - 2 * share), tilt);
    }

    protected override void ShowState()
    {
        var hasEntered = IsInside && !wasInside;
        wasInside = IsInside;
        if (hasEntered && FlipOnHover && !flipping && App.Clock.UnscaledTime - lastFlipStart >= MinimumHoverFlipGap)
            StartFlip();
    }

    void StartFlip() => (flipping, idleTimer, flipElapsed, lastFlipStart) = (true, 0, 0, App.Clock.UnscaledTime);
}
