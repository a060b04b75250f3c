namespace LudoMivel.Game;

/// <summary>Turns its object slowly and steadily.</summary>
public sealed class Turning : Component
{
    public float DegreesPerSecond { get; set; } = -70;

    protected override void OnUpdate() => Box.Turn = (Box.Turn + DegreesPerSecond * App.Clock.Step) % 360;
}
