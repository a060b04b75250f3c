namespace LudoMivel.Engine;

/// <summary>The colours of a laid out text.</summary>
public readonly record struct TextColors(Color Color)
{
    public TextGradient? Gradient { get; init; }

    public TextLook? Look { get; init; }

    /// <summary>Draws everything in the one colour, whatever the tags say.</summary>
    public bool IgnoreTags { get; init; }
}
