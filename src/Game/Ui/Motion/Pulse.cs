namespace LudoMivel.Game;

/// <summary>Swells and shrinks its object to catch the eye.</summary>
public sealed class Pulse : Component
{
    public float Strength { get; set; } = 0.1f;
    public float Seconds { get; set; } = 0.9f;

    protected override void OnUpdate() =>
        Box.Scale = new Vector2(1 + Strength * (float)Math.Sin(App.Clock.Time * Math.Tau / Seconds));
}
