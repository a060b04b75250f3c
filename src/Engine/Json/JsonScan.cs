using System.Globalization;

namespace LudoMivel.Engine;

/// <summary>
/// Looks for single values anywhere in a reply, however it is built and even when it is cut off. The keys are tried
/// in their order, in any letter case; the first one with a value of the asked kind answers.
/// </summary>
public static class JsonScan
{
    /// <summary>A text that is not blank, or a number as it is written; empty without one.</summary>
    public static string Text(string? reply, params ReadOnlySpan<string> keys) => Find(reply, keys, AsText) ?? "";

    /// <summary>As <see cref="Text"/>, but a number is none, nor is half a sentence.</summary>
    public static string Quoted(string? reply, params ReadOnlySpan<string> keys) => Find(reply, keys, AsQuoted) ?? "";

    /// <summary>Bare or quoted, also with its thousands set apart.</summary>
    public static decimal? Number(string? reply, params ReadOnlySpan<string> keys) => Find(reply, keys, AsNumber);

    public static bool? Flag(string? reply, params ReadOnlySpan<string> keys) => Find(reply, keys, AsFlag);

    /// <summary>The object or list under a key, as it is written; empty without one that closes.</summary>
    /// <param name="opening">Its bracket.</param>
    public static string Part(string? reply, string key, char opening)
    {
        var text = reply.AsSpan();
        for (var at = 0; NextKey(text, ref at, out var name);)
        {
            if (!name.Equals(key, StringComparison.OrdinalIgnoreCase)) continue;
            var start = SkipBlanks(text, at);
            if (start < text.Length && text[start] == opening && EndOfPart(text, start) is > 0 and var end)
                return text[start..end].ToString();
        }
        return "";
    }

    /// <summary>How a value stands in the reply: without quotes, between two, or with its end cut off.</summary>
    enum Form { Bare, Quoted, Cut }

    delegate T? Convert<T>(ReadOnlySpan<char> value, Form form);

    static T? Find<T>(string? reply, ReadOnlySpan<string> keys, Convert<T> convert)
    {
        T? best = default;
        var text = reply.AsSpan();
        var wanted = keys.Length;
        var at = 0;
        while (wanted > 0 && NextKey(text, ref at, out var name))
        {
            for (var rank = 0; rank < wanted; rank++)
            {
                if (!name.Equals(keys[rank], StringComparison.OrdinalIgnoreCase)) continue;
                if (ReadValue(text, at, convert) is not { } found) break;
                best = found;
                wanted = rank;
            }
        }
        return best;
    }

    /// <summary>The next quoted text before a colon; <paramref name="at"/> moves behind that.</summary>
    static bool NextKey(ReadOnlySpan<char> text, ref int at, out ReadOnlySpan<char> name)
    {
        while (NextQuoted(text, ref at, out name))
        {
            var colon = SkipBlanks(text, at);
            if (colon == text.Length || text[colon] != ':') continue;
            at = colon + 1;
            return true;
        }
        return false;
    }

    /// <summary>Behind the partner of the bracket at a place; 0 when it never closes.</summary>
    static int EndOfPart(ReadOnlySpan<char> text, int at)
    {
        for (var depth = 0; at < text.Length;)
        {
            if (text[at] == '"')
            {
                NextQuoted(text, ref at, out _);
                continue;
            }
            depth += text[at] switch { '{' or '[' => 1, '}' or ']' => -1, _ => 0 };
            at++;
            if (depth == 0) return at;
        }
        return 0;
    }

    /// <summary>The inside of the next quoted text; <paramref name="at"/> moves behind its closing quote.</summary>
    static bool NextQuoted(ReadOnlySpan<char> text, ref int at, out ReadOnlySpan<char> inside)
    {
        inside = default;
        var open = text[at..].IndexOf('"');
        if (open < 0) return false;
        var start = at + open + 1;
        var end = start;
        while (end < text.Length && text[end] != '"') end += text[end] == '\\' ? 2 : 1;
        end = Math.Min(end, text.Length);
        inside = text[start..end];
        at = Math.Min(end + 1, text.Length);
        return true;
    }

    static int SkipBlanks(ReadOnlySpan<char> text, int at)
    {
        while (at < text.Length && char.IsWhiteSpace(text[at])) at++;
        return at;
    }

    static T? ReadValue<T>(ReadOnlySpan<char> text, int at, Convert<T> convert)
    {
        var rest = text[SkipBlanks(text, at)..];
        if (rest is ['"', ..])
        {
            NextQuoted(text, ref at, out var inside);
            return convert(inside, inside.Length + 1 < rest.Length ? Form.Quoted : Form.Cut);
        }
        var end = rest.IndexOfAny(",}] \r\n\t");
        return convert(end < 0 ? rest : rest[..end], Form.Bare);
    }

    static string? AsText(ReadOnlySpan<char> value, Form form) =>
        form != Form.Bare ? AsQuoted(value, Form.Quoted) : AsNumber(value, form) is null ? null : value.ToString();

    static string? AsQuoted(ReadOnlySpan<char> value, Form form) =>
        form == Form.Quoted && JsonText.Unescape(value.ToString()).Trim() is { Length: > 0 } text ? text : null;

    static decimal? AsNumber(ReadOnlySpan<char> value, Form form) =>
        decimal.TryParse(value, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture,
            out var number) ? number : null;

    static bool? AsFlag(ReadOnlySpan<char> value, Form form)
    {
        value = value.Trim();
        if (value.Equals("true", StringComparison.OrdinalIgnoreCase)) return true;
        if (value.Equals("false", StringComparison.OrdinalIgnoreCase)) return false;
        return AsNumber(value, form) is { } number ? number != 0 : null;
    }
}
