namespace LudoMivel.Game;

/// <summary>How a movement spreads over its time; both are shares from 0 to 1.</summary>
public static class Ease
{
    public static float Evenly(float time) => time;

    /// <summary>Fast at first, ever slower towards the end.</summary>
    public static float Out(float time) => 1 - (1 - time) * (1 - time) * (1 - time);

    /// <summary>The same for a time that may lie before its start or after its end.</summary>
    public static float OutWithin(float time) => Out(Math.Clamp(time, 0, 1));

    /// <summary>Slow at both ends.</summary>
    public static float InOut(float time) => time * time * (3 - 2 * time);
}
