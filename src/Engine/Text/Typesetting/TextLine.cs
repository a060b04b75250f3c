namespace LudoMivel.Engine;

/// <summary>The glyphs from First up to End on one line, and where the line stands in the text's rectangle.</summary>
internal readonly record struct TextLine(int First, int End, float Width, float Ascent, float Descent)
{
    public bool EndsParagraph { get; init; }

    /// <summary>Cut, with three dots after the last glyph.</summary>
    public bool Dots { get; init; }

    public float X { get; init; }

    public float Baseline { get; init; }

    public float Height => Ascent + Descent;

    public float Top => Baseline - Ascent;

    public float Bottom => Baseline + Descent;
}
