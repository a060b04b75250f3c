namespace LudoMivel.Engine;

/// <summary>
/// What a graphic is drawn in: normally its own colours under a tint; for a shadow's copy one colour in their place.
/// </summary>
public readonly record struct Ink(Color Color, InkKind Kind = InkKind.Own)
{
    /// <summary>The colour in which a piece of the given own colour is to be drawn.</summary>
    public Color Of(Color own) => Kind switch
    {
        InkKind.Own => own * Color,
        InkKind.Shade => Color.WithAlpha(Color.A * own.A),
        _ => Color,
    };

    /// <summary>The ink for a copy in the colour of an effect, which a copy of that copy keeps.</summary>
    internal Ink Shaded(Color shade, bool followsAlpha)
    {
        if (Kind == InkKind.Flat) return this;
        var color = (Kind == InkKind.Own ? shade * Color : Color.WithAlpha(Color.A * shade.A));
        return new Ink(color, followsAlpha ? InkKind.Shade : InkKind.Flat);
    }
}
