using System.Text;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>Finds objects and numbers in a reply whose shape varies, and which need not be whole JSON.</summary>
public static class ReplyObjects
{
    /// <summary>An object's text, and the same without the objects inside it.</summary>
    public sealed record Found(string Text, string OwnFields)
    {
        public bool IsFlat => Text.Length == OwnFields.Length;
    }

    /// <summary>Every object that holds something, each after those inside it.</summary>
    public static List<Found> In(string? reply)
    {
        reply ??= "";
        var (found, open) = (new List<Found>(), new Stack<OpenObject>());
        var (inString, escaped) = (false, false);
        for (var at = 0; at < reply.Length; at++)
        {
            var sign = reply[at];
            if (!inString && sign == '{') open.Push(new(at, new()));
            if (open.TryPeek(out var inner)) inner.Own.Append(sign);
            if (!inString && sign == '}' && open.TryPop(out var closed) && at > closed.At + 1)
                found.Add(new(reply[closed.At..(at + 1)], closed.Own.ToString()));
            if (sign == '"' && !escaped) inString = !inString;
            escaped = inString && !escaped && sign == '\\';
        }
        return found;
    }

    /// <summary>A number at any depth without its fraction; 0 without one that fits.</summary>
    public static int Whole(string? text, params ReadOnlySpan<string> keys) => Cut(JsonScan.Number(text, keys) ?? 0);

    public static int Cut(decimal number) => Math.Abs(number) <= int.MaxValue ? (int)number : 0;

    /// <summary>The numbers of the first listed key that holds a plain list of them.</summary>
    public static int[] Wholes(string? text, params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
            if (JsonScan.Part(text, key, '[') is var list && !list.Contains('{')
                && Regex.Matches(list, @"-?\d+") is { Count: > 0 } numbers)
                return [.. numbers.Select(number => int.TryParse(number.Value, out var whole) ? whole : 0)];
        return [];
    }

    /// <summary>What the object under a key holds, when that is no objects, or only flat ones.</summary>
    public static string Named(string? text, string key, bool withFlatObjects = false)
    {
        var part = JsonScan.Part(text, key, '{');
        return In(part) is [.. var inner, _] && (withFlatObjects ? inner.TrueForAll(one => one.IsFlat) : inner is [])
            ? part[1..^1]
            : "";
    }

    /// <summary>"prize_pool" and "prizePool".</summary>
    public static string[] Spellings(params string[] keys) =>
    [
        .. keys.SelectMany(key => (string[])
            [key, Regex.Replace(key, "_(.)", next => next.Groups[1].Value.ToUpperInvariant())]).Distinct(),
    ];

    sealed record OpenObject(int At, StringBuilder Own);
}
