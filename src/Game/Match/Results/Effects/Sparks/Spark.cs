namespace LudoMivel.Game;

/// <summary>A small piece of light on its way. Places count from the middle of its layer, y upwards.</summary>
public readonly record struct Spark(SparkKind Kind, Vector2 From, Vector2 To, Vector2 Size, Color Color, float Seconds)
{
    /// <summary>Waits for so long before it shows.</summary>
    public float Delay { get; init; }

    /// <summary>In degrees, anticlockwise.</summary>
    public float Turn { get; init; }

    /// <summary>How far it turns in its life.</summary>
    public float Spin { get; init; }

    public Vector2 At(float life) => Vector2.Lerp(From, To, Kind.Flight(life))
        + new Vector2(Kind.Sway * MathF.Sin(life * Kind.SwayTurns * MathF.Tau), -Kind.Fall * life * life);
}
