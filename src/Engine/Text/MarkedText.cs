namespace LudoMivel.Engine;

/// <summary>A text without its tags, and from which character on which mark holds.</summary>
internal readonly record struct MarkedText(string Text, IReadOnlyList<(int Start, Mark Mark)> Marks)
{
    public static MarkedText Plain(string text) => new(text, [(0, new Mark())]);
}
