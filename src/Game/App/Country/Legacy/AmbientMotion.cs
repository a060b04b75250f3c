namespace LudoMivel.Game.Legacy;

/// <summary>Lets ornaments swing about where they rest. The older country pages move so.</summary>
public abstract class AmbientMotion : Component
{
    readonly Dictionary<Box, (Vector2 Position, Vector2 Scale)> rests = [];

    protected static float Now => (float)App.Clock.UnscaledTime;

    protected static float Wave(float speed, float phase = 0) => MathF.Sin(speed * Now + phase);

    /// <summary>Where an object stood when it was first moved.</summary>
    protected (Vector2 Position, Vector2 Scale) Rest(Box box) =>
        rests.TryGetValue(box, out var rest) ? rest : rests[box] = (box.Position, box.Scale);

    protected void Grow(Box? box, float factor) => box?.Scale = Rest(box).Scale * factor;

    protected void Raise(Box? box, float by) => box?.Position = Rest(box).Position + new Vector2(0, by);

    /// <summary>Puts all back, so that no pause makes a swing the new rest.</summary>
    protected override void OnDisable()
    {
        foreach (var (box, rest) in rests)
            if (!box.Node.IsDestroyed) (box.Position, box.Scale) = rest;
        rests.Clear();
    }
}
