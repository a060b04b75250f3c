namespace LudoMivel.Engine;

/// <summary>All that the layout of a text depends on.</summary>
internal readonly record struct LayoutKey(string Text, TextStyle Style, float Width, float Height)
{
    public override int GetHashCode() => HashCode.Combine(Text, Style.Size, Style.Font.Weight, Width, Height);
}
