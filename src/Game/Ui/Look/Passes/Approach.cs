namespace LudoMivel.Game;

/// <summary>Easing towards a goal that may move.</summary>
static class Approach
{
    /// <summary>The share of the way left that something eased at this rate goes in this frame.</summary>
    public static float Share(float rate) => 1 - MathF.Exp(-Math.Max(rate, 1) * App.Clock.UnscaledStep);
}
