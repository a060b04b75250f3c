namespace LudoMivel.Engine;

/// <summary>What the tags around a piece of text ask for.</summary>
internal readonly record struct Mark()
{
    public Color? Color { get; init; }

    public FontStyle Style { get; init; }

    /// <summary>A size of its own; 0 for the text's size.</summary>
    public float Size { get; init; }

    public float Scale { get; init; } = 1;

    public string? Link { get; init; }

    public string? Picture { get; init; }

    public float SizeIn(float textSize) => Size > 0 ? Size : textSize * Scale;
}
