using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>The colours a laid out text is drawn with.</summary>
public readonly record struct TextInk(SKColorF Color)
{
    public TextGradient? Gradient { get; init; }

    public TextLook? Look { get; init; }

    /// <summary>Draws everything in the one colour, whatever the tags say.</summary>
    public bool IgnoreTagColors { get; init; }
}
