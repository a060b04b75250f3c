namespace LudoMivel.Game;

/// <summary>One stretch of a press motion: to this multiple of the resting scale, in so many seconds.</summary>
public readonly record struct ScaleLeg(float Factor, float Seconds, bool IsEven = false);
