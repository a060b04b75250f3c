using System.Globalization;
using System.Text;

namespace LudoMivel.Engine;

/// <summary>
/// Reads the tags b, i, u, color, size, link, picture and br. What is no such tag stays in the text as it was written.
/// </summary>
internal static class Markup
{
    public const char PictureSign = '\uFFFC';

    public static MarkedText Read(string text)
    {
        if (!text.Contains('<')) return MarkedText.Plain(text);
        var plain = new StringBuilder(text.Length);
        var marks = new List<(int, Mark)> { (0, new Mark()) };
        var open = new List<(string Name, Mark Before)>();
        var mark = new Mark();
        for (var i = 0; i < text.Length;)
        {
            var end = text[i] == '<' ? EndOfTag(text, i) : -1;
            if (end < 0 || !Apply(text.AsSpan(i + 1, end - i - 1), ref mark, open, plain, marks))
            {
                plain.Append(text[i++]);
                continue;
            }
            i = end + 1;
            if (marks[^1].Item1 == plain.Length) marks[^1] = (plain.Length, mark);
            else if (marks[^1].Item2 != mark) marks.Add((plain.Length, mark));
        }
        return new MarkedText(plain.ToString(), marks);
    }

    /// <summary>No tag holds another, so each sign is looked at once.</summary>
    static int EndOfTag(string text, int start) =>
        text.AsSpan(start + 1).IndexOfAny('<', '>') is >= 0 and var away && text[start + 1 + away] == '>'
            ? start + 1 + away
            : -1;

    static bool Apply(
        ReadOnlySpan<char> tag, ref Mark mark, List<(string, Mark)> open, StringBuilder plain, List<(int, Mark)> marks)
    {
        if (tag.StartsWith("/")) return Close(Name(tag[1..]), ref mark, open);
        var equals = tag.IndexOf('=');
        var name = Name(equals < 0 ? tag : tag[..equals]);
        var value = equals < 0 ? "" : tag[(equals + 1)..].Trim().Trim('"').ToString();
        switch (name)
        {
            case "br":
                plain.Append('\n');
                return true;
            case "picture":
                marks.Add((plain.Length, mark with { Picture = value }));
                plain.Append(PictureSign);
                return true;
        }
        Mark? next = name switch
        {
            "b" => mark with { Style = mark.Style | FontStyle.Bold },
            "i" => mark with { Style = mark.Style | FontStyle.Italic },
            "u" => mark with { Style = mark.Style | FontStyle.Underline },
            "link" => mark with { Link = value },
            "color" when Color.TryHex(value, out var color) => mark with { Color = color },
            "size" => Sized(mark, value),
            _ => null,
        };
        if (next is null) return false;
        open.Add((name, mark));
        mark = next.Value;
        return true;
    }

    static bool Close(string name, ref Mark mark, List<(string Name, Mark Before)> open)
    {
        var at = open.FindLastIndex(tag => tag.Name == name);
        if (at < 0) return name is "b" or "i" or "u" or "link" or "color" or "size";
        var before = open[at].Before;
        open.RemoveAt(at);
        mark = name switch
        {
            "color" => mark with { Color = before.Color },
            "size" => mark with { Size = before.Size, Scale = before.Scale },
            "link" => mark with { Link = before.Link },
            "b" => Restore(mark, before, FontStyle.Bold),
            "i" => Restore(mark, before, FontStyle.Italic),
            _ => Restore(mark, before, FontStyle.Underline),
        };
        return true;
    }

    static Mark Restore(Mark mark, Mark before, FontStyle bit) =>
        mark with { Style = (mark.Style & ~bit) | (before.Style & bit) };

    static Mark? Sized(Mark mark, string value)
    {
        var percent = value.EndsWith('%');
        if (!float.TryParse(value.TrimEnd('%'), CultureInfo.InvariantCulture, out var size) || !(size > 0)) return null;
        return percent ? mark with { Scale = size / 100, Size = 0 } : mark with { Size = size };
    }

    static string Name(ReadOnlySpan<char> name) => name.Trim().ToString().ToLowerInvariant();
}
