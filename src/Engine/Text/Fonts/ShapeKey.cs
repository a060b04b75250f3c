namespace LudoMivel.Engine;

/// <summary>All that decides which letters stand beside each other, whatever their size and place.</summary>
internal readonly record struct ShapeKey(string Text, string Family, int Weight, FontStyle Style, bool Markup)
{
    public static ShapeKey Of(string text, in TextStyle style) => new(
        text, style.Font.Family, Math.Max(style.Font.Weight, style.Weight), style.Style & ~FontStyle.Underline,
        style.Markup);
}
