using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>Lets a badge breathe; shown in "Legacy.Login.Hookup".</summary>
public sealed class LudoMivelLoginBadgePulse : Component
{
    public float minScale = 0.92f, maxScale = 1.08f, periodSeconds = 2.6f;

    protected override void OnUpdate() =>
        Box.Scale = new(float.Lerp(minScale, maxScale, Swell(RealNow / Math.Max(periodSeconds, 0.1f) * MathF.Tau)));
}
