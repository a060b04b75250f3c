using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>
/// Searches a reply for keys, at any depth and in any letter case, whether or not it is whole JSON. The first listed
/// key that occurs with a value of the right kind decides.
/// </summary>
public static class ReplyText
{
    /// <summary>One reply asks for more keys than the runtime keeps patterns.</summary>
    static readonly ConcurrentDictionary<(string Key, string Value), Regex> Patterns = new();

    /// <summary>A quoted value, its escapes resolved; empty without one. Numbers are no strings.</summary>
    public static string FirstString(string? reply, params ReadOnlySpan<string> keys) =>
        First(reply, keys, """("(?:\\.|[^"\\])*")""") is { } quoted
            ? Json.Read<Holder>($$"""{"value":{{quoted}}}""")?.value ?? quoted[1..^1]
            : "";

    /// <summary>As <see cref="FirstString"/>, but trimmed, and a blank value counts as none.</summary>
    public static string FirstFilled(string? reply, params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
            if (FirstString(reply, key).Trim() is { Length: > 0 } text) return text;
        return "";
    }

    /// <summary>A number, bare or quoted, also with its thousands set apart; null without one.</summary>
    public static decimal? FirstNumber(string? reply, params ReadOnlySpan<string> keys) => decimal.TryParse(
        First(reply, keys, @"""?(-?[0-9]+(?:,[0-9]{3})*(?:\.[0-9]+)?)"), CultureInfo.InvariantCulture, out var number)
        ? number
        : null;

    /// <summary>True, false, 1 or 0, bare or quoted; null without one.</summary>
    public static bool? FirstBool(string? reply, params ReadOnlySpan<string> keys) =>
        First(reply, keys, "\"?(true|false|1|0)\\b") is { } word ? word.Word() is "true" or "1" : null;

    static string? First(string? reply, ReadOnlySpan<string> keys, string value)
    {
        foreach (var key in keys)
            if (Patterns.GetOrAdd((key, value), PatternOf).Match(reply ?? "") is { Success: true } found)
                return found.Groups[1].Value;
        return null;
    }

    static Regex PatternOf((string Key, string Value) pair) => new(
        $"\"{Regex.Escape(pair.Key)}\"\\s*:\\s*{pair.Value}", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);

    sealed record Holder(string value);
}
