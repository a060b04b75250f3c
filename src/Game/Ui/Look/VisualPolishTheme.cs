namespace LudoMivel.Game;

/// <summary>The fonts of the app's texts, and the looks of labels on calls to action.</summary>
public sealed record VisualPolishTheme
{
    public static readonly VisualPolishTheme Current = new();

    public Font Regular { get; init; } = Font.Regular;

    public Font Semi { get; init; } = Font.SemiBold;

    public Font Bold { get; init; } = Font.Bold;

    /// <summary>For calls to action in the older kind of text.</summary>
    public Font LegacyCtaFont { get; init; } = Font.Bold;

    public TextLook CtaOnLight { get; init; } = TextLook.Plain;

    public TextLook CtaOnDark { get; init; } = TextLook.Plain;
}
