using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;

namespace LudoMivel.Operator;

/// <summary>
/// A piece of a page. It can only be written as an interpolated string, and every hole is escaped unless it is a piece
/// itself: <c>Html line = $"&lt;p&gt;{player.Name}&lt;/p&gt;"</c>. Holes in attributes stand in quotes.
/// </summary>
[InterpolatedStringHandler]
public sealed class Html(int literalLength, int formattedCount)
{
    readonly StringBuilder written = new(literalLength + 16 * formattedCount);

    public static Html None => new(0, 0);

    public static Html Join(params IEnumerable<Html> pieces) => $"{pieces}";

    public static Html Each<T>(IEnumerable<T> things, Func<T, Html> write) => Join(things.Select(write));

    public static Html When(bool isSo, Html piece) => isSo ? piece : None;

    public void AppendLiteral(string markup) => written.Append(markup);

    public void AppendFormatted<T>(T value, string? format = null)
    {
        switch (value)
        {
            case Html piece: written.Append(piece.written); break;
            case IEnumerable<Html> pieces: foreach (var piece in pieces) written.Append(piece.written); break;
            case IFormattable figure: Escape(figure.ToString(format, CultureInfo.InvariantCulture)); break;
            default: Escape(value?.ToString()); break;
        }
    }

    public override string ToString() => written.ToString();

    void Escape(ReadOnlySpan<char> text)
    {
        foreach (var letter in text)
            _ = letter switch
            {
                '<' => written.Append("&lt;"),
                '>' => written.Append("&gt;"),
                '&' => written.Append("&amp;"),
                '"' => written.Append("&quot;"),
                '\'' => written.Append("&#39;"),
                _ => written.Append(letter),
            };
    }
}
