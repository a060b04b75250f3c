namespace LudoMivel.Engine;

/// <summary>The app's text.</summary>
public sealed class Label : TextGraphic
{
    public Label() : base(new TextStyle()) { }

    /// <summary>Asks for a heavier cut than the font's own.</summary>
    public int Weight { get => TextStyle.Weight; set => TextStyle = TextStyle with { Weight = value }; }

    /// <summary>Takes the largest size between the smallest and the greatest allowed at which the text fits.</summary>
    public bool AutoSize { get => TextStyle.AutoSize; set => TextStyle = TextStyle with { AutoSize = value }; }

    public bool Wrap { get => TextStyle.Wrap; set => TextStyle = TextStyle with { Wrap = value }; }

    public TextOverflow Overflow { get => TextStyle.Overflow; set => TextStyle = TextStyle with { Overflow = value }; }

    /// <summary>0 is no limit.</summary>
    public int MaxLines { get => TextStyle.MaxLines; set => TextStyle = TextStyle with { MaxLines = value }; }

    /// <summary>Spacings are hundredths of the font's size, added to the natural distance.</summary>
    public float CharacterSpacing
    {
        get => TextStyle.CharacterSpacing;
        set => TextStyle = TextStyle with { CharacterSpacing = value };
    }

    public float WordSpacing
    {
        get => TextStyle.WordSpacing;
        set => TextStyle = TextStyle with { WordSpacing = value };
    }

    public float LineSpacing
    {
        get => TextStyle.LineSpacing;
        set => TextStyle = TextStyle with { LineSpacing = value };
    }

    public Margins Margins { get => TextStyle.Margins; set => TextStyle = TextStyle with { Margins = value }; }

    public bool HasGradient { get; set => Set(ref field, value); }

    /// <summary>Colours that multiply the text's own while <see cref="HasGradient"/> is on.</summary>
    public TextGradient Gradient { get; set => Set(ref field, value); } = new(Color.White, Color.White);

    public bool IgnoreTagColors { get; set => Set(ref field, value); }

    protected override TextColors Colors => new(Color)
    {
        Look = Look, Gradient = HasGradient ? Gradient : null, IgnoreTags = IgnoreTagColors,
    };
}
