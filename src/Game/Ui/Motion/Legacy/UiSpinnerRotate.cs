namespace LudoMivel.Game.Legacy;

/// <summary>A spinner that gathers speed when it is shown, and runs out before it hides.</summary>
public sealed class UiSpinnerRotate : Component
{
    float currentSpeed, startSpeed, targetSpeed, easeTimer;
    bool easing;

    /// <summary>Degrees a second, clockwise.</summary>
    public float Speed { get; set; } = 180;

    public bool EaseIn { get; set; } = true;
    public bool EaseOut { get; set; } = true;
    public float EaseDuration { get; set; } = 0.35f;

    public void StopAndHide()
    {
        if (EaseOut && IsActiveAndEnabled) EaseTo(0);
        else Node.Active = false;
    }

    /// <summary>Offered: eases to another speed.</summary>
    public void SetSpeed(float newSpeed) => EaseTo(Speed = newSpeed);

    protected override void OnEnable()
    {
        (currentSpeed, easing) = (EaseIn ? 0 : Speed, false);
        if (EaseIn) EaseTo(Speed);
    }

    protected override void OnUpdate()
    {
        var step = App.Clock.UnscaledStep;
        if (easing)
        {
            easeTimer += step;
            var share = easeTimer < EaseDuration ? easeTimer / EaseDuration : 1;
            var eased = share < 0.5f ? 2 * share * share : 1 - (2 - 2 * share) * (2 - 2 * share) / 2;
            currentSpeed = float.Lerp(startSpeed, targetSpeed, eased);
            easing = share < 1;
            if (!easing && targetSpeed <= 0) Node.Active = false;
        }
        if (Node.IsSeen) Box.Turn = (Box.Turn - currentSpeed * step) % 360;
    }

    void EaseTo(float speed) => (startSpeed, targetSpeed, easeTimer, easing) = (currentSpeed, speed, 0, true);
}
