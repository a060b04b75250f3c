namespace LudoMivel.Game;

/// <summary>The colours of an entry card in each of its states.</summary>
public sealed record EntryColors(Color Hover, Color Pressed, Color Active, Color ActiveHover, Color Accent)
{
    public Color Normal { get; init; } = Color.Hex("#0C0C0C");
    public Color NormalOutline { get; init; } = Accent.WithAlpha(0.58f);
    public Color HoverOutline { get; init; } = Accent;
    public Color ActiveOutline { get; init; } = Accent;
    public Color LitCheck { get; init; } = Accent;
    public Color NormalFont { get; init; } = Color.White;

    /// <summary>For a card that is hovered, pressed or selected.</summary>
    public Color LitFont { get; init; } = Color.Black;
}
