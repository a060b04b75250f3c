namespace LudoMivel.Game.Legacy;

/// <summary>Lets ornaments swing about where they rest. The older country pages move so.</summary>
public abstract class AmbientMotion : Component
{
    protected static float Now => (float)App.Clock.UnscaledTime;

    private protected RestingPlaces Rests { get; } = new();

    protected static float Wave(float speed, float phase = 0) => MathF.Sin(speed * Now + phase);

    protected void Grow(Box? box, float factor) => Rests.Grow(box, factor);

    protected void Raise(Box? box, float by) => Rests.Shift(box, 0, by);

    /// <summary>So that no pause makes a swing the new rest.</summary>
    protected override void OnDisable() => Rests.PutBack();
}
