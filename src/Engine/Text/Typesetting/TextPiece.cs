using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>A part of a line that is drawn at once: letters and underlines of one colour, or a picture.</summary>
internal sealed class TextPiece
{
    public SKTextBlob? Letters { get; init; }

    public SKRect[] Underlines { get; init; } = [];

    public InlinePicture? Picture { get; init; }

    /// <summary>The colour a tag gave; none for the text's own.</summary>
    public Color? Color { get; init; }

    /// <summary>The picture's place, or from the top of the capitals to the line they stand on.</summary>
    public SKRect Box { get; init; }

    public void Draw(SKCanvas canvas, SKPaint paint)
    {
        if (Letters is not null) canvas.DrawText(Letters, 0, 0, paint);
        foreach (var underline in Underlines) canvas.DrawRect(underline, paint);
    }
}
