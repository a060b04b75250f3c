namespace LudoMivel.Engine;

/// <summary>The older, simpler kind of text that some screens still carry.</summary>
public sealed class PlainLabel : TextGraphic
{
    // Hundredths of the font's size from one line to the next.
    const float NaturalLine = 117;

    public PlainLabel() : base(new TextStyle { Size = 14, MinSize = 10, MaxSize = 40, Overflow = TextOverflow.Cut }) { }

    /// <summary>Takes the largest size between the smallest and the greatest allowed at which the text fits.</summary>
    public bool BestFit { get => TextStyle.AutoSize; set => TextStyle = TextStyle with { AutoSize = value }; }

    /// <summary>Off, lines run out of the rectangle at the sides.</summary>
    public bool Wrap { get => TextStyle.Wrap; set => Restyle(value, CutsLines, LineSpacing); }

    /// <summary>Lines that find no room below are left out.</summary>
    public bool CutsLines { get; set => Restyle(Wrap, field = value, LineSpacing); } = true;

    /// <summary>The distance of two lines as a multiple of the natural one.</summary>
    public float LineSpacing { get; set => Restyle(Wrap, CutsLines, field = value); } = 1;

    void Restyle(bool wrap, bool cutsLines, float lineSpacing) => TextStyle = TextStyle with
    {
        Wrap = wrap,
        Overflow = wrap && cutsLines ? TextOverflow.Cut : TextOverflow.Free,
        LineSpacing = (lineSpacing - 1) * NaturalLine,
    };
}
