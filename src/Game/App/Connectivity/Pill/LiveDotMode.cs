namespace LudoMivel.Game;

/// <summary>The rhythm of the pill's dot: a calm double beat when all is well, faster and wider when not.</summary>
public sealed record LiveDotMode(
    float Period, float Swell, float LeastAlpha, float LeastGlow, float MostGlow, float BreathPeriod, float Breath)
{
    const float Beat = 0.14f;

    public static readonly LiveDotMode
        Good = new(2.05f, 0.06f, 0.78f, 0.14f, 0.30f, 3.2f, 0.0028f),
        Fair = new(1.45f, 0.12f, 0.62f, 0.22f, 0.42f, 2.45f, 0.0045f),
        Poor = new(1.2f, 0.16f, 0.50f, 0.28f, 0.55f, 1.85f, 0.0065f),
        Offline = new(1.65f, 0.18f, 0.48f, 0.30f, 0.62f, 1.55f, 0.0075f);

    public static LiveDotMode Of(ConnectivitySignal signal) =>
        signal.Bars switch { < 1 => Offline, 1 => Poor, < 4 => Fair, _ => Good };

    /// <summary>From 0 to 1, so many seconds after the pulse began.</summary>
    public float Wave(double seconds) => (float)(seconds / Period % 1) switch
    {
        var phase when this != Good => Sine(phase),
        < Beat and var phase => MathF.Sin(phase / Beat * MathF.PI),
        < 2 * Beat and var phase => 0.62f * MathF.Sin((phase - Beat) / Beat * MathF.PI),
        _ => 0,
    };

    public float Glow(float wave) => float.Lerp(LeastGlow, MostGlow, wave);

    /// <summary>The scale of the whole pill.</summary>
    public float Breathing(double seconds) =>
        1 + Breath * (1 - MathF.Pow(1 - Sine((float)(seconds / BreathPeriod % 1)), 2));

    static float Sine(float phase) => 0.5f + 0.5f * MathF.Sin(MathF.Tau * phase);
}
