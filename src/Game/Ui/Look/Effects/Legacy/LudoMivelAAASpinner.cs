namespace LudoMivel.Game.Legacy;

/// <summary>Turns a loading mark.</summary>
public sealed class LudoMivelAAASpinner : Component
{
    /// <summary>Degrees a second, anticlockwise.</summary>
    public float Speed { get; set; } = -140;

    protected override void OnUpdate()
    {
        if (!Node.IsSeen) return;
        Box.Turn = (Box.Turn + Speed * App.Clock.UnscaledStep) % 360;
    }
}
