namespace LudoMivel.Engine;

/// <summary>Everything that decides where the letters of a text stand; colours are given when it is drawn.</summary>
public readonly record struct TextStyle()
{
    public Font Font { get; init; } = Font.Regular;

    public FontStyle Style { get; init; }

    /// <summary>Asks for a heavier cut than the font's own.</summary>
    public int Weight { get; init; } = 400;

    public float Size { get; init; } = 36;

    /// <summary>The largest size between the two below at which the text fits.</summary>
    public bool AutoSize { get; init; }

    public float MinSize { get; init; } = 18;

    public float MaxSize { get; init; } = 72;

    public TextAlign Align { get; init; }

    public bool Wrap { get; init; } = true;

    public TextOverflow Overflow { get; init; }

    /// <summary>0 is no limit.</summary>
    public int MaxLines { get; init; }

    /// <summary>Spacings are hundredths of the font's size, added to the natural distance.</summary>
    public float CharacterSpacing { get; init; }

    public float WordSpacing { get; init; }

    public float LineSpacing { get; init; }

    public float ParagraphSpacing { get; init; }

    public Margins Margins { get; init; }

    /// <summary>Off for names and messages from outside: tags are then shown as they were written.</summary>
    public bool Markup { get; init; } = true;

    /// <summary>The size that preferred widths and heights are measured at.</summary>
    internal float FullSize => AutoSize ? MaxSize : Size;
}
