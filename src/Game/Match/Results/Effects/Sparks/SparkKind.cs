namespace LudoMivel.Game;

/// <summary>How one sort of spark flies, grows and fades over its life.</summary>
public sealed record SparkKind(Func<float, float> Flight, Func<float, float> Fade)
{
    /// <summary>How far it has sunk below its way at the end of its life.</summary>
    public float Fall { get; init; }

    /// <summary>How far it swings to the side.</summary>
    public float Sway { get; init; }

    public float SwayTurns { get; init; }

    public float ScaleFrom { get; init; } = 1;

    public float ScaleTo { get; init; } = 1;

    public static float Rising(float life) => 1 - MathF.Pow(1 - life, 2.2f);

    public static float Flung(float life) => MathF.Sin(life * MathF.PI / 2);

    /// <summary>Shines on until a moment of its life, and is gone at its end.</summary>
    public static Func<float, float> After(float moment) =>
        life => 1 - Ease.InOut(Math.Clamp((life - moment) / (1 - moment), 0, 1));

    public static float AtOnce(float life) => 1 - life;
}
