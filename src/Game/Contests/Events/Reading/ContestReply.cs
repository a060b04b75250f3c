namespace LudoMivel.Game;

/// <summary>
/// A reply, or a piece of one, read by key: at any depth, in any letter case, whole JSON or not. What stands inside a
/// string is never taken for a key or a bracket, so a player's name cannot cut a list.
/// </summary>
public sealed class ContestReply
{
    public static readonly ContestReply Empty = new("");

    readonly List<(string Key, int Depth, int ValueAt)> fields = [];

    public ContestReply(string? text)
    {
        Text = text ?? "";
        for (int at = 0, depth = 0; at < Text.Length; at++)
        {
            depth += Text[at] switch { '{' => 1, '}' => -1, _ => 0 };
            if (Text[at] != '"') continue;
            var end = FindStringEnd(at + 1);
            if (end < 0) break;
            if (At(Skip(end + 1)) == ':') fields.Add((Text[(at + 1)..end], depth, Skip(Skip(end + 1) + 1)));
            at = end;
        }
    }

    public string Text { get; }

    /// <summary>The values under some keys, which are given in their order with blanks between them.</summary>
    public ReplyValues this[string keys] => ReplyValues.KeyFirst(keys, this);

    /// <summary>With any value.</summary>
    public bool HasField(string key) => ValuesOf(key).Any();

    /// <summary>Unescaped and trimmed; a blank one is none.</summary>
    public string? ExtractString(string key) =>
        ValuesOf(key).Where(at => At(at) == '"').Take(1).Select(StringAt).FirstOrDefault();

    /// <summary>The digits that a value begins with, bare or quoted.</summary>
    public string? ExtractNumberString(string key) => ValuesOf(key).Select(NumberAt).FirstOrDefault(n => n != null);

    /// <summary>Null when no value under the key begins with true, false, 1 or 0.</summary>
    public bool? ExtractBool(string key) => ValuesOf(key).Select(FlagAt).FirstOrDefault(flag => flag != null);

    /// <summary>Whether any value under the key begins with a word, bare or quoted.</summary>
    public bool Says(string key, string word) => ValuesOf(key).Any(at => Begins(Unquoted(at), word));

    public ContestReply? ExtractJsonObject(string key) =>
        ValuesOf(key).Where(at => At(at) == '{').Take(1).Select(ObjectAt).FirstOrDefault();

    /// <summary>What stands between the brackets of a list.</summary>
    public ContestReply? ExtractJsonArrayBody(string key) =>
        ValuesOf(key).Where(at => At(at) == '[').Take(1).Select(ListAt).FirstOrDefault();

    public ContestReply? ExtractJsonArrayFirstObject(string key) =>
        ValuesOf(key).Where(at => At(at) == '[').Take(1).Select(at => ObjectAt(Skip(at + 1))).FirstOrDefault();

    /// <summary>Follows "a.b.c" from child to child; here the letter case counts.</summary>
    public ContestReply? ExtractAtPath(string path) =>
        path.Split('.').Aggregate((ContestReply?)this, (parent, key) => parent?.ExtractDirectChildObject(key));

    /// <summary>The body of a list that is the object's own, and not that of one inside it.</summary>
    public ContestReply? ExtractDirectChildList(string key) => fields
        .Where(field => field.Depth == 1 && field.Key == key && At(field.ValueAt) == '[')
        .Select(field => ListAt(field.ValueAt)).FirstOrDefault();

    /// <summary>The outermost objects of a list's body.</summary>
    public IEnumerable<ContestReply> ExtractTopLevelJsonObjects()
    {
        for (var at = 0; at >= 0 && (at = Next(at, '{')) >= 0;)
        {
            if (ObjectAt(at) is not { } found) yield break;
            yield return found;
            at += found.Text.Length;
        }
    }

    /// <summary>The texts of a list's body that are not blank; none when it holds objects.</summary>
    public IEnumerable<string> ExtractStrings()
    {
        if (Next(0, '{') >= 0) yield break;
        for (var at = Text.IndexOf('"'); at >= 0 && FindStringEnd(at + 1) is > 0 and var end;)
        {
            if (StringAt(at) is { } text) yield return text;
            at = Text.IndexOf('"', end + 1);
        }
    }

    ContestReply? ExtractDirectChildObject(string key) => fields
        .Where(field => field.Depth == 1 && field.Key == key && At(field.ValueAt) == '{')
        .Select(field => ObjectAt(field.ValueAt)).FirstOrDefault();

    IEnumerable<int> ValuesOf(string key) => fields
        .Where(field => field.Key.Equals(key, StringComparison.OrdinalIgnoreCase)).Select(field => field.ValueAt);

    string? StringAt(int at)
    {
        var end = FindStringEnd(at + 1);
        if (end < 0) return null;
        var raw = Text[(at + 1)..end];
        var text = raw.Contains('\\') ? JsonScan.Quoted($"\"v\":\"{raw}\"", "v") : raw;
        return text.IsBlank() ? null : text.Trim();
    }

    string? NumberAt(int at)
    {
        var start = Unquoted(at);
        var digits = At(start) == '-' ? start + 1 : start;
        var end = PastDigits(digits);
        if (end == digits) return null;
        return Text[start..(At(end) == '.' && char.IsAsciiDigit(At(end + 1)) ? PastDigits(end + 1) : end)];
    }

    bool? FlagAt(int at)
    {
        var (start, quote) = (Unquoted(at), At(at) == '"' ? "\"" : "");
        if (Begins(start, "true" + quote) || Begins(start, "1" + quote)) return true;
        return Begins(start, "false" + quote) || Begins(start, "0" + quote) ? false : null;
    }

    ContestReply? ObjectAt(int at) =>
        At(at) == '{' && Closing(at, '}') is > 0 and var end ? new(Text[at..(end + 1)]) : null;

    ContestReply? ListAt(int at) => Closing(at, ']') is > 0 and var end ? new(Text[(at + 1)..end]) : null;

    int Closing(int start, char closer)
    {
        for (int at = start, depth = 0; at < Text.Length; at++)
        {
            if (Text[at] == '"' && (at = FindStringEnd(at + 1)) < 0) break;
            if (Text[at] == Text[start]) depth++;
            else if (Text[at] == closer && --depth == 0) return at;
        }
        return -1;
    }

    /// <summary>The next such sign outside strings.</summary>
    int Next(int at, char sign)
    {
        for (; at < Text.Length; at++)
        {
            if (Text[at] == sign) return at;
            if (Text[at] == '"' && (at = FindStringEnd(at + 1)) < 0) break;
        }
        return -1;
    }

    int FindStringEnd(int start)
    {
        for (var at = start; at < Text.Length; at += Text[at] == '\\' ? 2 : 1)
            if (Text[at] == '"') return at;
        return -1;
    }

    int PastDigits(int at)
    {
        while (char.IsAsciiDigit(At(at))) at++;
        return at;
    }

    int Skip(int at)
    {
        while (char.IsWhiteSpace(At(at))) at++;
        return at;
    }

    int Unquoted(int at) => At(at) == '"' ? at + 1 : at;

    char At(int at) => at < Text.Length ? Text[at] : '\0';

    bool Begins(int at, string word) => Text.AsSpan(at).StartsWith(word, StringComparison.OrdinalIgnoreCase);
}
