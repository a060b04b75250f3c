namespace LudoMivel.Game;

/// <summary>Lifts the drawn icon beside it off its ground with two shadows.</summary>
[Single]
public sealed class IconRelief : Component
{
    static readonly Color Night = Color.Bytes(3, 10, 20);

    /// <summary>How far the deeper shadow lies to the right and down.</summary>
    public float Distance => Math.Clamp(0.055f * Math.Min(Box.Width, Box.Height), 0.5f, 3);

    /// <summary>For the shadow on the ground.</summary>
    public static Ink Deep(in Ink ink) => new(Night.WithAlpha(0.65f * ink.Color.A), InkKind.Shade);

    /// <summary>For the icon's own thickness.</summary>
    public static Ink Near(in Ink ink) => new((ink.Color * 0.35f).WithAlpha(ink.Color.A));
}
