namespace LudoMivel.Game;

/// <summary>A short movement on the real clock that slows down towards its end.</summary>
static class Glide
{
    /// <param name="show">Hears the share of the way, and 1 at last.</param>
    public static IEnumerator Over(float seconds, Action<float> show)
    {
        seconds = Math.Max(seconds, 0.01f);
        for (var time = 0f; time < seconds;)
        {
            time += App.Clock.UnscaledStep;
            show(Ease.Out(Math.Min(time / seconds, 1)));
            yield return null;
        }
    }

    /// <summary>A scale to rest at; nothing rests at zero.</summary>
    public static Vector2 RestingScale(Box box) => box.Scale.LengthSquared() < 1e-10f ? Vector2.One : box.Scale;

    /// <summary>Lighter, and towards yellow.</summary>
    public static Color Warmed(Color color, float by, float green) => new(
        Math.Clamp(color.R + by, 0, 1), Math.Clamp(color.G + green * by, 0, 1),
        Math.Clamp(color.B + 0.35f * by, 0, 1), color.A);
}
